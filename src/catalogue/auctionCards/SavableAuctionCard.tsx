import type { AuctionScreenSource } from '@/analytics/enums';
import { ASSET_TYPE, getImageUrl, IMAGE_SIZE, IMAGE_TYPE } from '@/core/imageUrls';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { navigateToAuction } from '@/navigation/auctionNavigation';
import type { CardLayout } from './auctionCardSize';
import { getAuctionDisplayDate, getAuctionStatusLine } from './auctionDates';
import { getAuctionTimezoneAndLocation, type AuctionOfRow } from './auctionRows';
import { AuctionsCard, type AuctionsCardProps } from './AuctionsCard';

type SavableAuctionCardProps = CardLayout & {
  auction: AuctionOfRow;
  /** The list, as analytics name it for a heart that is pressed there. */
  origin: string;
  /** And for the sale's page, if it is opened from there. */
  pageSource: AuctionScreenSource;
  onLearnMorePress?: AuctionsCardProps['onLearnMorePress'];
};

/** A sale as the client API tells of it, with its heart. */
export function SavableAuctionCard(props: SavableAuctionCardProps) {
  const { auction, origin, pageSource, onLearnMorePress, ...layout } = props;
  const { auctionId, type = '', state } = auction;
  const image = (kind: typeof IMAGE_TYPE.FEATURED | typeof IMAGE_TYPE.PRIMARY) =>
    getImageUrl(ASSET_TYPE.AUCTION, auctionId, IMAGE_SIZE.EXTRA_LARGE, kind);
  return (
    <QuickSaveContainer
      itemId={auctionId}
      title={auction.title}
      saveableType="Auction"
      origin={origin}
    >
      <AuctionsCard
        {...layout}
        auctionId={auctionId}
        image={image(IMAGE_TYPE.FEATURED)}
        alternativeImage={image(IMAGE_TYPE.PRIMARY)}
        name={auction.title}
        auctionType={type}
        auctionState={state}
        statusLine={getAuctionStatusLine(type, state) ?? ''}
        date={getAuctionDisplayDate(auction)}
        startsToClose={auction.dates?.startsToClose}
        {...getAuctionTimezoneAndLocation(auction.locationV2)}
        enrollmentStatus={auction.enrollmentStatus}
        onLearnMorePress={onLearnMorePress}
        onPress={() =>
          void navigateToAuction({ auction: { auctionId, auctionType: type }, source: pageSource })
        }
      />
    </QuickSaveContainer>
  );
}
