import type { TopicType } from '../store/types';
import { kinds } from './kinds';
import { slugify } from '../addresses';
import { makerId, makers } from './makers';

export type Topic = { type: TopicType; id: string; title: string };

const firstNames = [
  'Alba',
  'Bertram',
  'Coralie',
  'Dragan',
  'Edda',
  'Florian',
  'Greet',
  'Henrik',
  'Isolde',
  'Joaquim',
  'Katinka',
  'Lovis',
  'Maren',
  'Nestor',
  'Oriane',
];
const lastNames = [
  'Ashgrovet',
  'Blombarre',
  'Crestholme',
  'Dalvander',
  'Eikensund',
  'Farrowmond',
  'Grimaldeau',
  'Hartskold',
  'Ilvermann',
  'Jessamund',
  'Kaldwater',
  'Lindorre',
  'Morvanne',
  'Nettlebrand',
];

const archived = firstNames.flatMap((first, row) =>
  lastNames.map((last, column) => ({
    type: 'LibraryCreator' as const,
    id: String(2000 + row * lastNames.length + column),
    title: `${first} ${last}`,
  })),
);

const distinct = (texts: readonly string[]) => [...new Set(texts)].sort();
const sold = Object.values(kinds);

/** Everything that a client can follow. Artists of the archive have nothing for sale just now. */
export const topics: readonly Topic[] = [
  ...distinct(sold.map(({ department }) => department)).map((title) => ({
    type: 'Department' as const,
    id: slugify(title),
    title,
  })),
  ...distinct(sold.map(({ objectType }) => objectType)).map((title) => ({
    type: 'ObjectType' as const,
    id: slugify(title),
    title,
  })),
  ...Object.values(makers)
    .flat()
    .map((title) => ({ type: 'LibraryCreator' as const, id: String(makerId(title)), title })),
  ...archived,
];

/** Names of the feed groups, in which the activity-feed service keeps topics. */
export const feedGroups: Record<TopicType, string> = {
  LibraryCreator: 'creator',
  Department: 'department',
  ObjectType: 'object_type',
};

const byKey = new Map(topics.map((topic) => [`${topic.type} ${topic.id}`, topic]));
export const findTopic = (type: TopicType, id: string): Topic | undefined =>
  byKey.get(`${type} ${id}`);
