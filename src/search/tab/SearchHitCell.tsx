import { StyleSheet, View } from 'react-native';
import { capitalizeFirstLetter } from '@/core/textTools';
import { normalisedSource } from '@/core/utilities';
import { SEARCH_RESULTS_HIT, SEARCH_VIEW_SIZE } from '@/core/vocabulary/appConstants';
import { CachedImage } from '@/ui/pictures/CachedImage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular12, BodyRegular14, HeadlineMedium16 } from '@/ui/typography';
import { linesOf, type SearchHit } from './searchHit';
import { SearchViewMode } from './searchViewMode';

const { TILE_WIDTH, TILE_IMAGE_HEIGHT, TILE_HEIGHT, LIST_SIZE } = SEARCH_VIEW_SIZE;
const margin = 8;
/** Lists place hits without measuring them. */
export const rowSize = LIST_SIZE + 2 * margin;
export const tileSize = { width: TILE_WIDTH + 2 * margin, height: TILE_HEIGHT + 2 * margin };

type SearchHitCellProps = {
  hit: SearchHit;
  index: number;
  viewMode: SearchViewMode;
  onPress: (hit: SearchHit, index: number) => void;
};

/** A hit as a tile or as a row. */
export function SearchHitCell({ hit, index, viewMode, onPress }: SearchHitCellProps) {
  const isTile = viewMode === SearchViewMode.TILES;
  const [first, ...others] = linesOf(hit);
  return (
    <Touchable
      accessibilityRole="link"
      unstable_pressDelay={150}
      style={isTile ? styles.tile : styles.row}
      onPress={() => onPress(hit, index)}
    >
      <SearchHitImage hit={hit} isTile={isTile} />
      <View style={isTile ? styles.below : styles.beside}>
        {first ? (
          <HeadlineMedium16 numberOfLines={1}>{capitalizeFirstLetter(first)}</HeadlineMedium16>
        ) : null}
        {others[0] ? (
          <BodyRegular14 numberOfLines={1} style={(first || !isTile) && styles.grey}>
            {capitalizeFirstLetter(others[0])}
          </BodyRegular14>
        ) : null}
        {others[1] ? (
          <BodyRegular12 numberOfLines={1} style={styles.grey}>
            {others[1]}
          </BodyRegular12>
        ) : null}
      </View>
    </Touchable>
  );
}

function SearchHitImage({ hit, isTile }: { hit: SearchHit; isTile: boolean }) {
  const [width, maxHeight, radius] = isTile
    ? [TILE_WIDTH, TILE_IMAGE_HEIGHT, 6]
    : [LIST_SIZE, LIST_SIZE, 4];
  const isRound = SEARCH_RESULTS_HIT.IMAGE_ROUND_TYPE.has(hit.type);
  const source = normalisedSource(hit.image ? { uri: hit.image } : undefined);
  const shape = isRound
    ? { width, height: width, borderRadius: width / 2 }
    : { width, height: maxHeight, borderRadius: radius };
  return (
    <View style={[styles.imageBox, { width, height: maxHeight }]}>
      <View style={[styles.image, shape]}>{source && <CachedImage uri={source.uri} />}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { ...tileSize, padding: margin },
  row: {
    height: rowSize,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: margin,
    padding: margin,
  },
  below: { marginTop: 16 },
  beside: { flex: 1, marginLeft: 16 },
  grey: { color: color.grey80 },
  imageBox: { alignItems: 'center', justifyContent: 'center' },
  image: { overflow: 'hidden', backgroundColor: color.grey20 },
});
