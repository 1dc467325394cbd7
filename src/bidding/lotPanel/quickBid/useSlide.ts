import { useRef, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

type Slide = {
  /** What was in sight when the finger went down: this is what is bid. */
  amount: number;
  isAtEnd: boolean;
  isPlacing: boolean;
};

/** So near to the end a slide counts as whole. */
const tolerance = 2;
const travel = { duration: 200 };
/** How long the button stays at the end once the client has been told what came of the bid. */
const restAtEnd = 500;

/**
 * A slide from 0 to its end. Let go there, it places the bid; anywhere else it goes back and nothing
 * is sent. Until it has come to rest the amount stands still, whatever others bid.
 */
export function useSlide(amount: number, end: number, place: (amount: number) => Promise<void>) {
  const x = useSharedValue(0);
  const grip = useRef<{ amount: number; from: number; position: number }>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [slide, setSlide] = useState<Slide>();
  const shown = slide?.amount ?? amount;

  const goBack = () => {
    x.set(withTiming(0, travel));
    timer.current = setTimeout(() => setSlide(undefined), travel.duration);
  };

  /** The amount that the hand has taken hold of, if there was one in sight, and where on the screen. */
  const take = (taken?: number, from = 0) => {
    if (taken === undefined || slide?.isPlacing || grip.current || end <= 0) return;
    clearTimeout(timer.current);
    grip.current = { amount: taken, from, position: 0 };
    setSlide({ amount: taken, isAtEnd: false, isPlacing: false });
  };

  const moveTo = (place: number) => {
    if (!grip.current) return;
    const position = Math.min(end, Math.max(0, place - grip.current.from));
    grip.current.position = position;
    x.set(position);
    const isAtEnd = position >= end - tolerance;
    setSlide((now) => (now && now.isAtEnd !== isAtEnd ? { ...now, isAtEnd } : now));
  };

  const letGo = async (isBrokenOff = false) => {
    const held = grip.current;
    grip.current = undefined;
    if (!held) return;
    if (isBrokenOff || held.position < end - tolerance) return goBack();
    x.set(end);
    setSlide({ amount: held.amount, isAtEnd: true, isPlacing: true });
    await place(held.amount);
    timer.current = setTimeout(goBack, restAtEnd);
  };

  return {
    x,
    amount: shown,
    isSliding: slide !== undefined,
    isAtEnd: slide?.isAtEnd ?? false,
    isPlacing: slide?.isPlacing ?? false,
    take,
    moveTo,
    /** One of ten steps to the end, as a held arrow key makes them. */
    step(direction: 1 | -1, taken?: number) {
      take(taken);
      moveTo((grip.current?.position ?? 0) + (direction * end) / 10);
    },
    letGo,
  };
}
