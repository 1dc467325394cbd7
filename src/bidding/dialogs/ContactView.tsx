import { Image, StyleSheet, View } from 'react-native';
import { clientCareContactInfo, enquiriesEmail } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { openUrl } from '@/navigation/webPages';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14 } from '@/ui/typography';
import { clientCareCountries, isClientCareCountry } from './clientCare';

type Props = {
  /** Its client care is called; without one, an e-mail is written. */
  country?: string;
  /** The house's general address unless given. */
  email?: string;
  emailSubject?: string;
};

/** The label, the shown value and the address that a press opens; none for an unknown country. */
export function contactOf({ country, email, emailSubject }: Props) {
  if (country !== undefined) {
    if (!isClientCareCountry(country)) return undefined;
    const phone = clientCareContactInfo(country);
    return { label: clientCareCountries[country](), detail: phone, address: `tel:${phone}` };
  }
  if (email === undefined) {
    const address = `mailto:${enquiriesEmail}`;
    return { label: StringConstants.email(), detail: enquiriesEmail, address };
  }
  const subject = emailSubject === undefined ? '' : `?subject=${encodeURIComponent(emailSubject)}`;
  return { label: '', detail: email, address: `mailto:${email}${subject}` };
}

/** One way to reach the house: an icon, a name and the number or address to press. */
export function ContactView(props: Props) {
  const contact = contactOf(props);
  if (!contact) return null;
  return (
    <View style={styles.row}>
      <Image
        source={props.country === undefined ? ImageTable.iconEmail : ImageTable.mobilePhone}
        resizeMode="contain"
        style={styles.icon}
      />
      {contact.label ? <BodyRegular14 numberOfLines={1}>{contact.label}</BodyRegular14> : null}
      <Touchable onPress={() => void openUrl(contact.address)} hitSlop={8} style={styles.detail}>
        <BodyRegular14 numberOfLines={1} style={styles.link}>
          {contact.detail}
        </BodyRegular14>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  icon: { width: 18, height: 18, tintColor: color.navy100 },
  detail: { flexShrink: 1 },
  link: { color: color.blue60, textDecorationLine: 'underline' },
});
