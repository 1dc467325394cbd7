import { useLayoutEffect, type ReactElement } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { wasKeptBack } from '@/platform/PressGuard';
import { barButtonStyles, margin, pressing } from './barStyles';
import { holdTime } from './useHold';
import type { LiveBid } from './useLiveBid';

type FingerHoldProps = {
  bid: LiveBid;
  /** How far the button gives way. */
  pressed: SharedValue<number>;
  children: ReactElement;
};

/**
 * What has been in sight for two frames, on the thread that hears the fingers: there frames are counted
 * while the script is busy. Nothing while one value gives way to the next.
 */
function useSeen(value: number | undefined): SharedValue<number | undefined> {
  const latest = useSharedValue<number | undefined>(undefined);
  const seen = useSharedValue<number | undefined>(undefined);
  useLayoutEffect(() => {
    scheduleOnUI(() => {
      latest.set(value);
      seen.set(undefined);
      const see = () => {
        if (latest.get() === value) seen.set(value);
      };
      // The first of these frames draws it.
      requestAnimationFrame(() => requestAnimationFrame(() => requestAnimationFrame(see)));
    });
  }, [latest, seen, value]);
  return seen;
}

/**
 * Lets fingers hold the button on phones: there the system keeps the time while the script is busy, and
 * tells the fingers apart. It must not be disabled during a hold, which that would end.
 */
export function FingerHold({ bid, pressed, children }: FingerHoldProps) {
  const { onOffer, take, confirm, letGo } = bid;
  const confirmMeant = () => {
    if (!wasKeptBack()) confirm();
  };
  const inSight = useSeen(onOffer);

  const hold = Gesture.LongPress()
    .withTestId('live-bid')
    .minDuration(holdTime)
    .maxDistance(barButtonStyles.box.width)
    .hitSlop(margin)
    .onBegin(() => {
      const amount = inSight.get();
      if (amount === undefined) return;
      pressed.set(withTiming(1, pressing));
      scheduleOnRN(take, amount);
    })
    .onStart(() => scheduleOnRN(confirmMeant))
    .onFinalize(() => {
      pressed.set(withTiming(0, pressing));
      scheduleOnRN(letGo);
    });
  return <GestureDetector gesture={hold}>{children}</GestureDetector>;
}
