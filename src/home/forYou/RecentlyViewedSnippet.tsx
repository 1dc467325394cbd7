import { ScrollView, StyleSheet, View } from 'react-native';
import { AuctionScreenSource, FYPSource, ProductViewedSource } from '@/analytics/enums';
import { ColorPalette } from '@/core/colors';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToLot, navigateToRetail } from '@/lots/lotNavigation';
import { navigateToAuction } from '@/navigation/auctionNavigation';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { CardRow } from '@/ui/CardRow';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { Touchable } from '@/ui/Touchable';
import { useRecentlyViewed, type RecentlyViewedItem } from './recentlyViewedItems';

/** Pictures of what was looked at last on this device, by clients and visitors. */
export function RecentlyViewedSnippet() {
  const { items, loading } = useRecentlyViewed();
  if (!loading && items.length === 0) return null;
  return (
    <View testID="RecentlyViewedSnippet">
      <BigSnippetTitle title={StringConstants.recentlyViewedTitle()} style={styles.title} />
      {loading ? (
        <RecentlyViewedSkeleton />
      ) : (
        <CardRow
          data={items}
          keyExtractor={({ itemId }) => itemId}
          renderItem={({ item }) => <RecentlyViewedTile item={item} />}
          contentContainerStyle={styles.row}
        />
      )}
    </View>
  );
}

const source = ProductViewedSource.RECENTLY_VIEWED;

function open({ kind, itemId, title, slug = '', ...item }: RecentlyViewedItem): void {
  const { auctionId, auctionType } = item;
  if (kind === 'RetailItem') return navigateToRetail({ retailId: itemId, slug, source, title });
  if (!auctionId || !auctionType) return;
  void (kind === 'Lot'
    ? navigateToLot({ lotId: itemId, auctionId, auctionType, source })
    : navigateToAuction({
        auction: { auctionId, auctionType },
        source: AuctionScreenSource.RECENTLY_VIEWED,
      }));
}

const RecentlyViewedTile = ({ item }: { item: RecentlyViewedItem }) => (
  <QuickSaveContainer
    itemId={item.itemId}
    title={item.title}
    saveableType={item.kind}
    origin={FYPSource.RECENTLY_VIEWED}
    variant="MEDIUM"
  >
    <Touchable
      testID="RecentlyViewedTile"
      accessibilityRole="link"
      accessibilityLabel={item.title}
      onPress={() => open(item)}
    >
      <ImageWithPlaceholder
        testID="RecentlyViewedTile_Image"
        imageURI={item.image}
        alternativeImageURI={item.alternativeImage}
        style={[styles.tile, { borderRadius: 6 }]}
      />
    </Touchable>
  </QuickSaveContainer>
);

const RecentlyViewedSkeleton = () => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {[1, 2, 3, 4, 5, 6, 7].map((tile) => (
      <View key={tile} style={[styles.tile, styles.empty]} />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  title: { margin: 16 },
  row: { gap: 12, paddingHorizontal: 16, paddingBottom: 32 },
  tile: { width: 140, height: 140 },
  empty: { borderRadius: 10, backgroundColor: ColorPalette.grey50 },
});
