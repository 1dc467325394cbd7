import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { LotEstimate } from '@/lots/LotEstimate';
import type { LegacyLot } from '@/session/globalStore/legacyContent';
import { AppText } from '@/ui/AppText';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useIsWide, useSideSpacing } from '@/ui/useSideSpacing';
import { isAndroid, isArSupported } from '@/utils';
import { LotCellTitle } from '../salePage/LotCellTitle';

export const estimatesOf = (lot: LegacyLot) => ({
  low: lot.estimateLow,
  high: lot.estimateHigh,
  uponRequestOnly: lot.estimateOnRequest ?? false,
});

type AuctionLotCellProps = { lot: LegacyLot; onPress: () => void };

/** One lot in the list of an older sale. */
export function AuctionLotCell({ lot, onPress }: AuctionLotCellProps) {
  const sides = useSideSpacing();
  const isRoomy = useIsWide();
  const side = isRoomy ? 113 : 80;
  const { title = '', lotNr = '', lotNumber = String(lotNr), guaranteeLine = title } = lot;
  return (
    <Touchable
      testID={`timed-auction-lot-cell-${title}-id`}
      onPress={onPress}
      style={[styles.cell, sides.margin]}
    >
      <QuorlensImage
        imageUrl={lot.smallImage}
        width={side}
        height={side}
        accessibilityLabel="Lot image"
      />
      <View style={styles.texts}>
        <LotCellTitle isRoomy={isRoomy} lotNumber={`${lotNumber}. `} title={guaranteeLine} />
        <LotEstimate
          estimates={estimatesOf(lot)}
          currency={lot.currency}
          lotSold={lot.sold}
          salePrice={lot.salePrice}
          fontSize={14}
        />
        {!isAndroid && isArSupported && lot.relativeFlag && (
          <AppText size={12} color={color.strongBlue}>
            {StringConstants.arViewable()}
          </AppText>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cell: { flexDirection: 'row', gap: 15 },
  texts: { flex: 1, gap: 4, alignItems: 'flex-start', justifyContent: 'center' },
});
