import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Auction, Lot } from '@/api/auction';
import { StringConstants } from '@/localisation/stringConstants';
import { getLotCreators } from '@/lots/lotCreators';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useClientChoices, type ClientChoices } from '@/session/clientChoices';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { formatAmount } from '@/utils';
import { ContinueButton } from './BidFlowBottomButton';
import { useBidAnswered } from './bidAnswered';
import { BidFlowDropdown } from './BidFlowDropdown';
import { ParcelLink } from './BiddingLinks';
import { EnterBidLotHeader } from './EnterBidLotHeader';
import { countFurtherLots } from './maximumBids';
import type { Choice } from './useEnterBid';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AdditionalLots: {
      auction: Auction;
      lot: Lot;
      maxBid: number;
      /** Keeps the number of lots for the client, who may have to leave the page on the way. */
      choices: ClientChoices<Choice>;
      /** Told how many lots the client wants besides the first; settles when that has led somewhere. */
      onConfirmPress: (additionalLots: number) => Promise<void>;
    };
  }
}

/** Of a parcel a client can ask for several lots, each at the price of the first. */
export function AdditionalLots(props: ScreenProps<'AdditionalLots'>) {
  const sides = useSideSpacing();
  const { componentId, lot, auction, maxBid, choices, onConfirmPress } = props;
  const { currency = '' } = auction;
  const { amount, additionalLots = 0 } = useClientChoices(choices);
  const [isChecking, setChecking] = useState(false);
  const further = countFurtherLots(lot.parcel);
  const addLotsCount = Math.min(additionalLots, further);

  // Another client has signed in: the amount is not theirs.
  const isLeftBehind = amount !== maxBid;
  useEffect(() => {
    if (isLeftBehind) void AppNavigation.pop(componentId);
  }, [isLeftBehind, componentId]);
  useBidAnswered(lot.lotId, () => void AppNavigation.pop(componentId));
  return (
    <View style={styles.screen}>
      <ScrollView>
        <EnterBidLotHeader {...lot} creators={getLotCreators(lot, auction.useCreatorSplit)} />
        <View style={[styles.total, sides.margin]}>
          <AppText>{`${StringConstants.maximumTotalPerLot()}:`}</AppText>
          <AppText size={16} font="BentonSansMedium">
            {`${formatAmount(maxBid)}  ${currency}`}
          </AppText>
        </View>
        <BidFlowDropdown
          pickerHeader={StringConstants.selectAdditionalLots()}
          pickerItems={Array.from({ length: further + 1 }, (_, count) => ({
            label: String(count + 1),
            value: count,
          }))}
          selectedValue={addLotsCount}
          onValueChange={(count) => choices.choose({ additionalLots: count })}
        />
        <View style={[styles.hint, sides.margin]}>
          <AppText color={color.black80} style={styles.hintText}>
            {StringConstants.lotInParcelHint()}
          </AppText>
          <ParcelLink />
        </View>
      </ScrollView>
      <ContinueButton
        amount={maxBid}
        currency={currency}
        loading={isChecking}
        onPress={() => {
          setChecking(true);
          void onConfirmPress(addLotsCount).finally(() => setChecking(false));
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  total: { gap: 8, marginBottom: 24 },
  hint: { alignItems: 'flex-start', gap: 24, margin: 16 },
  hintText: { lineHeight: 20 },
});
