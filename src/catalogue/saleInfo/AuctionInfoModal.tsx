import { ScrollView, StyleSheet } from 'react-native';
import type { Auction } from '@/api/auction';
import { StringConstants } from '@/localisation/stringConstants';
import type { ScreenProps } from '@/navigation/screenArguments';
import { CollapsibleBlock } from '@/ui/CollapsibleBlock';
import { color } from '@/ui/theme';
import { getStatusBarHeight, isAndroid } from '@/utils';
import { AuctionExhibitionAndSessionTimes, hasTimes } from './AuctionExhibitionAndSessionTimes';
import { HouseText } from './HouseText';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionInfoModal: {
      auction: Pick<Auction, 'overview' | 'exhibitions' | 'sessions' | 'conditionsOfSale'>;
      exhibitionTimesCollapsed?: boolean;
      conditionsCollapsed?: boolean;
    };
  }
}

/** What a sale is about, when it can be seen, and on which terms it sells. */
export function AuctionInfoModal(props: ScreenProps<'AuctionInfoModal'>) {
  const { auction, exhibitionTimesCollapsed = true, conditionsCollapsed = true } = props;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <CollapsibleTextWebView
        title={StringConstants.overview()}
        item={auction.overview}
        initiallyCollapsed
      />
      {hasTimes(auction) && (
        <AuctionExhibitionAndSessionTimes
          exhibitions={auction.exhibitions}
          sessions={auction.sessions}
          titleUppercase
          extraStyle={styles.title}
          initiallyCollapsed={exhibitionTimesCollapsed}
        />
      )}
      <CollapsibleTextWebView
        title={StringConstants.conditionOfBusiness()}
        item={auction.conditionsOfSale}
        initiallyCollapsed={conditionsCollapsed}
      />
    </ScrollView>
  );
}

type CollapsibleTextWebViewProps = { title: string; item?: string; initiallyCollapsed: boolean };

export const CollapsibleTextWebView = (props: CollapsibleTextWebViewProps) =>
  props.item ? (
    <CollapsibleBlock
      title={props.title.toUpperCase()}
      extraStyle={styles.title}
      initiallyCollapsed={props.initiallyCollapsed}
    >
      <HouseText html={props.item} />
    </CollapsibleBlock>
  ) : null;

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: isAndroid ? getStatusBarHeight() : 0 },
  title: { color: color.black90, fontSize: 14, fontWeight: '500', lineHeight: 18 },
});
