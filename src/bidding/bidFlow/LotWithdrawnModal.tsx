/*
 * Tells the client in a pop-up that the lot has been withdrawn, and offers the telephone number
 * and e-mail address of the department that answers for the sale's location. Closing runs in two
 * steps: onClose is handed on to PopUpModal as it is, while onDismiss is passed through a check
 * first.
 */
import { StyleSheet, View } from 'react-native';
import { getBidDepartmentContactForAuctionLocation } from '@/core/vocabulary/bidDepartments';
import { textsOf } from '@/localisation/translations';
import { useIsStillInView } from '@/navigation/useVisit';
import { openUrl } from '@/navigation/webPages';
import { AppText } from '@/ui/AppText';
import { PopUpModal } from '@/ui/layers/PopUpModal';
import { color } from '@/ui/theme';

const texts = textsOf('LotWithdrawnModal');

type LotWithdrawnModalProps = {
  visible: boolean;
  onClose: () => void;
  /**
   * Used only to look up whom the client may turn to.
   */
  auctionLocation: string;
  /** Called once the notice has gone, unless the client has gone on to something else. */
  onDismiss?: () => void;
};

/** The house no longer offers the lot. */
export function LotWithdrawnModal({
  auctionLocation,
  onDismiss,
  ...modal
}: LotWithdrawnModalProps) {
  // Gives a function and not a value, because the question has to be asked when the notice goes
  // and not when it was drawn.
  const isStillInView = useIsStillInView();
  const [email, phone] = getBidDepartmentContactForAuctionLocation(auctionLocation);
  return (
    <PopUpModal
      {...modal}
      onDismiss={() => {
        // An onDismiss that navigates would otherwise pull the client away from a screen that they
        // have opened meanwhile. In the number below, the spaces are made non-breaking for display
        // alone, so that it isn't split over two lines; the tel address keeps them as they are.
        if (isStillInView()) onDismiss?.();
      }}
      label={texts.lotWithdrawn_string()}
      closeText={texts.returnToAuction_string()}
      dismissable={false}
    >
      <View style={styles.content}>
        <AppText size={24} font="MercuryDisplayRoman" role="heading" style={styles.title}>
          {texts.lotWithdrawn_string()}
        </AppText>
        <AppText size={16} style={styles.text}>
          {texts.theLotHasBeenWithdrawn_string()}
        </AppText>
        <AppText size={16} style={styles.text}>
          {`${texts.shouldYouHaveAnyQuestions_string()} `}
          <TextContactLink address={`tel:${phone}`}>
            {phone.replaceAll(' ', '\u00a0')}
          </TextContactLink>
          {` ${texts.or_string()} `}
          <TextContactLink address={`mailto:${email}`}>{email}</TextContactLink>
        </AppText>
      </View>
    </PopUpModal>
  );
}

/** A way to reach somebody within a sentence. */
const TextContactLink = ({ address, children }: { address: string; children: string }) => (
  <AppText
    size={16}
    font="BentonSansMedium"
    color={color.navy100}
    role="link"
    onPress={() => void openUrl(address)}
  >
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  content: {
    marginBottom: 16,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderBottomColor: color.black50,
  },
  title: { marginVertical: 8, textAlign: 'center' },
  text: { marginVertical: 8, lineHeight: 24, textAlign: 'center' },
});
