import { StyleSheet, View } from 'react-native';
import { GET_UPCOMING_FOLLOWED_AUCTIONS } from '@/api/auctionCards';
import { AuctionsSnippet } from '@/catalogue/auctionCards/AuctionsSnippet';
import { StringConstants } from '@/localisation/stringConstants';
import { useOnResume } from '@/navigation/useVisit';
import { failureOf } from '@/session/useFailure';
import { usePersonalOperation } from '@/session/personalOperation';
import { useRefresh } from '@/ui/pageRefresh';

/** The next sales with something of what the client follows. */
export function JustForYouAuctionSnippet() {
  const answer = usePersonalOperation(
    GET_UPCOMING_FOLLOWED_AUCTIONS,
    { take: 50 },
    { fetchPolicy: 'no-cache', autoRetry: true },
  );
  useRefresh(answer.reload, failureOf(answer));
  useOnResume(() => void answer.reload());

  const loading = answer.state === 'loading';
  const auctions = answer.state === 'ready' ? answer.data.me.upcomingFollowedAuctions : [];
  if (!loading && auctions.length === 0) return null;
  return (
    <View testID={`JustForYouAuctionSnippet${loading ? '_Skeleton' : ''}`} style={styles.block}>
      <AuctionsSnippet
        title={StringConstants.justForYouAuctionsTitle()}
        description={StringConstants.justForYouAuctionsDescription()}
        auctions={auctions}
        refresh={answer.reload}
        loading={loading}
        source="AUCTIONS_JUST_FOR_YOU"
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { marginBottom: 32 } });
