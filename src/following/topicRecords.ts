import { TOPIC_TYPES } from '@/core/vocabulary/topicTypes';

/** A topic, artist or maker as the search service has it. */
export type FollowableTopic = { objectID: string; title: string; topicType: string };

const byTitle = (one: FollowableTopic, other: FollowableTopic) => {
  const [first, second] = [one, other].map(({ title }) => title.trim().toLowerCase());
  return first!.localeCompare(second!);
};

/** Artists and makers apart from departments and types of objects, each in the order of their titles. */
export function splitByTopicType<Topic extends FollowableTopic>(
  records: readonly (Topic | null | undefined)[],
): { creators: Topic[]; departments: Topic[] } {
  const ofTypes = (...types: string[]) =>
    records
      .filter((record): record is Topic => Boolean(record && types.includes(record.topicType)))
      .sort(byTitle);
  return {
    creators: ofTypes(TOPIC_TYPES.CREATOR),
    departments: ofTypes(TOPIC_TYPES.DEPARTMENT, TOPIC_TYPES.OBJECT_TYPE),
  };
}
