import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ObjectFilterTypes } from '@/analytics/enums';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { Button } from '@/ui/buttons/Button';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { endsAtEdges } from '@/ui/swiping';
import type { ListName } from './collectionsState';

const {
  all,
  upcoming,
  past,
  upcomingLots,
  pastLots,
  buyNowAndPrivateSale: buyNow,
} = StringConstants;

const texts: Record<ListName, Record<ObjectFilterTypes, () => string>> = {
  Objects: { all, buyNow, upcoming: upcomingLots, past: pastLots },
  Auctions: { all, buyNow, upcoming, past },
};

type PillsComponentProps = {
  of: ListName;
  pills: readonly ObjectFilterTypes[];
  filter: ObjectFilterTypes;
  isLoading: boolean;
  onPillPressed: (filter: ObjectFilterTypes) => void;
};

/** What a list can be narrowed to. */
export function PillsComponent({
  of,
  pills,
  filter,
  isLoading,
  onPillPressed,
}: PillsComponentProps) {
  const row = useRef<ScrollView>(null);
  if (isLoading) {
    return (
      <View style={[styles.box, styles.row]}>
        {[1, 2, 3].map((pill) => (
          <ShimmerBox key={pill} style={styles.placeholder} />
        ))}
      </View>
    );
  }
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.box, endsAtEdges]}
      contentContainerStyle={styles.row}
    >
      {pills.map((pill, place) => (
        <Button
          key={pill}
          size="small"
          title={texts[of][pill]()}
          variant={pill === filter ? 'primary' : 'secondary'}
          accessibilityState={{ selected: pill === filter }}
          onPress={() => {
            // Brings its neighbours into view.
            row.current?.scrollTo({ x: place < 2 ? 0 : 150 });
            onPillPressed(pill);
          }}
        />
      ))}
    </ScrollView>
  );
}

export const PILLS_CONTAINER_HEIGHT = 60;

const styles = StyleSheet.create({
  box: { flexGrow: 0, height: PILLS_CONTAINER_HEIGHT, backgroundColor: ColorPalette.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  placeholder: { width: 100, height: 34, borderRadius: 17 },
});
