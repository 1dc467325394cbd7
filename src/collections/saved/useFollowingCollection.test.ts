/*
 * Checks that `useFollowingCollection` keeps the found topics on show while it searches anew,
 * after a failed search, and when the follows themselves report an error. Follows and search are
 * mocked; a test changes the variables below and renders again to follow something else.
 */
import { act, renderHook } from '@testing-library/react-native';
import { singleObjectSearch } from '@/search/algolia';
import { useFollowingCollection } from './useFollowingCollection';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
let mockIds: string[] = [];
let mockError: Error | undefined;
jest.mock('@/following/follows', () => ({
  refreshFollows: jest.fn(),
  useFollowedTopics: () => ({
    isKnown: true,
    error: mockError,
    topics: mockIds.map((id) => ({ type: 'department', id })),
    wasFollowing: ({ id }: { id: string }) => mockIds.includes(id),
    isFollowing: () => true,
  }),
}));
jest.mock('@/search/algolia', () => ({ singleObjectSearch: jest.fn() }));

const search = jest.mocked(singleObjectSearch);
const found = async (_: string, ids: readonly string[]) =>
  ids.map((objectID) => ({ objectID, title: objectID, topicType: 'Department' }));

test('topics stay in sight while others are searched for, and when that fails', async () => {
  search.mockImplementation(found);
  const { result, rerender } = renderHook(useFollowingCollection);
  const shown = () => result.current.topics.map(({ objectID }) => objectID);
  // Lets pending promises settle before the next check.
  await act(async () => {});
  expect(result.current).toMatchObject({ topics: [], isLoading: false });

  // Nobody who has just followed their first topic reads that they follow none.
  mockIds = ['silver'];
  rerender({});
  // Checked before the search has answered: the hook must already be loading, not empty.
  expect(result.current.isLoading).toBe(true);
  await act(async () => {});
  expect(shown()).toEqual(['silver']);

  // Fails one search only; the retry below meets `found` again.
  search.mockRejectedValueOnce(new Error('offline'));
  mockIds = ['silver', 'teapots'];
  rerender({});
  await act(async () => {});
  expect(shown()).toEqual(['silver']);
  expect(result.current.error).toBeDefined();

  await act(async () => result.current.retry());
  expect(shown()).toEqual(['silver', 'teapots']);
  expect(result.current.error).toBeUndefined();

  mockError = new Error('What is followed could not be read again');
  rerender({});
  expect(shown()).toEqual(['silver', 'teapots']);
  // The very error of the follows is passed on, and the topics stay.
  expect(result.current.error).toBe(mockError);
});
