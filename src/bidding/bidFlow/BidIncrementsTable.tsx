/*
 * Draws a sale's bid steps as a striped table of three columns: where a band begins, where it ends
 * and how much a bid rises within it. The entries tell only where a band begins, so its end is
 * derived from the entry that follows. Header and amounts go through the same `Row`, which keeps
 * their columns in line.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { BidIncrement } from '@/api/auction';
import { StringConstants } from '@/localisation/stringConstants';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { useIsWide, useSideSpacing } from '@/ui/useSideSpacing';
import { formatAmount } from '@/utils';

/**
 * Declaration merging adds an entry to the navigation module's interface, so a screen can state
 * its arguments beside its own code.
 */
declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    BidIncrementsTable: { bidIncrements: BidIncrement[]; currency: string };
  }
}

/** By how much bids rise, from which price on. */
export function BidIncrementsTable({ bidIncrements, currency }: ScreenProps<'BidIncrementsTable'>) {
  const heads = [StringConstants.from(), StringConstants.to_(), StringConstants.increment()];
  // The header is shaded, so the shading of the body starts with its second row and the stripes
  // alternate.
  return (
    <ScrollView style={styles.screen}>
      <Row cells={heads.map((head) => `${head}:`)} isHead isShaded />
      {bidIncrements.map(({ from, increment }, index) => {
        // A band ends one unit below the start of the next: entries from 0 and from 1000 give the
        // first an end of 999. The last entry has no successor and ends in '∞'. The list has to
        // ascend by `from` without repeating a value, since `from` is also the row's key.
        const next = bidIncrements[index + 1];
        const to = next ? formatAmount(next.from - 1) : '∞';
        const amounts = [formatAmount(from), to, formatAmount(increment)];
        return (
          <Row
            key={from}
            cells={amounts.map((amount) => `${amount} ${currency}`)}
            isShaded={index % 2 === 1}
          />
        );
      })}
    </ScrollView>
  );
}

type RowProps = { cells: string[]; isHead?: boolean; isShaded: boolean };

function Row({ cells, isHead = false, isShaded }: RowProps) {
  const { padding } = useSideSpacing();
  // Narrow screens get smaller text in the body and wider columns: three of 30% instead of three
  // of 22%, with `space-between` sharing out what is left.
  const isRoomy = useIsWide();
  return (
    <View style={[styles.row, padding, isShaded && styles.shaded]}>
      {cells.map((cell, column) => (
        <AppText
          key={column}
          font={isHead ? 'BentonSansMedium' : 'BentonSansRegular'}
          smallText={!isHead && !isRoomy}
          numberOfLines={1}
          style={{ width: isRoomy ? '22%' : '30%' }}
        >
          {cell}
        </AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  row: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  shaded: { backgroundColor: color.paleGray },
});
