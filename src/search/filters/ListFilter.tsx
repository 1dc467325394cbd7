/*
 * Lists the values of one facet as checkboxes, cut to the first few until the user expands it.
 * What is chosen lives in the shared search state, while the expansion is local and is lost on
 * unmount. A press passes an updater that runs `refine` on the current state, and the new state
 * then comes back as the checkboxes' selection.
 */
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { Checkbox } from '@/ui/fields/Checkbox';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular15 } from '@/ui/typography';
import { FACETS, FilterTypes, GENERIC_CUSTOM_LABELS } from '../facets';
import { useSearchRoot } from '../SearchRoot';
import { chosenValues } from '../searchState';
import { refine, type FacetItem } from './facetFilters';
import { FilterHeader } from './FilterHeader';

/**
 * A facet with exactly this many values shows them all and gets no link to expand.
 */
const collapsedCount = 5;

/**
 * Compares by character code, so capitals come before lower case: "Zinc" stands before "amber".
 */
const byLabel = (one: FacetItem, other: FacetItem) =>
  one.label < other.label ? -1 : one.label > other.label ? 1 : 0;
const byHits = (one: FacetItem, other: FacetItem) => other.hits - one.hits;

type ListFilterProps = {
  attribute: string;
  title: string;
  items: FacetItem[];
};

/** The values of a facet, to choose any of them. */
export function ListFilter({ attribute, title, items }: ListFilterProps) {
  const { searchState, setSearchState } = useSearchRoot();
  const [isExpanded, setExpanded] = useState(false);

  const chosen = chosenValues(searchState, attribute);
  // Sorts a copy, because sort works in place and would reorder the caller's array. Values with
  // equal hits keep the order they came in.
  const sorted = [...items].sort(FACETS[attribute]?.sorted ? byLabel : byHits);
  const quantity = String(items.length);
  return (
    <View>
      <FilterHeader title={title || attribute} />
      <View style={styles.items}>
        {(isExpanded ? sorted : sorted.slice(0, collapsedCount)).map(({ value, label }) => (
          <Checkbox
            key={value}
            label={GENERIC_CUSTOM_LABELS[label.toLowerCase()]?.() ?? label}
            selected={chosen.includes(value)}
            onPress={() =>
              setSearchState((state) => refine(state, { type: FilterTypes.LIST, attribute, value }))
            }
          />
        ))}
      </View>
      {items.length > collapsedCount && (
        <Touchable
          style={styles.more}
          onPress={() => {
            // Must come before the state change, as it animates the next layout only.
            LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
            setExpanded(!isExpanded);
          }}
        >
          <BodyRegular15 style={styles.link}>
            {isExpanded
              ? StringConstants.filterShowLess({ title })
              : StringConstants.filterShowAll({ title, quantity })}
          </BodyRegular15>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  items: { gap: 18 },
  more: { alignSelf: 'flex-start', marginTop: 20 },
  link: { textDecorationLine: 'underline' },
});
