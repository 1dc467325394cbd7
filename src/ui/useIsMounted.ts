import { useEffect, useRef } from 'react';

/** Gives a function that tells, whenever it is asked, whether the caller is still drawn. */
export function useIsMounted(): () => boolean {
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return () => isMounted.current;
}
