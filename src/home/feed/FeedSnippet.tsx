import { HasFeedType } from '@/analytics/enums';
import { useHomeFact } from '../homeEvent';

/** The latest of what the client follows, as a block of For You. */
export function FeedSnippet() {
  useHomeFact('feed', HasFeedType.NOT_ONBOARDED);
  return null;
}
