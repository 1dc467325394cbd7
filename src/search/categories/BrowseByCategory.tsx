/*
 * Shows everything below one category as a single scrolling list of headings and of entries that
 * open a search when pressed. The title from the screen's arguments is at once the variable of the
 * query, the text of the header and a part of the analytics events. The answer decides what is
 * drawn: an error with a retry if it failed, otherwise the list, which stays empty until data is
 * ready. Presses travel up from an entry to the screen component, which navigates and tracks.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SearchScreenSource, TopicInteractionLocation } from '@/analytics/enums';
import { browseTopicInteractionEvent, closeSubmenuEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { RecommendationCategoryQuery, type Category } from '@/api/categories';
import { CategoryType } from '@/core/vocabulary/apiEnums';
import { pop } from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { searchScreenArgs } from '@/navigation/tabArguments';
import { clientApiContext, useOperation } from '@/session/graphqlClient';
import { BackHeader } from '@/ui/BackHeader';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular16, HeadlineBold24, HeadlineMedium16 } from '@/ui/typography';
import { getCategoryImage, getFlatCategories, navigateToCategory, withoutLinks } from './category';

/**
 * Adds the screen to the shared map of screen arguments, which gives ScreenProps below its
 * category title. It matters to the type checker alone.
 */
declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    BrowseByCategory: { categoryTitle: string };
  }
}

/** Everything below a category, to search for. */
export function BrowseByCategory({ categoryTitle, componentId }: ScreenProps<'BrowseByCategory'>) {
  const answer = useOperation(
    RecommendationCategoryQuery,
    { title: categoryTitle },
    { context: clientApiContext, autoRetry: true },
  );
  // Navigation is started but not awaited, so the event is tracked without waiting for the search
  // to open. The event names both this screen's category and the pressed entry, which may lie
  // several levels below it.
  const open = (category: Category) => {
    const source = searchScreenArgs(SearchScreenSource.BROWSE_BY_TOPIC_SUBMENU);
    void navigateToCategory(componentId, category, source);
    trackEvent(
      browseTopicInteractionEvent(
        categoryTitle,
        category.title,
        TopicInteractionLocation.BROWSE_SUBMENU,
      ),
    );
  };
  return (
    <SafeAreaContainer style={{ flex: 1 }} disableEdges={['bottom']}>
      <BackHeader
        testID="BrowseByCategoryHeader"
        title={categoryTitle}
        onBack={() => {
          trackEvent(closeSubmenuEvent(categoryTitle));
          void pop(componentId);
        }}
      />
      {answer.state === 'failed' ? (
        <FailedToLoad error={answer.error} onRetry={() => void answer.reload()} />
      ) : (
        <RecommendationCategory
          categories={answer.state === 'ready' ? answer.data.category?.subcategories : undefined}
          onCategoryPress={open}
        />
      )}
    </SafeAreaContainer>
  );
}

type RecommendationCategoryProps = {
  categories?: Category[];
  onCategoryPress: (category: Category) => void;
};

function RecommendationCategory({ categories, onCategoryPress }: RecommendationCategoryProps) {
  // Flattening comes first, so a link is dropped alone and the entries below it stay. The other
  // way round, a link at the top would take its whole branch with it. Undefined categories flatten
  // to an empty array.
  const entries = withoutLinks(getFlatCategories(categories));
  return (
    <ScrollView testID="RecommendationCategory" contentContainerStyle={styles.list}>
      {entries.map((category, index) => {
        const { categoryId, title, type, level } = category;
        // An entry can stand in several places of the tree.
        const key = `${index} ${categoryId}`;
        // Topics become headings that can't be pressed, and other types become entries. The final
        // entry of the list has no next one, so its isLast is false and it keeps the smaller
        // margin.
        return type === CategoryType.Topic ? (
          <TopicHeader key={key} level={level} text={title} />
        ) : (
          <RecommendationCategoryItem
            key={key}
            imageURI={getCategoryImage(category)}
            title={title}
            isLast={entries[index + 1]?.type === CategoryType.Topic}
            onPress={() => onCategoryPress(category)}
          />
        );
      })}
    </ScrollView>
  );
}

function TopicHeader({ level, text }: { level: number; text: string }) {
  // Topics of level 1 get the large headline; those of other levels get the smaller one.
  const Headline = level === 1 ? HeadlineBold24 : HeadlineMedium16;
  return (
    <View testID="TopicHeader" style={styles.topic}>
      <Headline role="heading">{text}</Headline>
    </View>
  );
}

type RecommendationCategoryItemProps = {
  imageURI?: string;
  title: string;
  /** The next entry is a heading. */
  isLast: boolean;
  onPress: () => void;
};

const RecommendationCategoryItem = (props: RecommendationCategoryItemProps) => (
  <Touchable
    testID="RecommendationItem"
    accessibilityRole="link"
    pressedStyle={null}
    style={[styles.item, { marginBottom: props.isLast ? 24 : 16 }]}
    onPress={props.onPress}
  >
    <ImageWithPlaceholder imageURI={props.imageURI} style={styles.picture} />
    <BodyRegular16 numberOfLines={2} style={styles.name}>
      {props.title}
    </BodyRegular16>
  </Touchable>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 32 },
  topic: { marginBottom: 16 },
  item: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 64, height: 64, borderRadius: 4 },
  name: { flex: 1, marginLeft: 16 },
});
