import { StyleSheet, View } from 'react-native';
import { openIfPossible } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from './AppText';
import { color } from './theme';
import { Touchable } from './Touchable';

/** A paragraph of a contact block. */
export const ContactText = ({ text }: { text: string }) => (
  <AppText font="BentonSansRegular" size={14} style={styles.text}>
    {text}
  </AppText>
);

type ContactLinkProps = {
  /** A telephone number or an e-mail address. */
  link: string;
  linkType: 'Email' | 'Phone';
  disabled?: boolean;
};

export const ContactLink = ({ link, linkType, disabled = false }: ContactLinkProps) => (
  <Touchable
    accessibilityLabel={linkType === 'Phone' ? `${StringConstants.phone()}: ${link}` : link}
    disabled={disabled}
    onPress={() => void openIfPossible(`${linkType === 'Email' ? 'mailto' : 'tel'}:${link}`)}
    style={styles.link}
  >
    <AppText h4 font="BentonSansMedium" color={color.navyBlue}>
      {link}
    </AppText>
  </Touchable>
);

type ContactProps = Omit<ContactLinkProps, 'disabled'> & { label: string };

/** A labelled way to reach somebody. */
export const Contact = ({ label, link, linkType }: ContactProps) => (
  <View style={styles.row}>
    <AppText h4 font="BentonSansRegular">
      {label}
    </AppText>
    <ContactLink link={link} linkType={linkType} />
  </View>
);

const styles = StyleSheet.create({
  text: { lineHeight: 20, marginVertical: 8 },
  link: { paddingHorizontal: 8 },
  row: { flexDirection: 'row', alignItems: 'flex-end', marginBottom: 16 },
});
