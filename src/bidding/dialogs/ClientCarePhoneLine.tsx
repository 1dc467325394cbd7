/*
 * Draws a country code beside its client care number and, on a press, reports the contact before
 * it opens the dialler. The number shown and the number dialled come from the same lookup, so they
 * can't differ.
 */
import { StyleSheet, View } from 'react-native';
import { contactUs } from '@/analytics/screenAnalytics';
import { clientCareContactInfo } from '@/core/vocabulary/constants';
import { openUrl } from '@/navigation/webPages';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { isTablet } from '@/utils';
import { isClientCareCountry } from './clientCare';

/** Tells which page made a client call, then dials the number where calls can be made. */
export function onPhonePress(country: string, pageName: string): void {
  // Goes out before the dialler opens, so the press is reported whatever comes of the call.
  contactUs({
    sapAuctionSaleNumber: undefined,
    lotNr: undefined,
    pageName,
    contactUsMedium: 'phone',
    testRecord: false,
  });
  void openUrl(`tel:${phoneOf(country)}`);
}

/**
 * A country without a number of its own gets the American one: 'XX' dials as 'US' does, while the
 * row still reads 'XX'.
 */
const phoneOf = (country: string) =>
  clientCareContactInfo(isClientCareCountry(country) ? country : 'US');

type Props = { country: string; pageName: string };

/** The telephone number of client care in a country. */
export const ClientCarePhoneLine = ({ country, pageName }: Props) => (
  <View style={styles.row}>
    <AppText h4 font="BentonSansRegular" color={color.navy100}>
      {`${country} `}
    </AppText>
    <Touchable onPress={() => onPhonePress(country, pageName)} hitSlop={8}>
      <AppText h4 font="BentonSansMedium" color={isTablet ? color.black80 : color.navy100}>
        {phoneOf(country)}
      </AppText>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', paddingVertical: 8 },
});
