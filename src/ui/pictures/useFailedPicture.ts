import { useEffect, useState } from 'react';
import { onResume } from '@/core/onResume';

/**
 * Whether the picture at this address failed. That is forgotten once the connection or the
 * foreground is back, so that the picture is asked for again.
 */
export function useFailedPicture(uri: string | undefined): [hasFailed: boolean, fail: () => void] {
  const [failedUri, setFailedUri] = useState<string>();
  useEffect(() => {
    if (failedUri !== undefined) return onResume(() => setFailedUri(undefined));
  }, [failedUri]);
  return [uri !== undefined && uri === failedUri, () => setFailedUri(uri)];
}
