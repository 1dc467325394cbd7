import { StyleSheet, View } from 'react-native';
import { FYPSource, ProductViewedSource } from '@/analytics/enums';
import { GetRecommendedItemsDocument, type RecommendedItem } from '@/api/recommendedItems';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { ASSET_TYPE, getImageUrl, IMAGE_SIZE, IMAGE_TYPE } from '@/core/imageUrls';
import { success } from '@/core/result';
import { AuctionState, WithdrawnState } from '@/core/vocabulary/apiEnums';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToLot } from '@/lots/lotNavigation';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import { reportOnce } from '@/session/reportOnce';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { CardRow } from '@/ui/CardRow';
import { useHomeFact } from '../homeEvent';
import { PictureCard } from '../PictureCard';
import { useProposals } from './useProposals';

type RecommendedLot = Extract<RecommendedItem, { __typename: 'LotCard' }>;

/** A lot that can still be had. */
export const isLotItemValid = (item: RecommendedItem): item is RecommendedLot =>
  item.__typename === 'LotCard' &&
  item.auction.state !== AuctionState.Closed &&
  !item.isHidden &&
  item.withdrawnState?.state !== WithdrawnState.Withdrawn;

const asked = reportOnce((error) =>
  logException({
    error,
    errorMessage: 'Failed to fetch Recommended Items',
    metadata: { level: Severity.Info, tags: { section: Section.FYP } },
  }),
);

async function askForLots() {
  const answer = await asked(
    runOperation(
      GetRecommendedItemsDocument,
      {},
      { context: clientApiContext, fetchPolicy: 'no-cache' },
    ),
  );
  return answer.ok ? success(answer.value.me.recommendedItems.filter(isLotItemValid)) : answer;
}

/** Lots that the client may like, going by what they did before. */
export function RecommendedItemsSnippet() {
  const { items: lots } = useProposals(askForLots, ({ id }) => id);
  useHomeFact('hasRecommendations', lots.length > 0);
  if (lots.length === 0) return null;
  return (
    <View testID="RecommendedItemsSnippet">
      <BigSnippetTitle
        title={StringConstants.recommendedItemsTitle()}
        description={StringConstants.recommendedItemsDescription()}
        style={styles.title}
      />
      <CardRow
        data={lots}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <RecommendedItemCard lot={item} />}
        contentContainerStyle={styles.row}
      />
    </View>
  );
}

function RecommendedItemCard({ lot }: { lot: RecommendedLot }) {
  const { lotId, title, auction, creators = [] } = lot;
  const makers = creators.map(({ displayName }) => displayName).join(', ');
  const open = () => {
    const { auctionId, type: auctionType } = auction;
    const source = ProductViewedSource.RECOMMENDED_LOTS;
    if (title && auctionType) void navigateToLot({ lotId, auctionId, auctionType, source });
  };
  return (
    <QuickSaveContainer
      itemId={lotId}
      title={title}
      saveableType="Lot"
      origin={FYPSource.YOU_MAY_LIKE}
      variant="MEDIUM"
    >
      <PictureCard
        testID="RecommendedItem"
        image={getImageUrl(ASSET_TYPE.LOT, lotId, IMAGE_SIZE.MEDIUM, IMAGE_TYPE.PRIMARY)}
        title={makers || title}
        subtitle={makers ? title : undefined}
        onPress={open}
      />
    </QuickSaveContainer>
  );
}

const styles = StyleSheet.create({
  title: { margin: 16 },
  row: { gap: 16, paddingHorizontal: 16, paddingBottom: 32 },
});
