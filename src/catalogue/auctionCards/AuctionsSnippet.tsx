import { memo, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { FlatList, StyleProp, ViewStyle } from 'react-native';
import { useClock } from '@/core/useClock';
import { auctionsScreenArgs } from '@/navigation/tabArguments';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { CardRow } from '@/ui/CardRow';
import { useIsInView } from '@/ui/layers/pageInView';
import { useIsWide } from '@/ui/useSideSpacing';
import { isAndroid } from '@/utils';
import { AuctionCardSkeleton } from './AuctionCardSkeleton';
import { isOvertaken } from './auctionDates';
import { auctionPageSources, type AuctionOfRow, type AuctionsSnippetSource } from './auctionRows';
import type { AuctionsCardProps } from './AuctionsCard';
import { SavableAuctionCard } from './SavableAuctionCard';

type AuctionsSnippetProps = {
  auctions: readonly AuctionOfRow[];
  /** Asks for them anew. */
  refresh: () => unknown;
  title: string;
  description?: string;
  /** Leads to the Auctions tab. */
  onViewAllPress?: (tabArguments: ReturnType<typeof auctionsScreenArgs>) => void;
  /** Offers that also when the row is empty. */
  forceRenderViewAll?: boolean;
  onLearnMorePress?: AuctionsCardProps['onLearnMorePress'];
  loading?: boolean;
  source: AuctionsSnippetSource;
  style?: StyleProp<ViewStyle>;
};

/** A row of auctions on the home screen. */
export const AuctionsSnippet = memo(function AuctionsSnippet(props: AuctionsSnippetProps) {
  const { auctions, onViewAllPress, source } = props;
  const isRoomy = useIsWide();
  const offersAll = props.forceRenderViewAll || auctions.length > 0;

  // Sales open and begin while the client looks.
  const minute = useClock(60_000, useIsInView());
  const isStale = auctions.some((auction) => isOvertaken(auction, minute));
  const refresh = useEffectEvent(props.refresh);
  useEffect(() => {
    if (isStale) refresh();
  }, [isStale, minute]);

  const list = useRef<FlatList<AuctionOfRow>>(null);
  const count = useRef(auctions.length);
  useEffect(() => {
    // There, a list that has become shorter shows the emptiness behind its end.
    if (isAndroid && auctions.length < count.current) {
      list.current?.scrollToOffset({ offset: 0, animated: false });
    }
    count.current = auctions.length;
  }, [auctions.length]);

  return (
    <View testID="AuctionsSnippet" style={props.style}>
      <BigSnippetTitle
        title={props.title}
        description={props.description}
        onViewAllPress={
          onViewAllPress && offersAll
            ? () => onViewAllPress(auctionsScreenArgs('AUCTION_SNIPPET'))
            : undefined
        }
        style={styles.title}
      />
      {props.loading ? (
        <AuctionsSkeleton />
      ) : (
        <CardRow
          ref={list}
          data={auctions}
          initialNumToRender={10}
          keyExtractor={({ auctionId }) => auctionId}
          contentContainerStyle={styles.row}
          renderItem={({ item }) => (
            <SavableAuctionCard
              auction={item}
              shrinkToTablet={isRoomy}
              origin={source}
              pageSource={auctionPageSources[source]}
              onLearnMorePress={props.onLearnMorePress}
            />
          )}
        />
      )}
    </View>
  );
});

export function AuctionsSkeleton() {
  const { width, height } = useWindowDimensions();
  return (
    <ScrollView
      horizontal
      testID="AuctionsSkeleton"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {Array.from({ length: width > height ? 5 : 3 }, (_, index) => (
        <AuctionCardSkeleton key={index} shrinkToTablet />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 16, marginHorizontal: 16, marginBottom: 20 },
  row: { gap: 8, paddingHorizontal: 16 },
});
