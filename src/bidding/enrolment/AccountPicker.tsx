import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useClientChoices } from '@/session/clientChoices';
import { ModalPicker } from '@/ui/layers/ModalPicker';
import { HeadlineMedium14 } from '@/ui/typography';
import { AccountPickerField } from './AccountPickerField';
import { getPickerConfigurationByAccounts, useCanUserBid } from './accountPickerStatus';
import { chosenAccounts, useBiddingAccounts } from './biddingAccounts';

type Props = {
  /** The sale, for which the choice is remembered. */
  auctionId: string;
  /** Told of every change of the choice; two empty texts when there is none. */
  onValueChange: (accountId: string, label: string) => void;
  displayAlertBanner: (message: string) => void;
  /** Chooses the bid department that helps a client without an account. */
  auctionLocation: string;
};

/** The account with which a client registers for a sale and bids in it. */
export function AccountPicker(props: Props) {
  const canBid = useCanUserBid();
  // Who may bid only now had no accounts before.
  return <Picker key={String(canBid)} {...props} canBid={canBid} />;
}

function Picker({
  canBid,
  auctionId,
  onValueChange,
  displayAlertBanner,
  auctionLocation,
}: Props & { canBid: boolean }) {
  const { options, loading, error, refetch } = useBiddingAccounts(displayAlertBanner);
  const [isOpen, setOpen] = useState(false);
  const chosenId = useClientChoices(chosenAccounts)[auctionId];
  // The first is proposed, but never in the place of a chosen one that can't be had any more.
  const selected =
    chosenId === undefined ? options[0] : options.find(({ value }) => value === chosenId);
  const {
    label,
    error: hasNone,
    ...field
  } = getPickerConfigurationByAccounts(options, loading, error, canBid, selected !== undefined);
  const choose = (accountId: string) => {
    // Android's list has a first entry that is no account.
    if (options.some(({ value }) => value === accountId)) {
      chosenAccounts.choose({ [auctionId]: accountId });
    }
  };

  const tell = useEffectEvent(() => onValueChange(selected?.value ?? '', selected?.label ?? ''));
  useEffect(() => tell(), [selected?.value]);

  return (
    <View style={styles.block}>
      <HeadlineMedium14>{label()}</HeadlineMedium14>
      <AccountPickerField
        {...field}
        loading={loading}
        accounts={options}
        selectedAccount={selected?.value}
        error={hasNone || error !== undefined}
        failure={error}
        openPicker={() => setOpen(true)}
        onValueChange={choose}
        refetch={() => void refetch()}
        auctionLocation={auctionLocation}
      />
      <ModalPicker
        visible={isOpen}
        label={label()}
        items={options}
        selectedValue={selected?.value}
        onValueChange={choose}
        onRequestDone={() => setOpen(false)}
        onRequestCancel={() => setOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 8 } });
