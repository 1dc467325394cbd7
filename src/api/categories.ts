import { CategoryType } from '@/core/vocabulary/apiEnums';
import { envelope, from, integer, list, open, optional, query, text, type DataOf } from './codec';

const category = {
  title: text,
  image: optional(text),
  level: integer,
  type: open(CategoryType),
  /** A department also goes by the name that it had before. */
  alternativeTitle: optional(text),
  categoryId: text,
};
/** With a `url` it is a link to a page. */
const lowest = envelope({ ...category, url: optional(text) });
const third = envelope({ ...category, url: optional(text), subcategories: list(lowest) });
const second = envelope({ ...category, url: optional(text), subcategories: list(third) });
const first = envelope({ ...category, url: optional(text), subcategories: list(second) });

/** An entry of the tree of categories. */
export type Category = DataOf<typeof lowest> & { subcategories?: Category[] };

/** Everything below a category, by its title. */
export const RecommendationCategoryQuery = query(
  'RecommendationCategory',
  { title: 'String!' },
  {
    category: from(
      'category(title: $title)',
      optional(envelope({ ...category, subcategories: list(first) })),
    ),
  },
);

/** The categories that are shown as rows of tiles, and their tiles; asked of the client API. */
export const SNIPPET_CATEGORIES = query(
  'SnippetCategories',
  { snippetVisibility: 'Boolean' },
  {
    categories: from(
      'categories(snippetVisibility: $snippetVisibility)',
      list(envelope({ title: text, categoryId: text, subcategories: list(lowest) })),
    ),
  },
);
