/**
 * Checked by the compiler alone: whatever a module offers on phones, its browser variant offers
 * with the same type.
 */
type Alike<Phone, Browser extends Phone> = [Phone, Browser];

export type Variants = [
  Alike<typeof import('./accelerometer'), typeof import('./accelerometer.web')>,
  Alike<typeof import('./accessibility'), typeof import('./accessibility.web')>,
  Alike<typeof import('./alert'), typeof import('./alert.web')>,
  Alike<typeof import('./assistedPress'), typeof import('./assistedPress.web')>,
  Alike<typeof import('./backButton'), typeof import('./backButton.web')>,
  Alike<typeof import('./connectivity'), typeof import('./connectivity.web')>,
  Alike<typeof import('./firstFrame'), typeof import('./firstFrame.web')>,
  Alike<typeof import('./fonts'), typeof import('./fonts.web')>,
  Alike<typeof import('./hostDevice'), typeof import('./hostDevice.web')>,
  Alike<typeof import('./HtmlFrame'), typeof import('./HtmlFrame.web')>,
  Alike<typeof import('./imageCache'), typeof import('./imageCache.web')>,
  Alike<typeof import('./links'), typeof import('./links.web')>,
  Alike<typeof import('./notifications'), typeof import('./notifications.web')>,
  Alike<typeof import('./otherWindows'), typeof import('./otherWindows.web')>,
  Alike<typeof import('./pageLanguage'), typeof import('./pageLanguage.web')>,
  Alike<typeof import('./PressGuard'), typeof import('./PressGuard.web')>,
  Alike<typeof import('./rowsOnTime'), typeof import('./rowsOnTime.web')>,
  Alike<typeof import('./secureStore'), typeof import('./secureStore.web')>,
  Alike<typeof import('./share'), typeof import('./share.web')>,
  Alike<typeof import('./sound'), typeof import('./sound.web')>,
  Alike<typeof import('./StatusBar'), typeof import('./StatusBar.web')>,
  Alike<typeof import('./trackingPermission'), typeof import('./trackingPermission.web')>,
  Alike<typeof import('./windowName'), typeof import('./windowName.web')>,
  Alike<typeof import('./WebPageFrame'), typeof import('./WebPageFrame.web')>,
];
