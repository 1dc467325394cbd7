import { useEffect, useRef } from 'react';

/** Gives a function that tells, whenever it is asked, whether the caller is still drawn. */
export function useIsDrawn(): () => boolean {
  const isDrawn = useRef(true);
  useEffect(() => {
    isDrawn.current = true;
    return () => {
      isDrawn.current = false;
    };
  }, []);
  return () => isDrawn.current;
}
