import { useContext } from 'react';
import { useObservable } from '@/core/stores/observable';
import { PageRefreshes } from '../pageRefresh';
import { FailedToLoad } from './FailedToLoad';

/** Says that blocks of the page are missing, and offers another try for all of them. */
export function MissingBlocks() {
  const missing = useObservable(useContext(PageRefreshes).missing);
  const [reason] = missing.values();
  if (reason === undefined) return null;
  const retry = () => missing.forEach((_, refresh) => void refresh());
  return <FailedToLoad error={reason} onRetry={retry} />;
}
