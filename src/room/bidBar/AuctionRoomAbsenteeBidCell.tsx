/*
 * Draws a row with the state of an absentee bid, its amount and an icon. It reads the lot from
 * useSaleLot and draws nothing unless the lot has such a bid and checkIfAbsenteeBid agrees. Until
 * the sale has caught up the state reads as loading, while the amount is shown already.
 */
import { Image, StyleSheet, View } from 'react-native';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { formatAmount } from '@/utils';
import { useSaleLot } from '../saleLot';
import { checkIfAbsenteeBid } from './liveBid';

const texts = textsOf('AuctionRoomAbsenteeBidCell');

/** Reminds the user of an absentee bid that the bidding has not reached. */
export function AuctionRoomAbsenteeBidCell(props: { auctionId: string; lotId: string }) {
  // Without a sale lot both names are undefined, and the hook below still runs.
  const { auction, lot } = useSaleLot(props.auctionId, props.lotId) ?? {};
  // Has to stay above the early return, since hooks must run in the same order at each render.
  const isCaughtUp = LiveAuctionStore.useIsCaughtUp(props.auctionId);
  // The first test also tells the type checker that the amount below can be read.
  if (!lot?.absenteeBid || !checkIfAbsenteeBid(lot)) return null;
  const amount = formatAmount(lot.absenteeBid.absenteeBidAmount);
  const currency = auction?.currency ?? '';
  return (
    <View style={styles.cell}>
      <AppText font="BentonSansMedium" color={color.black70}>
        {isCaughtUp ? texts.pending() : StringConstants.loading()}
      </AppText>
      <View style={styles.bid}>
        <AppText font="BentonSansMedium" style={styles.right}>
          {texts.yourAbsenteeBid()}
        </AppText>
        <AppText color={color.black80} style={styles.right}>
          {texts.bidAmount({ amount, currency })}
        </AppText>
      </View>
      <Image source={ImageTable.absenteeIconCircle} style={styles.icon} />
    </View>
  );
}

/**
 * The middle part takes all the width that is left, which pushes the icon to the right edge with
 * the texts aligned against it.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 16,
    paddingBottom: 24,
    paddingHorizontal: 24,
    borderBottomWidth: 1,
    borderBottomColor: color.lightGrayFour,
  },
  bid: { flex: 1, marginRight: 8 },
  right: { textAlign: 'right' },
  icon: { width: 40, height: 40 },
});
