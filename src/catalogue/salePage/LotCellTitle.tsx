import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';

type LotCellTitleProps = {
  /** Whether the window has room for larger letters. */
  isRoomy: boolean;
  /** Stands before the first line. */
  lotNumber: string;
  creators?: string;
  title?: string;
  subtitle?: string;
};

/** The names of a lot in a list: a line for each of the two that count most, or two for the title. */
export function LotCellTitle(props: LotCellTitleProps) {
  const { isRoomy, lotNumber, creators, title = '', subtitle } = props;
  const [first, second] = creators ? [creators, title] : [title, subtitle];
  return (
    <>
      <AppText
        font="MercuryDisplayRoman"
        size={isRoomy ? 18 : 16}
        numberOfLines={second ? 1 : 2}
        testID={creators ? 'Lot creator' : 'Lot title'}
        style={isRoomy ? styles.large : styles.first}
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
  first: { lineHeight: 20 },
  large: { lineHeight: 22 },
  second: { lineHeight: 16 },
});
