import { StyleSheet, View } from 'react-native';
import { AuctionRoomStrings } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';

type PillProps = { text: string; paint: string; minWidth: number };

/** Some languages need more room than others for what it says. */
const Pill = ({ text, paint, minWidth }: PillProps) => (
  <View style={[styles.pill, { minWidth, backgroundColor: paint }]}>
    <AppText size={12} color={color.white} numberOfLines={1}>
      {text}
    </AppText>
  </View>
);

/** The lot is under the hammer. */
export const LivePill = () => (
  <Pill text={AuctionRoomStrings.live()} paint={color.strawberryTwo} minWidth={60} />
);

export const SoldPill = () => (
  <Pill text={AuctionRoomStrings.soldBold()} paint={color.lighterTan} minWidth={66} />
);

const styles = StyleSheet.create({
  pill: {
    height: 26,
    paddingHorizontal: 12,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
