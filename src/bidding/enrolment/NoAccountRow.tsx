/*
 * Tells the client that no account was found, or why that could not be determined, and offers a
 * retry through refetch. Without a failure message the text ends in a link that opens a bottom
 * sheet with the bid department's contacts. The sheet's open state is the only state kept here;
 * the search itself belongs to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { HouseButton } from '@/ui/buttons/HouseButton';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { LiveRegion } from '@/ui/LiveRegion';
import { retryMessage } from '@/ui/loading/retryMessage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { HeadlineBold24 } from '@/ui/typography';
import { BidDepartmentContacts } from '../dialogs/BidDepartmentContacts';

/**
 * Used both as the sheet's snap point and as the height of its content; if they differed, the
 * content would be cut off or leave a gap.
 */
const sheetHeight = 300;

type Props = {
  auctionLocation: string;
  refetch: () => void;
  /** Why it is not known whether there is an account. */
  failure?: Error;
};

/** No account was found to bid with: the bid department can help. */
export function NoAccountRow({ auctionLocation, refetch, failure }: Props) {
  // Set by the link alone and cleared by close, which serves the sheet's own closing as well as
  // the button inside it.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Undefined when there is no failure, and the fallbacks with ?? below then choose the text about
  // the missing account.
  const message = failure && retryMessage(failure);
  // The live region takes one plain string, while the visible text is split so that its second
  // half can be a link. Both are built from the same parts and must be changed together.
  const text = message ?? StringConstants.noAccountFound() + StringConstants.contactQuorlens();
  return (
    <LiveRegion role="alert" text={text} style={styles.row}>
      <AppText color={color.red60} style={styles.message}>
        {message ?? (
          <>
            {StringConstants.noAccountFound()}
            <AppText
              role="link"
              color={color.red60}
              style={styles.link}
              onPress={() => setOpen(true)}
            >
              {StringConstants.contactQuorlens()}
            </AppText>
          </>
        )}
      </AppText>
      <Touchable onPress={refetch} hitSlop={12}>
        <AppText font="BentonSansMedium">{StringConstants.retry()}</AppText>
      </Touchable>
      <BottomSheet
        isModalOpen={isOpen}
        onClose={close}
        snapPoint={sheetHeight}
        renderContent={() => (
          <View style={styles.sheet}>
            <HeadlineBold24 role="heading">{StringConstants.contactUs()}</HeadlineBold24>
            <View>
              <BidDepartmentContacts auctionLocation={auctionLocation} />
            </View>
            <HouseButton
              title={StringConstants.iUnderstand()}
              buttonStyle="Primary"
              onPress={close}
            />
          </View>
        )}
      />
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: color.red60,
  },
  message: { flex: 1, lineHeight: 20 },
  link: { textDecorationLine: 'underline' },
  sheet: {
    height: sheetHeight,
    justifyContent: 'space-between',
    padding: 24,
    backgroundColor: color.white,
  },
});
