import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AuctionScreenSource } from '@/analytics/enums';
import { followOrigin } from '@/analytics/labels';
import type { SavedAuction } from '@/api/savedAuctions';
import { AuctionCardSkeleton } from '@/catalogue/auctionCards/AuctionCardSkeleton';
import { getNumColumns } from '@/catalogue/auctionCards/auctionDates';
import type { AuctionsCardProps } from '@/catalogue/auctionCards/AuctionsCard';
import { SavableAuctionCard } from '@/catalogue/auctionCards/SavableAuctionCard';
import { StringConstants } from '@/localisation/stringConstants';
import { AuctionsIcon } from '@/ui/icons';
import { inRows, range } from '@/utils';
import { countOf } from './collectionsState';
import { EmptyTab, SavedThingsList, type SavedListProps } from './SavedThingsList';

function taglineOf({ filter, pages }: SavedListProps['list']): string | undefined {
  const count = countOf(pages, filter);
  if (!count) return undefined;
  if (count === 1) return `1 ${StringConstants.savedOrRegisteredAuction()}`;
  const order =
    filter === 'all'
      ? StringConstants.savedAndRegisteredAuctionsSortedByDateSaved()
      : StringConstants.savedAndRegisteredAuctionsSortedByClosingDate();
  return `${count} ${order}`;
}

type RegisteredAndSavedAuctionsProps = SavedListProps & {
  handleCTAPressed: () => void;
  onLearnMorePress: AuctionsCardProps['onLearnMorePress'];
};

/** The sales that the client saved or registered for. */
export function RegisteredAndSavedAuctions(props: RegisteredAndSavedAuctionsProps) {
  const { handleCTAPressed, onLearnMorePress, ...listProps } = props;
  const columns = getNumColumns(useWindowDimensions());
  const auctions = props.list.pages.items as readonly SavedAuction[];
  return (
    <SavedThingsList
      key={columns}
      {...listProps}
      testID="RegisteredAndSavedAuctions"
      rows={inRows(auctions, columns)}
      keyOf={([first]) => first!.auctionId}
      renderRow={(row) => (
        <View style={styles.row}>
          {row.map((auction) => (
            <SavableAuctionCard
              key={auction.auctionId}
              auction={auction}
              columns={columns}
              origin={followOrigin.Collection}
              pageSource={AuctionScreenSource.SAVED}
              onLearnMorePress={onLearnMorePress}
            />
          ))}
        </View>
      )}
      tagline={taglineOf(props.list)}
      placeholders={
        <View style={styles.skeletons}>
          {range(2 * columns).map((index) => (
            <AuctionCardSkeleton key={index} columns={columns} />
          ))}
        </View>
      }
      empty={
        <EmptyTab
          image={<AuctionsIcon />}
          description={StringConstants.collectionsAuctionsEmptyDescription()}
          buttonProps={{
            buttonText: StringConstants.collectionsAuctionsEmptyCTA(),
            onPress: handleCTAPressed,
          }}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, marginBottom: 24 },
  skeletons: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
});
