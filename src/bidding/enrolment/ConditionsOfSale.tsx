/*
 * Loads and shows the conditions of one auction, with a title and a share button in the top bar.
 * The query's answer decides what appears: an activity indicator while loading, an overlay with a
 * retry after a failure, and otherwise the auction's own text or the general web page. Failures
 * are also reported, apart from what the client sees.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConditionsOfSaleQuery } from '@/api/enrolment';
import { captureException, createTags, codeLocation } from '@/core/errors/errorReporting';
import { AccountMenu } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { updateTitle } from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useTopBarButtons } from '@/navigation/screenLifecycle';
import { buttonType } from '@/navigation/topBar';
import { useShareAuction } from '@/navigation/topBars/shareSale';
import { useOperation } from '@/session/graphqlClient';
import { useFailure } from '@/session/useFailure';
import { QuorlensActivityIndicator } from '@/ui/loading/QuorlensActivityIndicator';
import { RetryOverlay } from '@/ui/loading/RetryOverlay';
import { color } from '@/ui/theme';
import { HtmlWebView } from '@/ui/webPages/HtmlWebView';
import { WebPage } from '@/ui/webPages/WebPage';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    ConditionsOfSale: { auctionId: string; modalTitle?: string };
  }
}

/** The conditions under which one sale is held. */
export function ConditionsOfSale({
  componentId,
  auctionId,
  modalTitle = '',
}: ScreenProps<'ConditionsOfSale'>) {
  const answer = useOperation(ConditionsOfSaleQuery, { auctionId }, { autoRetry: true });

  // Runs again when modalTitle changes, so the bar follows the property; without one the title is
  // an empty string.
  useEffect(() => updateTitle('Light', modalTitle, componentId), [modalTitle, componentId]);
  const share = useShareAuction(auctionId);
  // Buttons other than Share are ignored here.
  useTopBarButtons((buttonId) => {
    if (buttonId === buttonType.Share) void share();
  });

  // Reported at level "info" and with low priority, together with the auctionId, so that a failed
  // query can be traced to its sale.
  useFailure(answer, (error) =>
    captureException(
      error,
      'Conditions of sale query failed',
      'info',
      createTags(undefined, 'bidding', 'low'),
      {
        State: { auctionId },
        ...codeLocation('ConditionsOfSale-Calvoro', 'ConditionsOfSaleQuery'),
      },
    ),
  );

  // The hooks above must run on each render, so the early returns start only here. Loading and
  // failure have to be ruled out first, since answer.data is read without a check below.
  if (answer.state === 'loading') return <QuorlensActivityIndicator color={color.grey60} />;
  if (answer.state === 'failed') {
    return (
      <RetryOverlay
        message={StringConstants.somethingWentWrong()}
        onRetry={() => void answer.reload()}
      />
    );
  }
  // Null and an empty string are treated alike: both lead to the general page.
  const { conditionsOfSale } = answer.data.auction;
  // A sale without conditions of its own is held under the house's general ones.
  if (!conditionsOfSale) {
    return <WebPage source={{ uri: AccountMenu.termsAndConditionsURL }} />;
  }
  // The conditions come as an HTML fragment, which is wrapped in a div with a class before the web
  // view receives it.
  return (
    <View style={styles.text}>
      <HtmlWebView
        stringHTML={`<div class="conditionsOfSale">${conditionsOfSale}</div>`}
        scrollEnabled
      />
    </View>
  );
}

const styles = StyleSheet.create({ text: { flex: 1, padding: 16, backgroundColor: color.white } });
