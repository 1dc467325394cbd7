/*
 * Draws rows of category tiles under one heading, and a skeleton of similar layout while the query
 * loads. The query hook stands apart from the component: a parent calls the hook and passes the
 * answer in, so it can also reload it. Each row shows the subcategories of one category as tiles
 * that open a search, and its view-all action opens the BrowseByCategory screen. Either press also
 * sends an analytics event.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SearchScreenSource, type TopicInteractionLocation } from '@/analytics/enums';
import {
  browseByTopicViewMoreEvent,
  browseTopicInteractionEvent,
} from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { SNIPPET_CATEGORIES, type Category } from '@/api/categories';
import { CategoryType } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToScreen } from '@/navigation/commands';
import { searchScreenArgs } from '@/navigation/tabArguments';
import { clientApiContext, useOperation } from '@/session/graphqlClient';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { CardRow } from '@/ui/CardRow';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular15, HeadlineBold24 } from '@/ui/typography';
import { getCategoryImage, navigateToCategory, withoutLinks } from './category';

/** The categories that the house shows as rows of tiles. */
export const useSnippetCategories = () =>
  useOperation(
    SNIPPET_CATEGORIES,
    { snippetVisibility: true },
    { context: clientApiContext, autoRetry: true },
  );

type BrowseByCategorySnippetProps = {
  data: ReturnType<typeof useSnippetCategories>;
  screenId: string;
  /** Where the block is shown, as analytics knows the place. */
  topicInteractionLocation: TopicInteractionLocation;
};

/** Rows of tiles that each open a search for a category; without any categories there is nothing. */
export function BrowseByCategorySnippet({ data, ...place }: BrowseByCategorySnippetProps) {
  if (data.state === 'loading') return <BrowseByCategorySnippetSkeleton />;
  // A failed answer counts as an empty one and draws nothing, so a parent that wants to show an
  // error must do so itself.
  const categories = data.state === 'ready' ? data.data.categories : [];
  if (categories.length === 0) return null;
  // The rest props in `place`, the screen's id and the analytics location, go down to the rows
  // because presses are handled there.
  return (
    <View testID="BrowseByCategorySnippet">
      <Title />
      {categories.map((category) => (
        <BrowseByCategorySnippetCategory key={category.categoryId} {...category} {...place} />
      ))}
    </View>
  );
}

/**
 * Shared by the skeleton and the loaded block, so the heading stays the same when loading ends.
 */
const Title = () => (
  <HeadlineBold24 role="heading" style={styles.title}>
    {StringConstants.browseByCategoryTitle()}
  </HeadlineBold24>
);

type SnippetCategoryProps = Omit<BrowseByCategorySnippetProps, 'data'> & {
  title: string;
  subcategories: Category[];
};

function BrowseByCategorySnippetCategory(props: SnippetCategoryProps) {
  const { title, screenId } = props;
  // Only the title is handed over; the opened screen runs its own query by it and doesn't reuse
  // the subcategories held here.
  const viewAll = () => {
    void navigateToScreen('BrowseByCategory', screenId, { categoryTitle: title });
    trackEvent(browseByTopicViewMoreEvent(title));
  };
  // Only a department passes its type on to the search arguments; for other types that argument is
  // undefined. For a tile "Prints" in a row "Art", the search is for "Prints", while "Art" goes
  // into the search arguments twice, as the second and the last.
  const open = (category: Category) => {
    trackEvent(browseTopicInteractionEvent(title, category.title, props.topicInteractionLocation));
    const isDepartment = category.type === CategoryType.Department;
    const searchType = isDepartment ? category.type : undefined;
    const source = SearchScreenSource.BROWSE_BY_TOPIC;
    void navigateToCategory(screenId, category, searchScreenArgs(source, title, searchType, title));
  };
  return (
    <View testID="BrowseByCategorySnippetCategory" style={styles.category}>
      <BigSnippetTitle title={title} onViewAllPress={viewAll} style={styles.heading} />
      <CardRow
        data={withoutLinks(props.subcategories)}
        keyExtractor={(category) => `${category.title}-${category.categoryId}`}
        renderItem={({ item }) => (
          <BrowseByCategorySnippetItem category={item} onPress={() => open(item)} />
        )}
        contentContainerStyle={styles.row}
      />
    </View>
  );
}

type SnippetItemProps = { category: Category; onPress: () => void };

/**
 * The tile widens with the font scale, which is held between 1 and 1.2: a scale of 0.9 gives 132,
 * 1.1 gives 145.2 and 1.5 gives 158.4. The picture keeps its 132 throughout.
 */
function BrowseByCategorySnippetItem({ category, onPress }: SnippetItemProps) {
  // Enlarged, a long word such as "Impressionist" is wider than the picture.
  const width = ELEMENT_SIZE * Math.min(Math.max(useWindowDimensions().fontScale, 1), 1.2);
  return (
    <Touchable
      testID="BrowseByCategorySnippetItem"
      accessibilityRole="link"
      pressedStyle={null}
      style={[styles.tile, { width }]}
      onPress={onPress}
    >
      <ImageWithPlaceholder imageURI={getCategoryImage(category)} style={styles.picture} />
      <BodyRegular15 numberOfLines={2}>{category.title}</BodyRegular15>
    </Touchable>
  );
}

/**
 * Seven tiles of 132, six gaps of 12 and a padding of 16 on both sides make a row 1028 wide. What
 * doesn't fit the screen is cut off by the hidden overflow, as these rows don't scroll.
 */
const BrowseByCategorySnippetSkeleton = () => (
  <View testID="BrowseByCategorySnippetSkeleton" style={styles.skeleton}>
    <Title />
    {[1, 2, 3].map((row) => (
      <View key={row} style={styles.category}>
        <ShimmerBox style={[styles.heading, { width: 120, height: 24 }]} />
        <View style={styles.row}>
          {[1, 2, 3, 4, 5, 6, 7].map((tile) => (
            <View key={tile} style={styles.tile}>
              <ShimmerBox style={styles.picture} />
              <ShimmerBox style={{ width: ELEMENT_SIZE, height: 14 }} />
            </View>
          ))}
        </View>
      </View>
    ))}
  </View>
);

/** The side of a tile's picture. */
const ELEMENT_SIZE = 132;

/**
 * Evaluated as the module loads, so ELEMENT_SIZE must be declared before it. The components
 * further up read both only when they render.
 */
const styles = StyleSheet.create({
  skeleton: { overflow: 'hidden' },
  title: { marginHorizontal: 16, marginBottom: 24 },
  category: { marginBottom: 32 },
  heading: { marginHorizontal: 16, marginBottom: 16 },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  tile: { width: ELEMENT_SIZE, gap: 8 },
  picture: { width: ELEMENT_SIZE, height: ELEMENT_SIZE, borderRadius: 4 },
});
