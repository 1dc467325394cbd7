import { ScrollView, StyleSheet } from 'react-native';
import { OnlineBidsSource, onlineBidsScreenArgs } from '@/analytics/enums';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToScreen } from '@/navigation/commands';
import { useComponentId } from '@/navigation/screenLifecycle';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { CardRow } from '@/ui/CardRow';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { range } from '@/utils';
import { FailedBlock } from '../EmptyDataWidget';
import { cardSize, MyBidsItem } from './MyBidsItem';
import { useMyBids } from './useMyBids';

/** The lots that the client bids on, each with how they stand. */
export function MyBidsSnippet() {
  const screenId = useComponentId();
  const { isLoading, bids, isStale, error, retry } = useMyBids();
  const visible = bids.filter(({ lotCard }) => !lotCard.isHidden);
  const title = StringConstants.myBidsTitle();
  const description = StringConstants.myBidsDescription();
  if (error) {
    const block = { title, subtitle: description, style: styles.failed };
    return <FailedBlock {...block} error={error} onRetry={retry} />;
  }
  if (!isLoading && visible.length === 0) return null;

  const viewAll = () =>
    void navigateToScreen(
      'MyBidsScreen',
      screenId,
      onlineBidsScreenArgs(OnlineBidsSource.FOR_YOU_PAGE),
    );
  return (
    <>
      <BigSnippetTitle
        title={title}
        description={description}
        onViewAllPress={isLoading ? undefined : viewAll}
        style={styles.title}
      />
      {isLoading ? (
        <MyBidsSkeleton />
      ) : (
        <CardRow
          data={visible}
          keyExtractor={({ lotCard }) => lotCard.lotId}
          renderItem={({ item }) => <MyBidsItem bid={item} isStale={isStale} />}
          style={styles.list}
          contentContainerStyle={styles.row}
        />
      )}
    </>
  );
}

const MyBidsSkeleton = () => (
  <ScrollView
    horizontal
    testID="MyBidsSkeleton"
    showsHorizontalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.row}
  >
    {range(7).map((index) => (
      <ShimmerBox key={index} style={[cardSize, { borderRadius: 10 }]} />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  failed: { marginBottom: 32 },
  title: { marginHorizontal: 16 },
  // The shadows of the cards would be cut off at the edges of the list.
  list: { flexGrow: 0, marginTop: 12 },
  row: { gap: 16, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 32 },
});
