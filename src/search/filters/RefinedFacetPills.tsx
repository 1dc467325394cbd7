import { LayoutAnimation, ScrollView, StyleSheet } from 'react-native';
import { isIOS } from '@/core/devices';
import { formatAmount } from '@/core/utilities';
import { CloseSmall24 } from '@/ui/iconSet';
import { endsAtEdges } from '@/ui/swiping';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14 } from '@/ui/typography';
import { FACETS, FilterTypes } from '../facets';
import { useSearchRoot } from '../SearchRoot';
import { refinedFacets, withoutFacet, type RefinedFacet } from './refinedFacets';

const amount = (value: number | undefined) => (value === undefined ? '' : formatAmount(value));

function labelOf(facet: RefinedFacet): string {
  if (facet.type !== FilterTypes.RANGE) return facet.label;
  const title = FACETS[facet.attribute]?.title?.() ?? facet.attribute;
  return `${title} ${amount(facet.min)}–${amount(facet.max)}`;
}

/** The refinements in force, each taken back by a press. */
export function RefinedFacetPills({ onDismiss }: { onDismiss?: () => void }) {
  const { searchState, setSearchState } = useSearchRoot();
  const facets = refinedFacets(searchState);
  if (facets.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={endsAtEdges}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.row}
    >
      {facets.map((facet) => {
        const label = labelOf(facet);
        return (
          <Touchable
            key={'attribute' in facet ? `${facet.attribute} ${label}` : label}
            touchLabel={label}
            accessibilityLabel={label}
            style={styles.pill}
            onPress={() => {
              if (isIOS) {
                LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
              }
              setSearchState((state) => withoutFacet(state, facet));
              onDismiss?.();
            }}
          >
            <BodyRegular14>{label}</BodyRegular14>
            <CloseSmall24 />
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 7, gap: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    paddingRight: 4,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: color.grey50,
    borderRadius: 4,
  },
});
