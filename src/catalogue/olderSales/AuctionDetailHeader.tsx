import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { getSaleTotal } from '@/auction/auctionLabels';
import { getTimezoneAbbreviation, type DateInput } from '@/core/dates';
import { AUCTION_STATES, AUCTION_STATUS_CLOSED } from '@/core/vocabulary/appConstants';
import { StringConstants } from '@/localisation/stringConstants';
import type { LegacySale } from '@/session/globalStore/legacyContent';
import { AppText } from '@/ui/AppText';
import { SwipeableModal } from '@/ui/layers/SwipeableModal';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { formatDate } from '@/utils';
import { AuctionSaleTotal, saleTotalStyles } from '../saleInfo/AuctionSaleTotal';

type AuctionDetailHeaderProps = {
  auction: LegacySale;
  hasLots: boolean;
  onInfoPress?: () => void;
};

/** The head of an older sale's page. */
export function AuctionDetailHeader({ auction, hasLots, onInfoPress }: AuctionDetailHeaderProps) {
  const { sessions, location, smallImage, currency = '' } = auction;
  const isClosed =
    auction.eventStatusPath === AUCTION_STATUS_CLOSED || auction.state === AUCTION_STATES.CLOSED;
  const saleTotal = getSaleTotal(auction.saleTotal, auction.aggregated, currency);
  return (
    <View>
      <View style={saleTotalStyles.picture}>
        <QuorlensImage
          imageUrl={smallImage}
          thumbnailUrl={smallImage}
          resizeMode="cover"
          accessibilityLabel="Auction image"
        />
        {isClosed && auction.showSalesResult && saleTotal !== undefined && (
          <View style={saleTotalStyles.band}>
            <AuctionSaleTotal saleTotal={saleTotal} />
          </View>
        )}
      </View>
      <View style={useSideSpacing().margin}>
        <View style={styles.title}>
          <SaleNumberAuctionTitle title={auction.title} style={styles.titleText} />
          <AuctionDateLine
            auctionStartDateDisplay={auction.startDateDisplay}
            {...(sessions && location && { auctionSessions: sessions, location: location.name })}
          />
        </View>
        {hasLots && (
          <Touchable accessibilityRole="link" onPress={onInfoPress} style={styles.terms}>
            <AppText smallText font="BentonSansMedium" color={color.navy100}>
              {StringConstants.termsInformation()}
            </AppText>
          </Touchable>
        )}
      </View>
    </View>
  );
}

type SaleNumberAuctionTitleProps = { title?: string; style?: StyleProp<TextStyle> };

export const SaleNumberAuctionTitle = ({ title = '', style }: SaleNumberAuctionTitleProps) => (
  <AppText h3 font="MercuryDisplayRoman" numberOfLines={3} testID="Auction title" style={style}>
    {title}
  </AppText>
);

type Sessions = NonNullable<LegacySale['sessions']>;
type AuctionDateLineProps = {
  auctionStartDateDisplay?: DateInput;
  auctionSessions?: Sessions;
  location?: string;
};

/** As "04 MAY 2026 | LONDON | 10:00 AM GMT"; a sale in sessions leads to their times instead. */
export function AuctionDateLine(props: AuctionDateLineProps) {
  const { auctionStartDateDisplay: start, auctionSessions = [], location = '' } = props;
  return (
    <View style={styles.line}>
      <AppText smallText style={styles.lineText}>
        {formatDate(start, 'DD MMM YYYY').toUpperCase()}
      </AppText>
      <AppText smallText testID="Auction location" style={styles.lineText}>
        {location ? ` | ${location.toUpperCase()} | ` : ' | '}
      </AppText>
      {auctionSessions.length > 0 ? (
        <AuctionSessionsModal auctionSessions={auctionSessions} />
      ) : (
        <AppText smallText font="BentonSansRegular" style={styles.lineText}>
          {`${formatDate(start, 'h:mm A')} ${getTimezoneAbbreviation(start)}`}
        </AppText>
      )}
    </View>
  );
}

/** Goes to the next line as a whole where a phone is narrow. */
const unbroken = (text: string) => text.replaceAll(' ', '\u2060\u00a0');

/** A link to the times of a sale's sessions. */
export function AuctionSessionsModal({ auctionSessions = [] }: { auctionSessions?: Sessions }) {
  const [isVisible, setVisible] = useState(false);
  return (
    <>
      <Touchable onPress={() => setVisible(true)}>
        <AppText smallText font="BentonSansMedium" color={color.navyBlue}>
          {StringConstants.multipleSessions().toUpperCase()}
        </AppText>
      </Touchable>
      <SwipeableModal
        visible={isVisible}
        onRequestClose={() => setVisible(false)}
        title={StringConstants.sessionTimes()}
      >
        <View
          accessibilityLabel="Multiple sessions"
          style={{ marginTop: 10, marginBottom: 24, gap: 8 }}
        >
          {auctionSessions.map(({ sessionNumber, startDateDisplay, startLot, endLot }) => (
            <AppText key={sessionNumber} font="BentonSansRegular">
              {`SESSION ${sessionNumber}: ${formatDate(startDateDisplay, 'DD MMM YYYY | hh:mm A').toUpperCase()} | ${unbroken(`LOTS ${startLot} - ${endLot}`)}`}
            </AppText>
          ))}
        </View>
      </SwipeableModal>
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 8, marginRight: 16 },
  titleText: {
    fontSize: 20,
    lineHeight: 24,
    letterSpacing: 0.5,
    color: color.black90,
    marginBottom: 8,
  },
  terms: { alignSelf: 'flex-start', marginTop: 16, marginBottom: 24 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', zIndex: 1 },
  lineText: { fontWeight: '300', letterSpacing: 1, lineHeight: 16 },
});
