import { NotificationPromoInteractionType as Action } from '@/analytics/enums';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToHome } from '@/navigation/layouts';
import { ButtonAndLink } from '../ButtonAndLink';
import { OnboardingNotificationsScreenComponent } from './OnboardingNotificationsScreenComponent';
import { trackPromo } from './promo';

/** Only those come here who were not notified. */
function leave(action: Action): void {
  void trackPromo(action, false);
  void navigateToHome();
}

/** Explains how to turn notifications on where the system no longer lets the app ask. */
export const OnboardingNotificationsScreen = () => (
  <OnboardingNotificationsScreenComponent
    buttons={
      <ButtonAndLink
        button={{ label: StringConstants.done_(), onPress: () => leave(Action.DONE) }}
        link={{ label: StringConstants.skip(), onPress: () => leave(Action.SKIP) }}
      />
    }
  />
);
