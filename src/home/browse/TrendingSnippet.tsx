import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AuctionScreenSource, ProductViewedSource } from '@/analytics/enums';
import { ColorPalette } from '@/core/colors';
import { navigateToLot, navigateToRetail } from '@/lots/lotNavigation';
import { navigateToAuction } from '@/navigation/auctionNavigation';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14, HeadlineBold20, HeadlineMedium16 } from '@/ui/typography';
import type { TrendingItem } from './editorsPicks';

const ways: Record<string, (item: TrendingItem) => unknown> = {
  retailItem: ({ id, metadata, headline = '' }) =>
    navigateToRetail({
      retailId: id,
      slug: metadata?.slug ?? '',
      source: ProductViewedSource.TRENDING,
      title: headline,
    }),
  lot: ({ id, metadata }) =>
    navigateToLot({
      lotId: id,
      auctionId: metadata?.auctionId ?? '',
      auctionType: metadata?.auctionType ?? '',
      source: ProductViewedSource.TRENDING,
    }),
  auction: ({ id, metadata }) =>
    navigateToAuction({
      auction: { auctionId: id, auctionType: metadata?.auctionType ?? '' },
      source: AuctionScreenSource.TRENDING,
    }),
};

type TrendingSnippetProps = {
  title: string;
  data: TrendingItem[];
  loading?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** A card with a short list of what the editors recommend. */
export const TrendingSnippet = ({ title, data, loading, testID, style }: TrendingSnippetProps) => (
  <View testID={testID} style={[styles.card, style]}>
    <HeadlineBold20 role="heading">{title}</HeadlineBold20>
    {loading ? (
      <TrendingSnippetSkeleton />
    ) : (
      data.map((item) => <TrendingSnippetItem key={item.id} item={item} />)
    )}
  </View>
);

const TrendingSnippetItem = ({ item }: { item: TrendingItem }) => (
  <Touchable
    testID="TrendingSnippetItem"
    accessibilityRole="link"
    style={styles.row}
    onPress={() => void ways[item.type ?? '']?.(item)}
  >
    <ImageWithPlaceholder
      testID="TrendingSnippetItem_Image"
      imageURI={item.image}
      style={styles.picture}
    />
    <View style={styles.texts}>
      <HeadlineMedium16 numberOfLines={2}>{item.headline}</HeadlineMedium16>
      <BodyRegular14 numberOfLines={2} style={styles.tagline}>
        {item.tagline}
      </BodyRegular14>
      <BodyRegular14 numberOfLines={1} style={styles.tagline}>
        {item.secondTagline}
      </BodyRegular14>
    </View>
  </Touchable>
);

const TrendingSnippetSkeleton = () => (
  <View testID="TrendingSnippetSkeleton" style={styles.skeleton}>
    {[1, 2, 3, 4, 5].map((row) => (
      <View key={row} style={styles.row}>
        <ShimmerBox style={styles.picture} />
        <View style={styles.texts}>
          <ShimmerBox style={{ width: '80%', height: 16 }} />
          <ShimmerBox style={{ width: '50%', height: 14 }} />
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 20,
    paddingHorizontal: 16,
    paddingVertical: 32,
    borderRadius: 16,
    backgroundColor: ColorPalette.white,
  },
  skeleton: { gap: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 64, height: 64, borderRadius: 4 },
  texts: { flex: 1, gap: 4 },
  tagline: { color: ColorPalette.grey80 },
});
