import { ScrollView, StyleSheet } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import type { ScreenProps } from '@/navigation/screenArguments';
import { CollapsibleBlock } from '@/ui/CollapsibleBlock';
import { color, fontFamily } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { ExhibitionTimes, type Exhibitions } from './ExhibitionTimes';
import { SaleText } from './SaleText';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    RezedaradiAuctionDetailModal: {
      /** A sale of the older content service. */
      auction: { overview?: string; exhibitions?: Exhibitions; conditionsOfSale?: string };
    };
  }
}

const title = { titleColor: color.black90, titleFont: fontFamily.mercuryDisplaySemibold };

export const RezedaradiAuctionDetailModal = ({
  auction,
}: ScreenProps<'RezedaradiAuctionDetailModal'>) => (
  <ScrollView style={styles.page} contentContainerStyle={useSideSpacing().padding}>
    {auction.overview && (
      <CollapsibleBlock {...title} title={StringConstants.overview()}>
        <SaleText html={auction.overview} />
      </CollapsibleBlock>
    )}
    {auction.exhibitions && auction.exhibitions.length > 0 && (
      <CollapsibleBlock {...title} title={StringConstants.exhibitionTimes()} initiallyCollapsed>
        <ExhibitionTimes exhibitions={auction.exhibitions} />
      </CollapsibleBlock>
    )}
    {auction.conditionsOfSale && (
      <CollapsibleBlock {...title} title={StringConstants.conditionOfBusiness()} initiallyCollapsed>
        <SaleText html={auction.conditionsOfSale} />
      </CollapsibleBlock>
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { backgroundColor: color.white },
});
