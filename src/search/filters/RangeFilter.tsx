import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';
import { LabeledTextField } from '@/ui/fields/LabeledTextField';
import { FilterTypes } from '../facets';
import { useSearchRoot } from '../SearchRoot';
import { narrowedTo } from '../searchState';
import { refine } from './facetFilters';
import { FilterHeader } from './FilterHeader';

type RangeFilterProps = {
  attribute: string;
  title: string;
  min?: number;
  max?: number;
  /** Shown behind each amount. */
  suffix?: string;
};

const sides = [
  { side: 'min', label: StringConstants.min },
  { side: 'max', label: StringConstants.max },
] as const;

/** The least and the greatest amount. */
export function RangeFilter({ attribute, title, min, max, suffix }: RangeFilterProps) {
  const { searchState, setSearchState } = useSearchRoot();
  /** What is being typed: an emptied field stays empty for as long as it has the focus. */
  const [typed, setTyped] = useState<{ side: 'min' | 'max'; amount?: number }>();
  const bounds = {
    min,
    max,
    initialMin: min,
    initialMax: max,
    ...narrowedTo(searchState.range?.[attribute] ?? {}),
  };

  const change = (side: 'min' | 'max', text: string) => {
    const amount = Number(text.replace(/\D/g, '')) || undefined;
    setTyped({ side, amount });
    setSearchState((state) =>
      refine(state, {
        type: FilterTypes.RANGE,
        attribute,
        value: {
          ...bounds,
          ...(side === 'min' ? { min: amount, initialMin: min } : { max: amount, initialMax: max }),
        },
      }),
    );
  };

  return (
    <View>
      <FilterHeader title={title} />
      <View style={styles.row}>
        {sides.map(({ side, label }) => {
          const amount = typed?.side === side ? typed.amount : bounds[side];
          return (
            <LabeledTextField
              key={side}
              label={label()}
              suffix={suffix}
              style={{ flex: 1 }}
              inputMode="numeric"
              returnKeyType="done"
              value={amount === undefined ? '' : formatAmount(amount)}
              onChangeText={(text) => change(side, text)}
              onBlur={() => setTyped(undefined)}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 16 } });
