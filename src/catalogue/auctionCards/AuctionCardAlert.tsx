import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { AlertIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular12 } from '@/ui/typography';

type AuctionCardAlertProps = { onLearnMorePress: () => void; style?: StyleProp<ViewStyle> };

/** Says that the client's registration for a sale is still incomplete. */
export const AuctionCardAlert = ({ onLearnMorePress, style }: AuctionCardAlertProps) => (
  <Touchable
    testID="AuctionCardAlert"
    pressedStyle={undefined}
    onPress={onLearnMorePress}
    style={[styles.strip, style]}
  >
    <View style={styles.side}>
      <AlertIcon />
      <BodyRegular12 style={styles.text}>{StringConstants.registrationIncomplete()}</BodyRegular12>
    </View>
    <View style={styles.link}>
      <BodyRegular12 style={styles.text}>{StringConstants.learnMore()}</BodyRegular12>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    paddingHorizontal: 20,
    backgroundColor: ColorPalette.orange20,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
  },
  side: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1, lineHeight: 16, color: ColorPalette.grey100 },
  link: { borderBottomWidth: 1, borderBottomColor: ColorPalette.grey100 },
});
