import type { StyleProp, TextStyle } from 'react-native';
import { isOnUserClock, localAuctionDate, type DateInput } from '@/core/dates';
import { useTimeZone } from '@/core/useTimeZone';
import { StringConstants } from '@/localisation/stringConstants';
import { BodyRegular15 } from '@/ui/typography';

type LocalTimeLineProps = {
  auctionDate?: DateInput;
  timezone?: string;
  style?: StyleProp<TextStyle>;
};

/** The date of a sale on the client's own clock, where that shows another time. */
export function LocalTimeLine({ auctionDate, timezone, style }: LocalTimeLineProps) {
  const date = localAuctionDate(auctionDate, timezone, useTimeZone());
  if (isOnUserClock(date)) return null;
  const day =
    date.formatedUserDate === date.formatedAuctionDate ? [] : [date.formatedUserDate, '•'];
  return (
    <BodyRegular15 style={style}>
      {[StringConstants.yourLocalTime(), ...day, date.formatedUserTime, date.userTimezoneAbbr].join(
        ' ',
      )}
    </BodyRegular15>
  );
}
