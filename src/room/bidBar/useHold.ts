import { useEffect, useState } from 'react';

/** A hold of so many milliseconds, which ends unheard when it is cancelled or its caller goes. */
export function useHold(duration: number) {
  const [hold] = useState(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const cancel = () => clearTimeout(timer);
    return {
      cancel,
      start: (onHeld: () => void) => {
        cancel();
        timer = setTimeout(onHeld, duration);
      },
    };
  });
  useEffect(() => hold.cancel, [hold]);
  return hold;
}
