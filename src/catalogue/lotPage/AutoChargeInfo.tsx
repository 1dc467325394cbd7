import { Image, StyleSheet, View } from 'react-native';
import { SCHEDULED_PAYMENTS_HELP_URL } from '@/core/settings/environmentTable';
import { StringConstants } from '@/localisation/stringConstants';
import { openUrl } from '@/navigation/webPages';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { isTablet } from '@/utils';

/** In some sales the house may charge the card that a client has stored. */
export const AutoChargeInfo = () => (
  <View style={[styles.row, !isTablet && styles.ruled]}>
    <View style={styles.sign}>
      <Image source={ImageTable.auctionTabIcon} style={styles.gavel} resizeMode="contain" />
    </View>
    <AppText smallText color={color.grey70} style={styles.text}>
      {`${StringConstants.autochargeDescription()} `}
      <AppText
        smallText
        role="link"
        color={color.blue60}
        onPress={() => void openUrl(SCHEDULED_PAYMENTS_HELP_URL)}
      >
        {StringConstants.readMore()}
      </AppText>
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  ruled: { borderBottomWidth: 1, borderBottomColor: color.pinkishGrayTwo },
  sign: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.grey30,
  },
  gavel: { width: 20, height: 20 },
  text: { flex: 1, lineHeight: 18 },
});
