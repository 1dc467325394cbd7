import { StyleSheet, View } from 'react-native';
import { textsOf } from '@/localisation/translations';
import { ValuePicker } from '@/ui/fields/ValuePicker';
import { color } from '@/ui/theme';
import type { BiddingAccountOption } from './biddingAccounts';

const texts = textsOf('AuctionRoomSelectAccount');

type Props = {
  accounts: BiddingAccountOption[];
  selectedAccount?: string;
  onValueChange: (value: string) => void;
};

/** The choice of an account as Android's own drop-down list. */
export function AccountDropdown({ accounts, selectedAccount = '', onValueChange }: Props) {
  const placeholder = texts.yourQuorlensAccountNumber_string();
  return (
    <View style={styles.field}>
      <ValuePicker
        mode="dropdown"
        items={[
          ...(selectedAccount ? [] : [{ label: placeholder, value: placeholder }]),
          ...accounts,
        ]}
        selectedValue={selectedAccount}
        onValueChange={onValueChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { borderBottomWidth: 1, borderBottomColor: color.grey50 },
});
