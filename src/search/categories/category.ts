import type { Category } from '@/api/categories';
import { ASSET_TYPE, getImageUrl } from '@/core/imageUrls';
import { CategoryType } from '@/core/vocabulary/apiEnums';
import { navigateToScreen } from '@/navigation/commands';
import type { searchScreenArgs } from '@/navigation/tabArguments';

export const getCategoryImage = ({
  type,
  categoryId,
  image,
}: Pick<Category, 'type' | 'categoryId' | 'image'>): string | undefined =>
  type === CategoryType.Department && categoryId
    ? getImageUrl(ASSET_TYPE.DEPARTMENT, categoryId)
    : image;

/** Opens a search for what is, or was, sold in a category. */
export function navigateToCategory(
  screenId: string,
  { title, alternativeTitle }: Pick<Category, 'title' | 'alternativeTitle'>,
  passProps: ReturnType<typeof searchScreenArgs>,
): Promise<void> {
  const departments = [...new Set([title, alternativeTitle ?? title])].filter(Boolean);
  const type = ['Auction', 'Lot', 'Buy Now'];
  return navigateToScreen('Search', screenId, {
    ...passProps,
    defaultSearch: { refinementList: { departments, type } },
  });
}

/** Those that can be searched for: links lead to pages. */
export const withoutLinks = (categories: Category[]): Category[] =>
  categories.filter(({ url }) => !url);

/** Every entry of a tree, each before those below it. */
export const getFlatCategories = (categories: Category[] = []): Category[] =>
  categories.flatMap((category) => [category, ...getFlatCategories(category.subcategories)]);
