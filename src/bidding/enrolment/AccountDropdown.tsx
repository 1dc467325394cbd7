/*
 * Wraps a drop-down picker around the bidding accounts, with an optional first entry that is no
 * account. While loading, the picker is disabled and that entry says so.
 */
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { ValuePicker } from '@/ui/fields/ValuePicker';
import { color } from '@/ui/theme';
import type { BiddingAccountOption } from './biddingAccounts';

const texts = textsOf('AuctionRoomSelectAccount');

type Props = {
  accounts: BiddingAccountOption[];
  selectedAccount?: string;
  onValueChange: (value: string) => void;
  loading?: boolean;
  /** What stands in the field while nothing is chosen. */
  emptyString?: string;
  /**
   * Whether the empty entry stays in the list once an account is chosen.
   */
  showEmptyAsOption?: boolean;
};

/** The choice of an account as Android's own drop-down list. */
export function AccountDropdown({
  accounts,
  selectedAccount = '',
  onValueChange,
  loading = false,
  emptyString = texts.yourQuorlensAccountNumber_string(),
  showEmptyAsOption = true,
}: Props) {
  const placeholder = loading ? `${StringConstants.authenticating()}...` : emptyString;
  // The extra entry has its own text as its value, so onValueChange may receive something that is
  // no account id, and callers must check for it. With account '4' chosen, showEmptyAsOption false
  // and loading over, the list holds accounts alone.
  const hasPlaceholder = !selectedAccount || showEmptyAsOption || loading;
  return (
    <View style={styles.field}>
      <ValuePicker
        mode="dropdown"
        enabled={!loading}
        items={[
          ...(hasPlaceholder ? [{ label: placeholder, value: placeholder }] : []),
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
