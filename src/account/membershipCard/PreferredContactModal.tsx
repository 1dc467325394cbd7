import { StyleSheet, View } from 'react-native';
import { ContactsInteractionType } from '@/analytics/enums';
import { contactsInteractionEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { DialogTitle } from '@/bidding/dialogs/DialogTitle';
import { configuration } from '@/core/settings/configuration';
import { StringConstants } from '@/localisation/stringConstants';
import { openUrl } from '@/navigation/webPages';
import { AppText } from '@/ui/AppText';
import { EmailIcon, TelephoneIcon } from '@/ui/icons';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { isTablet } from '@/utils';

const { email, us, ukInternational, ukDomestic, hongKong } = configuration.preferredContacts;
const { EMAIL, US_NUMBER, UK_NUMBER_INTERNATIONAL, UK_NUMBER_DOMESTIC, HK_NUMBER } =
  ContactsInteractionType;

export type ModalItemType = 'email' | 'phone';

type PreferredContact = {
  type: ModalItemType;
  text: string;
  value: string;
  /** As which analytics know a tap. */
  interaction: ContactsInteractionType;
};

/** Whom members of the client programme can ask. */
export const MODAL_DATA: PreferredContact[] = [
  { type: 'email', text: 'Email', value: email, interaction: EMAIL },
  { type: 'phone', text: 'US', value: us, interaction: US_NUMBER },
  {
    type: 'phone',
    text: 'UK (international)',
    value: ukInternational,
    interaction: UK_NUMBER_INTERNATIONAL,
  },
  { type: 'phone', text: 'UK (domestic)', value: ukDomestic, interaction: UK_NUMBER_DOMESTIC },
  { type: 'phone', text: 'Hong Kong', value: hongKong, interaction: HK_NUMBER },
];

export const PreferredContactModal = () => (
  <>
    {!isTablet && <View style={styles.grip} />}
    <DialogTitle>{StringConstants.viewPreferredCardContacts()}</DialogTitle>
    {MODAL_DATA.map((contact) => (
      <PreferredCardModalItemComponent key={contact.text} {...contact} />
    ))}
  </>
);

export function PreferredCardModalItemComponent({
  type,
  text,
  value,
  interaction,
}: PreferredContact) {
  const reach = () => {
    trackEvent(contactsInteractionEvent(interaction));
    void openUrl(`${type === 'email' ? 'mailto' : 'tel'}:${value}`);
  };
  return (
    <View style={styles.row}>
      {type === 'email' ? <EmailIcon /> : <TelephoneIcon />}
      <AppText font="BentonSansRegular" style={styles.label}>
        {text}
      </AppText>
      <Touchable onPress={reach} hitSlop={10}>
        <AppText font="BentonSansMedium" color={color.blue60}>
          {value}
        </AppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  grip: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    borderRadius: 2,
    backgroundColor: color.grey40,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  label: { flex: 1 },
});
