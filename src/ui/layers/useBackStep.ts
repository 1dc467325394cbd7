import { useEffect, useEffectEvent } from 'react';
import { addBackLayer } from '@/platform/backChain';

/** While `isPossible`, the client's next step back is this one: by a button, a key or the browser. */
export function useBackStep(isPossible: boolean, stepBack: () => void): void {
  const step = useEffectEvent(stepBack);
  useEffect(() => (isPossible ? addBackLayer(() => step()) : undefined), [isPossible]);
}
