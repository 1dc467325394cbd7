import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { DateInput } from '@/core/dates';
import { color, face, fontFamily } from '@/ui/theme';
import { BodyRegular15, TitleLarge } from '@/ui/typography';
import {
  attachLocationToString,
  getAuctionDateString,
  isAuctionLiveNow,
  isDateValid,
} from './auctionDates';
import { LocalTimeLine } from './LocalTimeLine';

export type AuctionCardTextProps = {
  name?: string;
  statusLine?: string;
  location?: string;
  auctionType?: string;
  auctionState?: string;
  timezone?: string;
  /** A date, or a text to show as it stands. */
  date?: Date | string;
  style?: StyleProp<ViewStyle>;
};

const withLocation = (text: string, location?: string) =>
  text && location ? attachLocationToString(text, location) : text || location;

const isDate = (date: DateInput) => Boolean(date) && isDateValid(date);

export function AuctionCardText(props: AuctionCardTextProps) {
  const { name, statusLine = '', location, timezone, date, style } = props;
  const isLive = isAuctionLiveNow(props.auctionState, props.auctionType);
  return (
    <View testID="AuctionCardText" style={style}>
      {/* More or larger lines would reach the label at the top of the card. */}
      <TitleLarge numberOfLines={6} allowFontScaling={false} style={styles.name}>
        {name}
      </TitleLarge>
      <BodyRegular15 style={styles.line}>
        {isLive ? withLocation(statusLine, location) : statusLine}
      </BodyRegular15>
      {!isLive && (
        <>
          <BodyRegular15 style={styles.line}>
            {isDate(date)
              ? withLocation(getAuctionDateString(date, timezone), location)
              : String(date ?? '')}
          </BodyRegular15>
          <LocalTimeLine auctionDate={date} timezone={timezone} style={styles.line} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  name: {
    ...face(fontFamily.mercuryDisplaySemibold),
    fontSize: 30,
    lineHeight: 34,
    color: color.white,
    marginBottom: 8,
  },
  line: { color: color.white },
});
