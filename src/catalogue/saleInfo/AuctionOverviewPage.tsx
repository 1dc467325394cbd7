import { ScrollView, StyleSheet, View } from 'react-native';
import type { Auction } from '@/api/auction';
import { StringConstants } from '@/localisation/stringConstants';
import { CollapsibleBlock } from '@/ui/CollapsibleBlock';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { removeHtmlTags } from '@/utils';
import { AuctionExhibitionAndSessionTimes, hasTimes } from './AuctionExhibitionAndSessionTimes';
import { AuctionHeader } from './AuctionHeader';
import { HouseText } from './HouseText';
import { NoOverview } from './NoOverview';

/** The page of a sale whose lots are still to come. */
export const AuctionOverviewPage = ({ auction }: { auction: Auction }) => (
  <ScrollView>
    <AuctionHeader auction={auction} hasLots={false} onInfoPress={() => {}} />
    <View style={[styles.body, useSideSpacing().margin]}>
      {removeHtmlTags(auction.overview) ? <Overview auction={auction} /> : <NoOverview />}
    </View>
  </ScrollView>
);

const Overview = ({ auction }: { auction: Auction }) => (
  <>
    <CollapsibleBlock title={StringConstants.overview()}>
      <HouseText html={auction.overview ?? ''} />
    </CollapsibleBlock>
    {hasTimes(auction) && (
      <AuctionExhibitionAndSessionTimes
        exhibitions={auction.exhibitions}
        sessions={auction.sessions}
      />
    )}
    {auction.conditionsOfSale && (
      <CollapsibleBlock title={StringConstants.conditionOfBusiness()} initiallyCollapsed>
        <HouseText html={auction.conditionsOfSale} />
      </CollapsibleBlock>
    )}
  </>
);

const styles = StyleSheet.create({
  body: { marginBottom: 32 },
});
