import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { isTablet } from '@/core/devices';
import { EMAIL_STRINGS, UK_PHONE_NUMBER, US_PHONE_NUMBER } from '@/core/vocabulary/appConstants';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { openUrl } from '@/navigation/webPages';
import { logout } from '@/session/authService';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

const { phoneNumber } = textsOf('AccountMenu');
const { DEDUPE_EMAIL, DEDUPE_SUBJECT } = EMAIL_STRINGS;

/** Tells a client who has two logins to use the other one, and signs this one out. */
export function DedupeNotice() {
  useEffect(() => {
    logout().catch(() => undefined);
  }, []);
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <AppText role="heading" size={32} font="MercuryDisplayRoman" color={color.white}>
        {StringConstants.accountDedupedModalTitle()}
      </AppText>
      <Paragraph text={StringConstants.accountDedupedModalMessage()} />
      <DedupePhoneLine
        text={StringConstants.accountDedupedModalLocationsUS()}
        number={US_PHONE_NUMBER}
      />
      <DedupePhoneLine
        text={StringConstants.accountDedupedModalLocationsUK()}
        number={UK_PHONE_NUMBER}
      />
      <DedupeEmailLine email={DEDUPE_EMAIL} subject={DEDUPE_SUBJECT} />
      <Paragraph text={StringConstants.clientCareInformation()} />
    </ScrollView>
  );
}

const Paragraph = ({ text }: { text: string }) => (
  <AppText size={16} color={color.white} style={styles.paragraph}>
    {text}
  </AppText>
);

/** Tablets make no calls. */
export const DedupePhoneLine = ({ text, number }: { text: string; number: string }) => (
  <ContactLine
    icon={images.mobilePhoneWhite}
    text={text}
    link={number}
    label={phoneNumber()}
    address={isTablet ? undefined : `tel:${number}`}
  />
);

/** The subject is percent-encoded already. */
export const DedupeEmailLine = ({ email, subject = '' }: { email: string; subject?: string }) => (
  <ContactLine
    icon={images.emailIconWhite}
    text={StringConstants.email()}
    link={email}
    label={StringConstants.email()}
    address={`mailto:${email}?subject=${subject}`}
  />
);

type ContactLineProps = {
  icon: ImageSourcePropType;
  text: string;
  link: string;
  label: string;
  address?: string;
};

const ContactLine = ({ icon, text, link, label, address }: ContactLineProps) => (
  <View style={styles.line}>
    <Image source={icon} style={styles.icon} resizeMode="contain" />
    <View>
      <AppText size={14} color={color.white}>
        {text}
      </AppText>
      <Touchable
        accessibilityLabel={`${label}: ${link}`}
        disabled={!address}
        hitSlop={8}
        onPress={() => void openUrl(address ?? '')}
      >
        <AppText size={18} font="BentonSansMedium" color={color.white} style={styles.link}>
          {link}
        </AppText>
      </Touchable>
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.navy100 },
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 24, gap: 24 },
  paragraph: { lineHeight: 24 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { width: 24, height: 24 },
  link: { marginTop: 4 },
});
