import { ScrollView, StyleSheet, View } from 'react-native';
import type { Auction } from '@/api/auction';
import { AuctionDetailViewStrings, StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { CollapsibleBlock } from '@/ui/CollapsibleBlock';
import { colorToText } from '@/ui/theme';
import { isTablet, removeHtmlTags } from '@/utils';
import { AuctionExhibitionAndSessionTimes, hasTimes } from './AuctionExhibitionAndSessionTimes';
import { AuctionHeader } from './AuctionHeader';
import { HouseText } from './HouseText';

/** The page of a sale whose lots are still to come. */
export const AuctionOverviewPage = ({ auction }: { auction: Auction }) => (
  <ScrollView>
    <AuctionHeader auction={auction} hasLots={false} onInfoPress={() => {}} />
    <View style={styles.body}>
      {removeHtmlTags(auction.overview) ? <Overview auction={auction} /> : <NothingYet />}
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

const NothingYet = () => (
  <View style={styles.nothing}>
    <AppText font="MercuryDisplayRoman" size={20} style={styles.centred}>
      {AuctionDetailViewStrings.ourSpecialistsAreHardAtWork()}
    </AppText>
    <AppText font="BentonSansRegular" style={[styles.centred, { lineHeight: 20 }]}>
      {AuctionDetailViewStrings.getNotified()}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  body: { marginHorizontal: isTablet ? 110 : 16, marginBottom: 32 },
  nothing: {
    gap: 12,
    padding: 24,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colorToText('PinkishGrayTwo'),
    borderRadius: 8,
  },
  centred: { textAlign: 'center' },
});
