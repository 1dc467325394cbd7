/*
 * Tells a client that the registration is pending, lists the papers to send and offers a prepared
 * mail for them. The sale's location picks the address, while the sale number, the title and the
 * account label go into subject and body. The underlined address and the button share one handler,
 * so both open the same mail.
 */
import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { getBidDepartmentContactForAuctionLocation } from '@/core/vocabulary/bidDepartments';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { color } from '@/ui/theme';
import {
  BodyRegular12,
  BodyRegular15,
  NavigationMedium15,
  TitleLarge,
  typographyStyles,
} from '@/ui/typography';
import { sendEmail } from '@/utils';
import { agentMail } from './agentMail';

type BiddingAgentPendingMessageProps = {
  /**
   * Decides which bid department's address is shown and written to.
   */
  auctionLocation: string;
  auctionTitle: string;
  auctionSaleNumber: string;
  /** The account with which the client wants to bid, by its label. */
  accountInfo: string;
};

/** Asks a client who bids for somebody else for that person's papers. */
export function BiddingAgentPendingMessage({
  auctionLocation,
  auctionTitle,
  auctionSaleNumber,
  accountInfo,
}: BiddingAgentPendingMessageProps) {
  // Only the first entry of the contact is used, both as the visible link and as the receiver.
  const [address] = getBidDepartmentContactForAuctionLocation(auctionLocation);
  const { subject, body } = agentMail(auctionSaleNumber, auctionTitle, accountInfo);
  // The promise is dropped on purpose by `void`: this message neither waits for the mail nor shows
  // how it went.
  const writeMail = () => void sendEmail(address, subject, body);
  // The two papers are kept as functions and called while drawing. Their texts double as React
  // keys, so they have to differ from each other.
  return (
    <View testID="BiddingAgentPendingMessage" style={styles.message}>
      <TitleLarge style={styles.title}>{StringConstants.registrationPending()}</TitleLarge>
      <BodyRegular15 style={styles.text}>
        {StringConstants.thankYouForYourInterest({ auctionTitle })}
      </BodyRegular15>
      <View>
        <BodyRegular15 style={styles.text}>
          {StringConstants.pleaseEmail()}
          <AppText
            color={color.navy100}
            style={[typographyStyles.bodyRegular15, styles.link]}
            role="link"
            onPress={writeMail}
          >
            {address}
          </AppText>
          {` ${StringConstants.withThefollowing()}`}
        </BodyRegular15>
        {[StringConstants.photoIDofThePrincipal, StringConstants.writtenAuthorization].map(
          (item) => (
            <NavigationMedium15
              key={item()}
              style={styles.item}
            >{`• ${item()}`}</NavigationMedium15>
          ),
        )}
      </View>
      <BodyRegular15 style={styles.text}>{StringConstants.ourBidsTeamMayContact()}</BodyRegular15>
      <Button size="large" title={StringConstants.openEmailApp()} onPress={writeMail} />
      <BodyRegular12 style={styles.footnote}>
        {StringConstants.agentSelectionFootnote()}
      </BodyRegular12>
    </View>
  );
}

/**
 * `flexGrow` lets the message fill a taller container, and the automatic top margin then pushes
 * the footnote to its foot. With no height to spare, the footnote just follows the button after
 * the gap of 24.
 */
const styles = StyleSheet.create({
  message: { flexGrow: 1, gap: 24 },
  title: { fontSize: 20, lineHeight: 28, textAlign: 'center', marginBottom: 8 },
  text: { color: color.black90 },
  link: { textDecorationLine: 'underline' },
  item: { color: color.black90, marginTop: 8 },
  footnote: { color: ColorPalette.grey80, marginTop: 'auto' },
});
