import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { benefitsViewedEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToModal } from '@/navigation/commands';
import { AppText } from '@/ui/AppText';
import { BenefitsIcon, TelephoneIcon } from '@/ui/icons';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useIsWide } from '@/ui/useSideSpacing';
import type { CardRecord } from './CardContent';

type MemberDetailsProps = { card: CardRecord; onContacts: () => void };

/** The card once more to read, and what it is good for. */
export function MemberDetails({ card, onContacts }: MemberDetailsProps) {
  const isRoomy = useIsWide();
  const iconSize = isRoomy ? 32 : 24;
  const openBenefits = () => {
    trackEvent(benefitsViewedEvent());
    void navigateToModal('Benefits');
  };
  return (
    <>
      <View style={[styles.details, { marginBottom: isRoomy ? 0 : 44 }]}>
        <InformationBlockComponent
          title={StringConstants.viewPreferredCardHolderText()}
          value={card.owner}
        />
        <InformationBlockComponent
          title={StringConstants.viewPreferredCardMemberNumberText()}
          value={card.id}
        />
        <InformationBlockComponent
          title={StringConstants.viewPreferredCardValidThroughText()}
          value={card.expirationDate}
        />
      </View>
      <View style={styles.buttons}>
        <ContactButtonComponent
          text={StringConstants.viewPreferredCardContacts()}
          icon={<TelephoneIcon width={iconSize} height={iconSize} />}
          onPress={onContacts}
        />
        <ContactButtonComponent
          text={StringConstants.viewPreferredCardBenefits()}
          icon={<BenefitsIcon width={iconSize} height={iconSize} />}
          onPress={openBenefits}
        />
      </View>
      <AppText size={isRoomy ? 12 : 6} color={color.grey80} style={styles.credit}>
        {`${StringConstants.viewPreferredCardCopyrightOne()} © ${StringConstants.viewPreferredCardCopyrightTwo()}`}
      </AppText>
    </>
  );
}

export function InformationBlockComponent({ title, value }: { title: string; value: string }) {
  const isRoomy = useIsWide();
  return (
    <View style={styles.block}>
      <AppText size={isRoomy ? 14 : 10} color={color.grey80} style={styles.capitals}>
        {title}
      </AppText>
      <AppText size={isRoomy ? 24 : 16} font="BentonSansMedium" style={styles.value}>
        {value}
      </AppText>
    </View>
  );
}

type ContactButtonProps = { text: string; icon: ReactNode; onPress: () => void };

export function ContactButtonComponent({ text, icon, onPress }: ContactButtonProps) {
  const isRoomy = useIsWide();
  return (
    <Touchable
      onPress={onPress}
      touchLabel={text}
      style={[styles.button, { padding: isRoomy ? 24 : 16 }]}
    >
      <AppText size={isRoomy ? 20 : 14} font="BentonSansMedium">
        {text}
      </AppText>
      {icon}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  details: { marginTop: 32 },
  block: { alignItems: 'center', gap: 6, marginBottom: 27 },
  capitals: { textTransform: 'uppercase', letterSpacing: 0.5 },
  value: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 16 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 1,
    borderColor: color.grey40,
    borderRadius: 4,
    backgroundColor: color.white,
  },
  credit: { marginTop: 24, textAlign: 'center', textTransform: 'uppercase' },
});
