import { StyleSheet, View } from 'react-native';
import { GET_UPCOMING_FOLLOWED_AUCTIONS } from '@/api/auctionCards';
import { AuctionsSnippet } from '@/catalogue/auctionCards/AuctionsSnippet';
import { success } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import { useProposals } from './useProposals';

async function askForAuctions() {
  const answer = await runOperation(
    GET_UPCOMING_FOLLOWED_AUCTIONS,
    { take: 50 },
    { context: clientApiContext, fetchPolicy: 'no-cache' },
  );
  return answer.ok ? success(answer.value.me.upcomingFollowedAuctions) : answer;
}

/** The next sales with something of what the client follows. */
export function JustForYouAuctionSnippet() {
  const {
    items: auctions,
    loading,
    refresh,
  } = useProposals(askForAuctions, ({ auctionId }) => auctionId);
  if (!loading && auctions.length === 0) return null;
  return (
    <View testID={`JustForYouAuctionSnippet${loading ? '_Skeleton' : ''}`} style={styles.block}>
      <AuctionsSnippet
        title={StringConstants.justForYouAuctionsTitle()}
        description={StringConstants.justForYouAuctionsDescription()}
        auctions={auctions}
        refresh={refresh}
        loading={loading}
        source="AUCTIONS_JUST_FOR_YOU"
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { marginBottom: 32 } });
