import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { formatDate } from '@/utils';

type Time = string | number;
type Period = { from?: Time; to?: Time };
type Place = { location?: string; dates: Period[] };
type ExhibitionPeriod = { location?: string; startDateDisplay?: Time; endDateDisplay?: Time };

/** The older content service tells the periods one by one, or grouped by their places already. */
export type Exhibitions = Place[] | ExhibitionPeriod[];

const isGrouped = (exhibitions: Exhibitions): exhibitions is Place[] =>
  exhibitions[0] !== undefined && 'dates' in exhibitions[0];

function groupByPlace(exhibitions: Exhibitions): Place[] {
  if (isGrouped(exhibitions)) return exhibitions;
  const places = new Map<string | undefined, Place>();
  for (const { location, startDateDisplay: from, endDateDisplay: to } of exhibitions) {
    const place = places.get(location) ?? { location, dates: [] };
    place.dates.push({ from, to });
    places.set(location, place);
  }
  return [...places.values()];
}

/** When and where the lots of an older sale can be seen. */
export const ExhibitionTimes = ({ exhibitions = [] }: { exhibitions?: Exhibitions }) => (
  <View style={{ gap: 16 }}>
    {groupByPlace(exhibitions).map(({ location, dates }) => (
      <View key={location ?? ''}>
        {location && (
          <AppText
            h4
            font="MercuryDisplayRoman"
            testID="Auction location"
            style={{ marginVertical: 8 }}
          >
            {location}
          </AppText>
        )}
        <View style={{ gap: 15 }}>
          {dates.map(({ from, to }, index) => (
            <View key={index} style={{ flexDirection: 'row' }}>
              <AppText font="BentonSansMedium" numberOfLines={1} style={{ width: 122 }}>
                {formatDate(from, 'ddd, DD MMM YY').toUpperCase()}
              </AppText>
              <AppText font="BentonSansRegular">
                {`|  ${formatDate(from, 'hh:mm A')} - ${formatDate(to, 'hh:mm A')}`}
              </AppText>
            </View>
          ))}
        </View>
        <AppText
          font="BentonSansRegular"
          size={12}
          color={color.greyish}
          testID="Auction time notice"
          style={styles.notice}
        >
          {StringConstants.exhibitionTimesNotice()}
        </AppText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({ notice: { marginVertical: 8 } });
