import { topics, type Topic } from '../seed/topics';
import type { Entry } from './engine';

/** The index of topics calls artists and makers by a name of its own. */
const topicEntry = ({ id, type, title }: Topic): Entry => ({
  objectID: id,
  facets: { topicType: type === 'LibraryCreator' ? 'Creator' : type },
  text: title,
  record: () => ({ title }),
});

/** The best known of each type first, so that departments, objects and artists come mixed. */
const rankOf = new Map(
  topics.map((topic) => [topic, topics.filter(({ type }) => type === topic.type).indexOf(topic)]),
);
export const topicsByRank = [...topics]
  .sort((one, other) => rankOf.get(one)! - rankOf.get(other)!)
  .map(topicEntry);
export const topicsByTitle = [...topics]
  .sort((one, other) => one.title.localeCompare(other.title, 'en'))
  .map(topicEntry);
