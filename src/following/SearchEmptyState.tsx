import { StyleSheet } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { LiveRegion } from '@/ui/LiveRegion';
import { BodyRegular14 } from '@/ui/typography';

/** Stands where a search for topics has found nothing. */
export const SearchEmptyState = ({ value }: { value: string }) => (
  <LiveRegion
    role="status"
    text={`${StringConstants.searchSentenceOne()} ${value}. ${StringConstants.searchSentenceTwo()}`}
    style={styles.box}
    testID="SearchEmptyState"
  >
    <BodyRegular14 style={styles.text}>
      {StringConstants.searchSentenceOne()}
      <BodyRegular14
        style={[styles.text, { color: ColorPalette.black }]}
      >{` ${value}. `}</BodyRegular14>
      {StringConstants.searchSentenceTwo()}
    </BodyRegular14>
  </LiveRegion>
);

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  text: { lineHeight: 20, letterSpacing: 0.25, textAlign: 'center', color: ColorPalette.grey80 },
});
