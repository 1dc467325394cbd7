import { useEffect, useEffectEvent } from 'react';
import { addBackPage } from '@/platform/backChain';

/**
 * While `isPossible`, the client's next step back is this one: by a button, a key or the browser. What
 * lies over everything announces itself with `addBackLayer`.
 */
export function useBackStep(isPossible: boolean, stepBack: () => void, add = addBackPage): void {
  const step = useEffectEvent(stepBack);
  useEffect(() => (isPossible ? add(() => step()) : undefined), [isPossible, add]);
}
