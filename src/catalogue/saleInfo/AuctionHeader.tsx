import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';
import type { Auction } from '@/api/auction';
import { hasMultipleSessions } from '@/auction/sessionUtils';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { navigateToOverview } from '@/navigation/webPages';
import { onWebViewInteraction } from '@/navigation/webViewStore';
import { useIsLoggedIn, useTokenInfo } from '@/session/auth';
import { AppText } from '@/ui/AppText';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useSideSpacing } from '@/ui/useSideSpacing';
import {
  formatAmount,
  generateBrightspotEnrichedAuctionContentUrl,
  generateBrightspotImageUrl,
} from '@/utils';
import { AuctionSaleTotal, saleTotalStyles } from './AuctionSaleTotal';
import { AuctionTimer } from './AuctionTimer';
import { Ellipse } from './Ellipse';
import { TimeAndLocation } from './TimeAndLocation';

const texts = textsOf('AuctionHeader');

type AuctionHeaderProps = {
  auction: Auction;
  /** Whether there are lots, and so terms on which they are sold. */
  hasLots: boolean;
  onInfoPress: () => void;
  onTitleLayout?: (event: LayoutChangeEvent) => void;
};

/** The head of a sale's page. */
export function AuctionHeader({
  auction,
  hasLots,
  onInfoPress,
  onTitleLayout,
}: AuctionHeaderProps) {
  const sides = useSideSpacing();
  const isLoggedIn = useIsLoggedIn();
  return (
    <View onLayout={onTitleLayout}>
      <AuctionHeaderImage
        auctionId={auction.auctionId}
        auctionState={auction.state}
        aggregated={auction.aggregated}
        currency={auction.currency}
        showSalesResult={auction.showSalesResult && (isLoggedIn || auction.state !== 'Closed')}
      />
      <View style={sides.margin}>
        <AuctionCountdown {...auction} />
        <AuctionTitle title={auction.name} />
        <TimeAndLocation {...auction} />
        <LotsClosingDisclaimer {...auction} />
        <View style={styles.links}>
          {auction.enrichedCatalogueContentEnabled && <OverviewButton auction={auction} />}
          {hasLots && <TermsAndInformation onInfoPress={onInfoPress} />}
        </View>
      </View>
    </View>
  );
}

type AuctionHeaderImageProps = Pick<
  Auction,
  'auctionId' | 'aggregated' | 'currency' | 'showSalesResult'
> & { auctionState: Auction['state'] };

export const AuctionHeaderImage = (props: AuctionHeaderImageProps) => (
  <View style={saleTotalStyles.picture}>
    <QuorlensImage
      imageUrl={generateBrightspotImageUrl('auction', props.auctionId, 'large', 'primary')}
      resizeMode="cover"
      accessibilityLabel="Auction image"
    />
    {props.auctionState === 'Closed' && props.showSalesResult && (
      <View style={saleTotalStyles.band}>
        <AuctionSaleTotal
          saleTotal={`${formatAmount(props.aggregated.totalPrice)} ${props.currency ?? ''}`}
        />
      </View>
    )}
  </View>
);

type AuctionCountdownProps = Pick<
  Auction,
  'auctionDates' | 'state' | 'auctionType' | 'currentSession' | 'nextSession' | 'sessions'
>;

/** The auction's timer, and the session that is running. */
export function AuctionCountdown(props: AuctionCountdownProps) {
  const { currentSession, sessions } = props;
  const range = currentSession?.lotNrRange;
  const lots =
    range?.__typename === 'LotsInSession' ? `, Lots ${range.fromLotNr} - ${range.toLotNr}` : '';
  return (
    <View style={styles.countdown}>
      <AuctionTimer
        auctionType={props.auctionType}
        auctionState={props.state}
        auctionDates={props.auctionDates}
        currentSession={currentSession}
        nextSession={props.nextSession}
      />
      {currentSession && hasMultipleSessions(sessions) && (
        <>
          <Ellipse />
          <AppText font="BentonSansMedium" color={color.black80}>
            {`${texts.session_string()} ${currentSession.id + 1}${lots}`}
          </AppText>
        </>
      )}
    </View>
  );
}

export const AuctionTitle = ({ title = '' }: { title?: string }) => (
  <AppText
    role="heading"
    font="MercuryDisplayRoman"
    size={20}
    color={color.black}
    numberOfLines={3}
    accessibilityLabel={title}
    style={styles.title}
  >
    {title}
  </AppText>
);

type LotsClosingDisclaimerProps = Pick<Auction, 'auctionType' | 'state' | 'timedClosingInterval'>;

export function LotsClosingDisclaimer(props: LotsClosingDisclaimerProps) {
  const isOpen = props.state === 'Opened' || props.state === 'Closing';
  if (props.auctionType !== 'Timed' || !isOpen) return null;
  const note =
    props.timedClosingInterval === 'ThirtySeconds'
      ? texts.lotsCloseIndependentlySeconds_string
      : texts.lotsCloseIndependentlyMinute_string;
  return (
    <AppText font="BentonSansRegular" size={10} style={styles.disclaimer}>
      {note({ break: '\n' }).toUpperCase()}
    </AppText>
  );
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable accessibilityRole="link" onPress={onPress} hitSlop={8}>
    <AppText font="BentonSansMedium" color={color.black} style={styles.link}>
      {text}
    </AppText>
  </Touchable>
);

export const TermsAndInformation = ({ onInfoPress }: { onInfoPress: () => void }) => (
  <Link text={StringConstants.termsInformation()} onPress={onInfoPress} />
);

/** Opens the sale's catalogue page, which knows the client. */
export function OverviewButton({ auction }: { auction: Auction }) {
  const tokenInfo = useTokenInfo();
  const url = generateBrightspotEnrichedAuctionContentUrl(auction.auctionId);
  return (
    <Link
      text={StringConstants.overview()}
      onPress={() => navigateToOverview(url, onWebViewInteraction, true, tokenInfo, auction)}
    />
  );
}

const styles = StyleSheet.create({
  countdown: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginBottom: 8 },
  title: { lineHeight: 24, letterSpacing: 0.5, marginBottom: 4 },
  disclaimer: { lineHeight: 13, letterSpacing: 1, marginTop: 8 },
  links: { flexDirection: 'row', gap: 32, marginTop: 16, marginBottom: 24 },
  link: { fontWeight: '500', lineHeight: 19.6 },
});
