/*
 * Shows the closing date of a lot with the time left beside it. From a full day upwards the time
 * is told in days and hours, below that as a running timer that ends in a closing text. The date
 * and its zone abbreviation use the same time zone. The outer component chooses between the two
 * forms, and each of them reads the clock for itself.
 */
import { StyleSheet, View } from 'react-native';
import { getTimezoneAbbreviation } from '@/core/dates';
import { useClock } from '@/core/useClock';
import { useTimeZone } from '@/core/useTimeZone';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { formatDate, formatDuration } from '@/utils';

const texts = textsOf('LotClosingInfo');

export const { lotCloses_string, closing_string, extended_string } = texts;
/**
 * The wrappers let callers pass a bare number where the translation wants a named value.
 */
export const dayToClosing_string = (days: number) => texts.dayToClosing_string({ days });
export const daysToClosing_string = (days: number) => texts.daysToClosing_string({ days });
export const hourToClosing_string = (hours: number) => texts.hourToClosing_string({ hours });
export const hoursToClosing_string = (hours: number) => texts.hoursToClosing_string({ hours });

/**
 * In milliseconds, like the differences between times below.
 */
const hour = 3_600_000;
const day = 24 * hour;

type LotClosingInfoProps = {
  date?: string;
  isExtended: boolean;
  /** The house couldn't tell the date yet. */
  isLoading: boolean;
};

/** When a timed lot closes, and how long that is. */
export function LotClosingInfo({ date, isExtended, isLoading }: LotClosingInfoProps) {
  const now = useClock(60_000);
  const zone = useTimeZone();
  // Comes before the test for a missing date, since a date still unknown would otherwise show
  // nothing instead of the loading text.
  if (isLoading) {
    return (
      <View style={styles.row}>
        <AppText font="BentonSansRegular">{lotCloses_string()}</AppText>
        <AppText font="BentonSansRegular">{StringConstants.loading()}</AppText>
      </View>
    );
  }
  if (!date) return null;
  const closes = new Date(date).getTime();
  return (
    <View style={styles.row}>
      <AppText font="BentonSansRegular">{lotCloses_string()}</AppText>
      <View style={styles.times}>
        {closes - now >= day ? (
          <CountDownDays closes={closes} />
        ) : (
          <CountDownTimer closes={closes} isExtended={isExtended} />
        )}
        <AppText font="BentonSansRegular">
          {`${formatDate(date, 'MMMM D, hh:mm A', zone)} (${getTimezoneAbbreviation(date, zone)})`}
        </AppText>
      </View>
    </View>
  );
}

/** As "2 days, 5 hours". */
export function CountDownDays({ closes }: { closes: number }) {
  const timeLeft = closes - useClock(60_000);
  const days = Math.floor(timeLeft / day);
  // The remainder after full days. With 53.5 hours left, days is 2 and hours is 53 % 24 = 5.
  const hours = Math.floor(timeLeft / hour) % 24;
  const daysText = days === 1 ? dayToClosing_string(days) : daysToClosing_string(days);
  const hoursText = hours === 1 ? hourToClosing_string(hours) : hoursToClosing_string(hours);
  // The parts are joined without a separator, so the comma and the space have to come from the
  // translated texts. Zero hours are left out.
  return (
    <AppText font="BentonSansRegular">{hours === 0 ? daysText : daysText + hoursText}</AppText>
  );
}

/**
 * The timer for the last day, with a mark in front when late bids have extended the lot.
 */
export function CountDownTimer({ closes, isExtended }: { closes: number; isExtended: boolean }) {
  const timeLeft = closes - useClock();
  // Also covers a time already past, so formatDuration never gets a negative value.
  if (timeLeft <= 1000) return <AppText font="BentonSansRegular">{closing_string()}</AppText>;
  // Red from exactly one hour downwards.
  return (
    <AppText font="MuliRegular" color={timeLeft <= hour ? color.red60 : color.black90}>
      {isExtended ? `${extended_string()} ` : ''}
      {formatDuration(timeLeft)}
    </AppText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  times: { alignItems: 'flex-end' },
});
