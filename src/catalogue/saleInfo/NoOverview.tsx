import { StyleSheet, View } from 'react-native';
import { AuctionDetailViewStrings } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { colorToText } from '@/ui/theme';

/** Stands in place of a sale's details until they are published. */
export const NoOverview = () => (
  <View style={styles.box}>
    <AppText font="MercuryDisplayRoman" size={20} style={styles.centred}>
      {AuctionDetailViewStrings.ourSpecialistsAreHardAtWork()}
    </AppText>
    <AppText font="BentonSansRegular" style={[styles.centred, { lineHeight: 20 }]}>
      {AuctionDetailViewStrings.getNotified()}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  box: {
    gap: 12,
    padding: 24,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colorToText('PinkishGrayTwo'),
    borderRadius: 8,
  },
  centred: { textAlign: 'center' },
});
