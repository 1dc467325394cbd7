import { StyleSheet, View } from 'react-native';
import { range } from '@/core/records';
import { SEARCH_VIEW_SIZE } from '@/core/vocabulary/appConstants';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { useColumns } from './SearchHits';
import { tileSize } from './SearchHitCell';
import { SearchViewMode } from './searchViewMode';

const { TILE_WIDTH, TILE_IMAGE_HEIGHT, LIST_SIZE } = SEARCH_VIEW_SIZE;

const Tile = () => (
  <View style={styles.tile}>
    <ShimmerBox style={styles.tilePicture} />
    <ShimmerBox style={styles.tileTitle} />
  </View>
);

const Row = () => (
  <View style={styles.row}>
    <ShimmerBox style={styles.rowPicture} />
    <View style={styles.lines}>
      <ShimmerBox style={styles.line} />
      <ShimmerBox style={[styles.line, styles.shortLine]} />
    </View>
  </View>
);

/** Stands where the first hits will be. */
export function SearchSkeleton({ viewMode }: { viewMode: SearchViewMode }) {
  const columns = useColumns();
  const isTiles = viewMode === SearchViewMode.TILES;
  return (
    <View style={isTiles && styles.tiles} aria-hidden>
      {range(8).map((index) =>
        isTiles ? (
          <View key={index} style={[styles.cell, { width: `${100 / columns}%` }]}>
            <Tile />
          </View>
        ) : (
          <Row key={index} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: 8 },
  cell: { alignItems: 'center' },
  tile: { ...tileSize, padding: 8 },
  tilePicture: { width: TILE_WIDTH, height: TILE_IMAGE_HEIGHT, borderRadius: 6 },
  tileTitle: { width: 90, height: 19, marginTop: 16, borderRadius: 2 },
  row: { flexDirection: 'row', marginHorizontal: 8, padding: 8 },
  rowPicture: { width: LIST_SIZE, height: LIST_SIZE, borderRadius: 4 },
  lines: { marginLeft: 16, gap: 2, justifyContent: 'center' },
  line: { width: 204, height: 19, borderRadius: 2 },
  shortLine: { width: 136 },
});
