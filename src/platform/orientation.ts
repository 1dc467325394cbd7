import * as ScreenOrientation from 'expo-screen-orientation';
import { Dimensions } from 'react-native';

export type Orientation = 'PORTRAIT' | 'LANDSCAPE';

// Browsers lock only a page that fills the screen; everywhere else the request is refused.
const ignore = () => undefined;

export const lockPortrait = (): void =>
  void ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch(ignore);

export const unlock = (): void => void ScreenOrientation.unlockAsync().catch(ignore);

export function getOrientation(): Orientation {
  const { width, height } = Dimensions.get('screen');
  return height >= width ? 'PORTRAIT' : 'LANDSCAPE';
}

/** To which side the device was turned, when it is held sideways. */
export async function getLandscapeSide(): Promise<'left' | 'right' | undefined> {
  const { LANDSCAPE_LEFT, LANDSCAPE_RIGHT } = ScreenOrientation.Orientation;
  const orientation = await ScreenOrientation.getOrientationAsync().catch(ignore);
  if (orientation === LANDSCAPE_LEFT) return 'left';
  return orientation === LANDSCAPE_RIGHT ? 'right' : undefined;
}

export function onOrientationChange(listener: (orientation: Orientation) => void): () => void {
  let last = getOrientation();
  const subscription = Dimensions.addEventListener('change', () => {
    const next = getOrientation();
    if (next === last) return;
    last = next;
    listener(next);
  });
  return () => subscription.remove();
}
