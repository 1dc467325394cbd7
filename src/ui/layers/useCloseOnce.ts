import { useLayoutEffect, useRef } from 'react';

/**
 * For what counts once for each time that a sheet was open. A finger that pulls it down has it report its
 * close again and again, before its owner has been drawn anew, and so may a sheet that is going down.
 */
export function useCloseOnce(isOpen: boolean, close: () => void): () => void {
  const canClose = useRef(isOpen);
  useLayoutEffect(() => {
    canClose.current = isOpen;
  }, [isOpen]);
  return () => {
    if (!canClose.current) return;
    canClose.current = false;
    close();
  };
}
