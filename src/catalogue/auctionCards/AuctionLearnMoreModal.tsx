import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  actionNeededToBidModalInteractionEvent,
  pendingRegistrationAlertInteractionEvent,
} from '@/analytics/eventBuilders/sales';
import { trackEvent } from '@/analytics/tracker';
import type { ValueOf } from '@/core/enumeration';
import { getBidDepartmentContactForAuctionLocation } from '@/core/vocabulary/bidDepartments';
import { StringConstants } from '@/localisation/stringConstants';
import { openUrl } from '@/navigation/webPages';
import { Button } from '@/ui/buttons/Button';
import { EmailIcon, TelephoneIcon } from '@/ui/icons';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { SheetPanel } from '@/ui/layers/SheetPanel';
import { useCloseOnce } from '@/ui/layers/useCloseOnce';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular15, HeadlineBold24, HeadlineMedium16 } from '@/ui/typography';
import { isTablet } from '@/utils';

/** The list whose card has the alert. */
export const AuctionAlertInteractionSource = { FYP: 'FYP', COLLECTIONS: 'Collection' } as const;
type Source = ValueOf<typeof AuctionAlertInteractionSource>;

const EventInteractionType = { EMAIL: 'Email', PHONE: 'Phone number', CTA: 'CTA' } as const;

type Auction = { id: string; name?: string; location?: string };

/**
 * For a list with auction cards: `onAuctionLearnMorePress` is what their alerts do, `learnMore` is
 * the sheet that it opens, to be drawn anywhere in the list's screen.
 */
export function useLearnMore(source: Source): {
  onAuctionLearnMorePress: (auction: Auction) => void;
  learnMore: ReactElement;
} {
  const [auction, setAuction] = useState<Auction>({ id: '' });
  const [isVisible, setVisible] = useState(false);
  const onAuctionLearnMorePress = (next: Auction) => {
    trackEvent(
      pendingRegistrationAlertInteractionEvent({
        source,
        auctionId: next.id,
        auctionName: next.name,
      }),
    );
    setAuction(next);
    setVisible(true);
  };
  const close = () => setVisible(false);
  const learnMore = (
    <AuctionLearnMoreModal
      isVisible={isVisible}
      onClose={close}
      auctionData={auction}
      source={source}
    />
  );
  return { onAuctionLearnMorePress, learnMore };
}

type AuctionLearnMoreModalProps = {
  isVisible: boolean;
  onClose: () => void;
  auctionData: Auction;
  source: Source;
};

/** Says what the house still needs before the client can bid in a sale, and whom to ask. */
function AuctionLearnMoreModal(props: AuctionLearnMoreModalProps) {
  const { isVisible, onClose, auctionData, source } = props;
  const { id, name, location = '' } = auctionData;
  const [email, phone] = getBidDepartmentContactForAuctionLocation(location);
  const track = (interactionType: ValueOf<typeof EventInteractionType>) =>
    trackEvent(
      actionNeededToBidModalInteractionEvent({
        source,
        auctionId: id,
        auctionName: name,
        auctionLocation: location,
        interactionType,
      }),
    );
  const close = useCloseOnce(isVisible, () => {
    track(EventInteractionType.CTA);
    onClose();
  });
  return (
    <BottomSheet
      isModalOpen={isVisible}
      onClose={close}
      snapPoint={460}
      renderContent={() => (
        <SheetPanel testID="AuctionLearnMoreModal">
          <HeadlineBold24 role="heading">
            {StringConstants.auctionLearMoreModalTitle()}
          </HeadlineBold24>
          <BodyRegular15>{StringConstants.auctionLearMoreModalBodyPart1()}</BodyRegular15>
          <BodyRegular15>{StringConstants.auctionLearMoreModalBodyPart2()}</BodyRegular15>
          <ContactRow
            icon={<TelephoneIcon width={iconSize} height={iconSize} />}
            label={StringConstants.phone()}
            link={phone}
            onPress={() => {
              track(EventInteractionType.PHONE);
              void openUrl(`tel:${phone}`);
            }}
          />
          <ContactRow
            icon={<EmailIcon width={iconSize} height={iconSize} />}
            label={StringConstants.email()}
            link={email}
            onPress={() => {
              track(EventInteractionType.EMAIL);
              void openUrl(`mailto:${email}`);
            }}
          />
          <Button size="large" title={StringConstants.iUnderstand()} onPress={close} />
        </SheetPanel>
      )}
    />
  );
}

type ContactRowProps = { icon: ReactElement; label: string; link: string; onPress: () => void };

const ContactRow = ({ icon, label, link, onPress }: ContactRowProps) => (
  <View style={styles.contact}>
    {icon}
    <View style={styles.texts}>
      <HeadlineMedium16>{label}</HeadlineMedium16>
      <Touchable role="link" hitSlop={8} onPress={onPress}>
        <BodyRegular15 style={styles.link}>{link}</BodyRegular15>
      </Touchable>
    </View>
  </View>
);

const iconSize = isTablet ? 32 : 24;

const styles = StyleSheet.create({
  contact: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
});
