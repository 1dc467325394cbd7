import { useRef } from 'react';
import { announce } from './accessibility';
import { webWord } from './webWords';

/** Some aids send two presses for one. */
const shortest = 500;
const longest = 10_000;

/** For presses without a hand: the first reads the offer out, the second takes what was read. */
export function useTwoSteps(offer: string, act?: () => void): () => void {
  const said = useRef({ offer: '', at: 0 });
  return () => {
    if (!act) return announce(offer);
    const age = performance.now() - said.current.at;
    const isKnown = said.current.offer === offer && age < longest;
    if (isKnown && age < shortest) return;
    said.current = isKnown ? { offer: '', at: 0 } : { offer, at: performance.now() };
    if (isKnown) act();
    else announce(`${offer}. ${webWord('pressAgain')}`);
  };
}
