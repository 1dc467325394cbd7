import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { canOpenAddress, openAddress } from '@/platform/links';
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

export function ContactLink({ link, linkType, disabled = false }: ContactLinkProps) {
  const open = async () => {
    const address = `${linkType === 'Email' ? 'mailto' : 'tel'}:${link}`;
    if (await canOpenAddress(address)) await openAddress(address);
  };
  return (
    <Touchable
      accessibilityLabel={linkType === 'Phone' ? `${StringConstants.phone()}: ${link}` : link}
      disabled={disabled}
      onPress={() => void open()}
      style={styles.link}
    >
      <AppText h4 font="BentonSansMedium" color={color.navyBlue}>
        {link}
      </AppText>
    </Touchable>
  );
}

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
