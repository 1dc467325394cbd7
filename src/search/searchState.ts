export type RangeEntry = {
  min?: number;
  max?: number;
  /** The bounds that the facet had when the entry was made: set back to both, it is no filter. */
  initialMin?: number;
  initialMax?: number;
};

/** What an entry narrows: a side that stands where the facet had it is free to move with the hits. */
export const narrowedTo = ({ min, max, initialMin, initialMax }: RangeEntry) => ({
  ...(min !== initialMin && { min, initialMin }),
  ...(max !== initialMax && { max, initialMax }),
});

export type Timeframe = 'all' | 'future' | 'past';

/** What a user asked of a list that searches. The page that shows the list owns it. */
export type SearchState = {
  query?: string;
  /** By attribute. A cleared attribute keeps its key, with an empty list or the empty text. */
  refinementList?: Record<string, string[] | ''>;
  range?: Record<string, RangeEntry>;
  /** Takes the place of an attribute's pinned value (`DefaultRefinement`). */
  menu?: Record<string, string>;
  timeframe?: Timeframe;
  /** How many pages are asked for, counted from 1. */
  page?: number;
};

export const initialSearchState: SearchState = { query: '', refinementList: {} };

/** Every change of what is searched for goes back to the first page. */
export const refined = (state: SearchState, change: SearchState): SearchState => ({
  ...state,
  ...change,
  page: 1,
});

/** The values chosen for an attribute. */
export const chosenValues = ({ refinementList }: SearchState, attribute: string): string[] =>
  [refinementList?.[attribute] ?? []].flat().filter(Boolean);

/** The attributes of which something is chosen. */
export const withoutCleared = ({ refinementList = {} }: SearchState) =>
  Object.fromEntries(Object.entries(refinementList).filter(([, values]) => values.length > 0));
