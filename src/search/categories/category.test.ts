/*
 * Checks the order in which a category tree is flattened and the search filters that a category
 * opens with.
 */
import type { Category } from '@/api/categories';
import { navigateToScreen } from '@/navigation/commands';
import { getFlatCategories, navigateToCategory } from './category';

// With navigation replaced by a mock, no screen opens and the arguments of the call can be read
// back.
jest.mock('@/navigation/commands', () => ({ navigateToScreen: jest.fn() }));

/**
 * The title doubles as the id, so two entries named "b" are the same category in two places.
 */
const category = (
  title: string,
  subcategories?: Category[],
  more?: Partial<Category>,
): Category => ({
  categoryId: title,
  title,
  level: 1,
  type: 'DEPARTMENT',
  subcategories,
  ...more,
});

test('every entry stands before those below it, however deep', () => {
  const tree = [
    category('a', [category('b', [category('c')]), category('d')]),
    category('e', [category('b')]),
  ];
  // The second "b" must survive: flattening doesn't remove duplicates.
  expect(
    getFlatCategories(tree)
      .map(({ title }) => title)
      .join(''),
  ).toBe('abcdeb');
  expect(getFlatCategories(undefined)).toEqual([]);
});

test.each([
  [{ title: 'Books', alternativeTitle: 'Manuscripts' }, ['Books', 'Manuscripts']],
  [{ title: 'Books', alternativeTitle: 'Books' }, ['Books']],
  [{ title: 'Books' }, ['Books']],
])('a category %j is searched as %j', (named, departments) => {
  void navigateToCategory('Component1', named, {} as never);
  // Skips the screen's name and the id of the calling screen; the third argument holds the props.
  const [, , passProps] = jest.mocked(navigateToScreen).mock.lastCall as unknown[];
  expect(passProps).toEqual({
    defaultSearch: { refinementList: { departments, type: ['Auction', 'Lot', 'Buy Now'] } },
  });
});
