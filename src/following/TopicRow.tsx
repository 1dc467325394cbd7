import type { FollowUnfollowSource } from '@/analytics/enums';
import { followUnfollowEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import type { Section } from '@/core/errors/errorReporting';
import { getAssetType, getImageUrl, IMAGE_SIZE } from '@/core/imageUrls';
import { topicTypeToFeedType } from '@/core/vocabulary/topicTypes';
import { setFollowing } from './follows';
import { TopicOfInterestItem } from './TopicOfInterestItem';
import type { FollowableTopic } from './topicRecords';

/** Where a button stands that follows: for analytics, and for reports of failures. */
export type FollowPlace = { source: FollowUnfollowSource; section: Section };

/** What the button of a topic does that the client is shown as followed or not. */
export function pressFollow(
  { objectID, title, topicType }: FollowableTopic,
  isFollowing: boolean,
  { source, section }: FollowPlace,
): void {
  void setFollowing({ type: topicType, id: objectID }, !isFollowing, section);
  const feedType = topicTypeToFeedType(topicType);
  if (feedType) trackEvent(followUnfollowEvent(source, !isFollowing, title, objectID, feedType));
}

/** What is drawn of a topic in a list. */
export type TopicProps = { topic: FollowableTopic; isFollowing: boolean; place: FollowPlace };

/** A topic that was found, with a button that follows it at once. */
export const TopicRow = ({ topic, isFollowing, place }: TopicProps) => (
  <TopicOfInterestItem
    topicName={topic.title}
    topicType={topic.topicType}
    imageURI={getImageUrl(getAssetType(topic.topicType), topic.objectID, IMAGE_SIZE.EXTRA_SMALL)}
    following={isFollowing}
    onFollow={() => pressFollow(topic, isFollowing, place)}
  />
);
