import { getAppState, onAppStateChange } from './appState';
import { isCovered, onBackStepsChange } from './backChain';

/** Nobody hears or sees anything of an app behind another one, or of a page behind another tab. */
export const isInFront = (): boolean => getAppState() === 'active';

/** Nor does anybody read what lies beneath a sheet or a dialog. */
export const isReadable = (): boolean => isInFront() && !isCovered();

/** As `setTimeout`, but only such time counts as fits. Gives what calls it off. */
export function countTime(fits: () => boolean, time: number, step: () => void): () => void {
  let left = time;
  let pause: (() => void) | undefined;

  const run = () => {
    const startedAt = performance.now();
    const timer = setTimeout(() => {
      end();
      step();
    }, left);
    return () => {
      clearTimeout(timer);
      left -= performance.now() - startedAt;
    };
  };
  const look = () => {
    if (fits()) {
      pause ??= run();
    } else {
      pause?.();
      pause = undefined;
    }
  };
  const stops = [onAppStateChange(look), onBackStepsChange(look)];
  const end = () => {
    pause?.();
    stops.forEach((stop) => stop());
  };
  look();
  return end;
}
