import { StyleSheet, View } from 'react-native';
import type { Auction } from '@/api/auction';
import { isOnUserClock } from '@/core/dates';
import { useTimeZone } from '@/core/useTimeZone';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { formatAuctionDate } from '@/utils';
import { Ellipse } from './Ellipse';

const texts = textsOf('AuctionHeader');

type AuctionDates = Auction['auctionDates'];

const dateOf = (
  auctionType: Auction['auctionType'],
  dates: AuctionDates,
  auctionState: Auction['state'],
) => {
  if (auctionState === 'Closed') return dates.close;
  if (auctionType === 'Live') return dates.liveBidding;
  return auctionState === 'Published' ? dates.open : dates.end;
};

/** The moment that matters to clients now, as told at the sale and where the client is. */
export const getTimestamp = (
  auctionType: Auction['auctionType'],
  dates: AuctionDates,
  auctionState: Auction['state'],
  timeZone?: string,
  userZone?: string,
) => formatAuctionDate(dateOf(auctionType, dates, auctionState), timeZone, userZone);

const Text = ({ children }: { children: string }) => (
  <AppText font="BentonSansRegular" color={color.black80} style={styles.text}>
    {children}
  </AppText>
);

const Dot = () => <Ellipse horizontalMargin={4} />;

type TimeAndLocationProps = Pick<Auction, 'state' | 'auctionType' | 'auctionDates' | 'locationV3'>;

export function TimeAndLocation(props: TimeAndLocationProps) {
  const { state, auctionType, auctionDates, locationV3 } = props;
  const { location, timezone } = locationV3?.displayLocation ?? {
    location: locationV3?.saleLocation,
    timezone: locationV3?.saleTimezone,
  };
  const time = getTimestamp(auctionType, auctionDates, state, timezone, useTimeZone());
  const title = state === 'Closed' ? texts.liveAuctionClosed_string : texts.liveAuction_string;
  return (
    <View>
      {auctionType === 'Live' && <Text>{title()}</Text>}
      <View style={styles.row}>
        {time.formattedAuctionDateLong !== '' && (
          <>
            <Text>{time.formattedAuctionDateLong}</Text>
            <Dot />
          </>
        )}
        {time.formatedAuctionTime !== '' && (
          <>
            <Text>{`${time.formatedAuctionTime} ${time.auctionTimezoneAbbr}`}</Text>
            {location && <Dot />}
          </>
        )}
        {location && <Text>{location}</Text>}
      </View>
      {!isOnUserClock(time) && (
        <View style={styles.row}>
          <Text>{`${StringConstants.yourLocalTime()} `}</Text>
          {time.formatedUserDate !== time.formatedAuctionDate && (
            <>
              <Text>{time.formatedUserDate}</Text>
              <Dot />
            </>
          )}
          <Text>{`${time.formatedUserTime} ${time.userTimezoneAbbr}`}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  text: { lineHeight: 20 },
});
