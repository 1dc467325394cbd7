import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import type { Auction } from '@/api/auction';
import { getLotRangeString, getSessionTitle, hasMultipleSessions } from '@/auction/sessionUtils';
import { getTimezoneAbbreviation } from '@/core/dates';
import { getLocationUrlAndTimeZone } from '@/localisation/stringConstants';
import { getWeekdayString } from '@/localisation/weekdays';
import { textsOf } from '@/localisation/translations';
import { openUrl } from '@/navigation/webPages';
import { AppText } from '@/ui/AppText';
import { CollapsibleBlock } from '@/ui/CollapsibleBlock';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { capitalizeEachWord, formatDate } from '@/utils';
import { Ellipse } from './Ellipse';
import { zoneOfPlace } from './exhibitionPlaces';

export const {
  exhibitions_string,
  exhibitionTimes_string,
  sessionTimes_string,
  sessionAndExhibitionTimes_string,
} = textsOf('AuctionExhibitionAndSessionTimes');

type Times = Pick<Auction, 'exhibitions' | 'sessions'>;

export const hasTimes = ({ exhibitions, sessions }: Times): boolean =>
  exhibitions.length > 0 || hasMultipleSessions(sessions);

type AuctionExhibitionAndSessionTimesProps = Times & {
  titleUppercase?: boolean;
  extraStyle?: StyleProp<TextStyle>;
  initiallyCollapsed?: boolean;
};

/** When the lots can be seen, and when each of them comes up. */
export function AuctionExhibitionAndSessionTimes(props: AuctionExhibitionAndSessionTimesProps) {
  const { exhibitions, titleUppercase = false, initiallyCollapsed = true } = props;
  const sessions = hasMultipleSessions(props.sessions) ? props.sessions : [];
  const hasBoth = exhibitions.length > 0 === sessions.length > 0;
  const title = hasBoth
    ? sessionAndExhibitionTimes_string()
    : exhibitions.length > 0
      ? exhibitionTimes_string()
      : sessionTimes_string();
  return (
    <CollapsibleBlock
      title={titleUppercase ? title.toUpperCase() : title}
      extraStyle={props.extraStyle}
      initiallyCollapsed={initiallyCollapsed}
    >
      {sessions.length > 0 && <Heading text={sessionTimes_string()} />}
      {sessions.map((session) => (
        <Session key={session.id} session={session} />
      ))}
      {exhibitions.length > 0 && <Heading text={exhibitions_string()} />}
      {exhibitions.map((exhibition) => (
        <Exhibition key={exhibition.location} exhibition={exhibition} />
      ))}
    </CollapsibleBlock>
  );
}

const Heading = ({ text }: { text: string }) => (
  <AppText font="BentonSansMedium" size={12} color={color.black80} style={styles.heading}>
    {text.toUpperCase()}
  </AppText>
);

const Text = ({ children }: { children: string }) => (
  <AppText font="BentonSansRegular" style={styles.text}>
    {children}
  </AppText>
);

type DateLineProps = { date?: string; time: string; zone?: string };

/** As "Mon, 04 May 26 • 10:00 - 17:00 GMT". */
const DateLine = ({ date = '', time, zone }: DateLineProps) => (
  <View style={styles.line}>
    {date !== '' && (
      <>
        <Text>{`${weekdayIn(date, zone)}, ${formatDate(date, 'DD MMM YY', zone)}`}</Text>
        <Ellipse />
      </>
    )}
    <Text>{time}</Text>
  </View>
);

/** The weekday that the place's own calendar shows. */
const weekdayIn = (date: string, zone?: string) =>
  getWeekdayString(formatDate(date, 'YYYY-MM-DD', zone));

export function Session({ session }: { session: Auction['sessions'][number] }) {
  const range = getLotRangeString(session.lotNrRange);
  const { sessionDate } = session;
  const time = `${formatDate(sessionDate, 'HH:mm')} ${getTimezoneAbbreviation(sessionDate)}`;
  return (
    <View style={styles.entry}>
      {range && (
        <AppText
          font="BentonSansMedium"
          numberOfLines={1}
          testID="Live auction indicator"
          style={styles.text}
        >
          {`${capitalizeEachWord(getSessionTitle(session))}, ${range}`}
        </AppText>
      )}
      <DateLine date={sessionDate} time={time} />
    </View>
  );
}

function Exhibition({ exhibition }: { exhibition: Auction['exhibitions'][number] }) {
  const { location, dates } = exhibition;
  const [url, label] = getLocationUrlAndTimeZone(location);
  return (
    <View style={styles.entry}>
      <Touchable accessibilityRole="link" disabled={!url} onPress={() => void openUrl(url)}>
        <AppText
          font="BentonSansMedium"
          color={url ? color.blue60 : undefined}
          style={[styles.text, url !== '' && styles.place]}
        >
          {location}
        </AppText>
      </Touchable>
      {dates.map((period, index) => (
        <ExhibitionDate key={index} {...period} label={label} zone={zoneOfPlace(location)} />
      ))}
    </View>
  );
}

type ExhibitionDateProps = { from?: string; to_?: string; label: string; zone?: string };

export function ExhibitionDate({ from, to_, label, zone }: ExhibitionDateProps) {
  const [opens, closes] = [from, to_].map((time) => formatDate(time, 'HH:mm', zone));
  return <DateLine date={from} zone={zone} time={`${opens} - ${closes} ${label}`} />;
}

const styles = StyleSheet.create({
  heading: { letterSpacing: 1, marginBottom: 8 },
  entry: { marginBottom: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  text: { lineHeight: 20 },
  place: { textDecorationLine: 'underline' },
});
