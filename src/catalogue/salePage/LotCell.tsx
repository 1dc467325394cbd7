import { memo } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Auction } from '@/api/auction';
import { getBidStatusTextAndColorJs } from '@/auction/bidding';
import { BidState } from '@/bidding/lotPanel/BidState';
import { getNewBidState, standingOn, type PolledBid } from '@/bidding/lotPanel/lotBidding';
import { PremiumLotInfoView } from '@/bidding/lotPanel/PremiumLotInfoView';
import { isSame } from '@/core/stores/isSame';
import { DELAY_PRESS_IN } from '@/core/vocabulary/appConstants';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { StringConstants } from '@/localisation/stringConstants';
import { getLotCreators } from '@/lots/lotCreators';
import { LotTags, tagsOfLot } from '@/lots/LotTags';
import { AppText } from '@/ui/AppText';
import { CachedImage } from '@/ui/pictures/CachedImage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useIsWide, useSideSpacing } from '@/ui/useSideSpacing';
import {
  generateBrightspotImageUrl,
  isAcceptingBids,
  isLotClosed,
  shouldHideBidState,
} from '@/utils';
import { LotCellTitle } from './LotCellTitle';
import { LotEstimatesLabel } from './LotEstimatesLabel';
import type { ListedLot } from './mergeLotsWithHits';

/** What the rows of a sale's lots have in common. */
type SaleOfCell = Pick<
  Auction,
  | 'auctionType'
  | 'state'
  | 'metadata'
  | 'currencyRates'
  | 'currency'
  | 'absenteeBiddingEnabled'
  | 'hideLotNumbers'
  | 'useCreatorSplit'
  | 'showSalesResult'
>;

export type LotCellProps = PolledBid & {
  sale: SaleOfCell;
  lot: ListedLot;
  isSaleCaughtUp: boolean;
  onPress: (lotId: string) => void;
  displayPremiumLotAdvisoryModal: () => void;
};

/** Each bid brings the whole sale anew: only the rows that it changes are drawn again. */
const showsSame = (before: LotCellProps, after: LotCellProps) =>
  (Object.keys({ ...before, ...after }) as (keyof LotCellProps)[]).every((name) =>
    typeof after[name] === 'function'
      ? before[name] === after[name]
      : isSame(before[name], after[name]),
  );

/** One lot in the list of its sale. What can be pressed by itself stands beside the row's own button. */
export const LotCell = memo(function LotCell(props: LotCellProps) {
  const { sale, lot, onPress } = props;
  const acceptsBids = isAcceptingBids(sale.state, lot.state);
  const sides = useSideSpacing(110, 8);
  const isRoomy = useIsWide();
  const side = isRoomy ? 120 : 80;
  return (
    <View style={styles.cell}>
      <Touchable
        testID={`timed-auction-lot-cell-${lot.title ?? ''}-id`}
        unstable_pressDelay={DELAY_PRESS_IN}
        disabled={lot.withdrawn}
        onPress={() => onPress(lot.lotId)}
        style={[styles.row, sides.margin]}
      >
        <LotPicture side={side} imageId={lot.imageId} isFaded={lot.withdrawn} />
        <View style={styles.texts}>
          {lot.withdrawn ? (
            <>
              <AppText numberOfLines={2} color={color.black60} testID="Lot title">
                {numberOf(sale, lot) + (lot.title ?? '')}
              </AppText>
              <AppText size={12} color={color.black}>
                {StringConstants.lotWithdrawn_string()}
              </AppText>
            </>
          ) : (
            <LotFacts {...props} isRoomy={isRoomy} />
          )}
        </View>
      </Touchable>
      {lot.premium && acceptsBids && !lot.withdrawn && (
        <View style={[sides.margin, { marginLeft: sides.size + side + gap }]}>
          <PremiumLotInfoView
            isSmall
            onPress={props.displayPremiumLotAdvisoryModal}
            isAllowedToBidOnPremiumLot={lot.userIsPremiumLotWhitelisted}
          />
        </View>
      )}
      <QuickSaveContainer
        variant="SMALL"
        saveableType="Lot"
        itemId={lot.lotId}
        title={lot.title}
        origin="auction lot list"
        style={[styles.heart, { left: sides.size, width: side }]}
      />
      {/* As near to the row as on a phone, where it stands at the window's edge. */}
      {lot.premium && <View style={[styles.premium, { right: sides.size - 8 }]} />}
    </View>
  );
}, showsSame);

const numberOf = ({ hideLotNumbers }: SaleOfCell, { lotNr }: ListedLot) =>
  hideLotNumbers || lotNr === undefined ? '' : `${lotNr}. `;

type LotPictureProps = { side: number; imageId: string; isFaded: boolean };

const LotPicture = ({ side, imageId, isFaded }: LotPictureProps) => (
  <CachedImage
    uri={generateBrightspotImageUrl('lot', imageId, 'small')}
    resizeMode="contain"
    accessibilityLabel="Lot image"
    style={[styles.picture, { width: side, height: side }, isFaded && { opacity: 0.4 }]}
  />
);

type LotFactsProps = LotCellProps & { isRoomy: boolean };

function LotFacts({ sale, lot, isSaleCaughtUp, isRoomy, ...polled }: LotFactsProps) {
  const { lotV2LatestBid, lotV2BidState } = polled;
  const currency = sale.currency ?? '';
  const hasBid =
    lot.bidPlaced || (getNewBidState(lotV2LatestBid) !== undefined && sale.state !== 'Published');
  const isPriceHidden = shouldHideBidState(sale, lot, hasBid);
  const [status, statusColor] = getBidStatusTextAndColorJs(
    standingOn(lot, polled, sale, isSaleCaughtUp),
    sale,
    { state: lot.state, reserveMet: lotV2BidState?.reserveMet || lot.reserveMet },
  );
  const isOver = isPriceHidden && isLotClosed(lot.state);
  return (
    <>
      {(hasBid || isOver) && (
        <View style={styles.status}>
          <AppText xSmallText font="BentonSansBold" color={statusColor}>
            {hasBid ? status : ''}
          </AppText>
          {isOver && (
            <AppText xSmallText font="BentonSansBold" color={color.rustyRed}>
              {StringConstants.closed()}
            </AppText>
          )}
        </View>
      )}
      <LotCellTitle
        isRoomy={isRoomy}
        lotNumber={numberOf(sale, lot)}
        creators={getLotCreators(lot, sale.useCreatorSplit)}
        title={lot.title}
        subtitle={lot.subtitle}
      />
      <LotTags lotTags={tagsOfLot(lot)} />
      <LotEstimatesLabel estimates={lot.estimates} currency={currency} showEstimatePrefix />
      {!isPriceHidden && sale.showSalesResult && (
        <BidState
          {...polled}
          isSaleCaughtUp={isSaleCaughtUp}
          lot={lot}
          auctionType={sale.auctionType}
          auctionState={sale.state}
          auctionMetadata={sale.metadata}
          auctionCurrencyRates={sale.currencyRates}
          currency={currency}
          absenteeBiddingEnabled={sale.absenteeBiddingEnabled}
          shouldRenderClosingBidInfo
        />
      )}
    </>
  );
}

const gap = 12;
const gapBelow = 16;

/** A browser then lays out and paints a row that changes without looking at the others. */
const apart = Platform.select({ web: { contain: 'layout paint style' } as ViewStyle });

const styles = StyleSheet.create({
  // The space below belongs to the row, and folds with it.
  cell: { ...apart, paddingBottom: gapBelow },
  row: { flexDirection: 'row', gap },
  heart: { position: 'absolute' },
  picture: { backgroundColor: color.grey20 },
  texts: { flex: 1, gap: 2, justifyContent: 'center' },
  status: { flexDirection: 'row', justifyContent: 'space-between' },
  premium: {
    position: 'absolute',
    top: 10,
    bottom: gapBelow,
    width: 4,
    backgroundColor: color.lighterTan,
  },
});
