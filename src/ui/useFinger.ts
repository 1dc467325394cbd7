import { useState } from 'react';
import { Platform, type GestureResponderEvent, type NativeTouchEvent } from 'react-native';

/**
 * Follows the one finger that has begun a press. The toolkit tells of all others as well: on phones a
 * press ends when any finger is lifted, at the place of that finger.
 */
export function useFinger() {
  const [finger] = useState(() => {
    let own: string | undefined;
    return {
      /** Whether the finger that comes down can press here: Android tells of later ones at the place of the first. */
      begin({ nativeEvent: { identifier, touches } }: GestureResponderEvent): boolean {
        const isHere = Platform.OS !== 'android' || touches.length < 2;
        own = isHere ? identifier : undefined;
        return isHere;
      },
      /** The finger's part in what has happened, if it has one. */
      touchIn: ({ nativeEvent }: GestureResponderEvent): NativeTouchEvent | undefined =>
        nativeEvent.changedTouches.find(({ identifier }) => identifier === own),
    };
  });
  return finger;
}
