import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';
import { isTablet } from '@/utils';

type LotCellTitleProps = {
  /** Stands before the first line. */
  lotNumber: string;
  creators?: string;
  title?: string;
  subtitle?: string;
};

/** The names of a lot in a list: a line for each of the two that count most, or two for the title. */
export function LotCellTitle({ lotNumber, creators, title = '', subtitle }: LotCellTitleProps) {
  const [first, second] = creators ? [creators, title] : [title, subtitle];
  return (
    <>
      <AppText
        font="MercuryDisplayRoman"
        size={isTablet ? 18 : 16}
        numberOfLines={second ? 1 : 2}
        testID={creators ? 'Lot creator' : 'Lot title'}
        style={styles.first}
      >
        {lotNumber + first}
      </AppText>
      {second && (
        <AppText
          font="BentonSansRegular"
          size={12}
          numberOfLines={1}
          testID={creators ? 'Lot title' : 'Lot subtitle'}
          style={styles.second}
        >
          {second}
        </AppText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  first: { lineHeight: isTablet ? 22 : 20 },
  second: { lineHeight: 16 },
});
