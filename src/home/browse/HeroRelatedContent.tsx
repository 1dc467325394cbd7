import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { CardRow } from '@/ui/CardRow';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14, HeadlineMedium16 } from '@/ui/typography';
import { isTablet } from '@/utils';
import type { HeroItem, HeroRelated } from './heroes';

type HeroRelatedContentProps = {
  relatedContentData: HeroRelated;
  onPress: (item: HeroItem) => void;
  testID: string;
  style?: StyleProp<ViewStyle>;
};

/** What belongs to a hero, in a row below it. */
export const HeroRelatedContent = (props: HeroRelatedContentProps) => (
  <View testID={props.testID} style={[styles.panel, props.style]}>
    <BigSnippetTitle title={props.relatedContentData.label ?? ''} style={styles.label} />
    <CardRow
      data={props.relatedContentData.items}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => (
        <RelatedItem
          item={item}
          testID={`HeroImageRelatedDateItemTouchable${index}`}
          onPress={() => props.onPress(item)}
        />
      )}
      contentContainerStyle={styles.row}
    />
  </View>
);

/** The rendition that is meant for tiles. */
const tileRendition = 2;

type RelatedItemProps = { item: HeroItem; testID: string; onPress: () => void };

function RelatedItem({ item, testID, onPress }: RelatedItemProps) {
  const tile = (
    <Touchable testID={testID} accessibilityRole="link" style={styles.item} onPress={onPress}>
      <ImageWithPlaceholder
        imageURI={item.image?.sizes[tileRendition]?.url}
        style={styles.picture}
      />
      <HeadlineMedium16 numberOfLines={2}>{item.headline}</HeadlineMedium16>
      {item.subheadline ? (
        <BodyRegular14 numberOfLines={2} style={styles.subheadline}>
          {item.subheadline}
        </BodyRegular14>
      ) : null}
    </Touchable>
  );
  if (item.type !== 'auction') return tile;
  const id = item.tarnelId_auction || item.tarnelId || '';
  return (
    <QuickSaveContainer itemId={id} title={item.headline} saveableType="Auction" variant="SMALL">
      {tile}
    </QuickSaveContainer>
  );
}

const size = isTablet ? 264 : 132;

const styles = StyleSheet.create({
  panel: { paddingTop: 32, paddingBottom: 24, backgroundColor: ColorPalette.white },
  label: { marginHorizontal: 16, marginBottom: 16 },
  row: { gap: 12, paddingHorizontal: 16 },
  item: { width: size, gap: 6 },
  picture: { width: size, height: size, borderRadius: 6, marginBottom: 4 },
  subheadline: { color: ColorPalette.grey80 },
});
