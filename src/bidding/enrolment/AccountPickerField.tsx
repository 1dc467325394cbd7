/*
 * Draws the first that applies of four things: a button to complete the profile, a row for missing
 * accounts, Android's drop-down, or a pressable row that opens the picker. An incomplete profile
 * therefore outranks an error, and an error outranks the choice. Nothing is stored here: the
 * caller passes the state in and hears of choices through callbacks.
 */
import { Image, StyleSheet } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { navigateToModal } from '@/navigation/commands';
import { AppText } from '@/ui/AppText';
import { HouseButton } from '@/ui/buttons/HouseButton';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { isAndroid } from '@/utils';
import { AccountDropdown } from './AccountDropdown';
import type { BiddingAccountOption } from './biddingAccounts';
import { NoAccountRow } from './NoAccountRow';

const texts = textsOf('AuctionRoomSelectAccount');

type Props = {
  loading: boolean;
  accounts: BiddingAccountOption[];
  selectedAccount?: string;
  pickerDisabled: boolean;
  showArrow: boolean;
  completeProfile: boolean;
  /**
   * Can be true while failure is undefined, as AccountPicker also raises it from its picker
   * configuration.
   */
  error: boolean;
  failure?: Error;
  /**
   * Called by the pressable row; Android's drop-down opens by itself.
   */
  openPicker: () => void;
  onValueChange: (accountId: string) => void;
  refetch: () => void;
  auctionLocation: string;
};

/** The chosen account, or what the client has to do before there is one. */
export function AccountPickerField(props: Props) {
  const { loading, accounts, selectedAccount, pickerDisabled, refetch } = props;
  // Refetch travels along as the next step, so that the registration can have the accounts loaded
  // anew.
  if (props.completeProfile) {
    return (
      <HouseButton
        title={texts.completeYourProfile_string()}
        buttonStyle="Primary"
        onPress={() =>
          void navigateToModal('TransactionalRegistration', {
            origin: 'place-bid',
            nextStep: refetch,
          })
        }
      />
    );
  }
  if (props.error) return <NoAccountRow {...props} />;
  // A disabled picker falls through to the row on Android too. The loading text depends on that,
  // since the drop-down isn't told of loading here.
  if (!pickerDisabled && isAndroid) {
    return (
      <AccountDropdown
        accounts={accounts}
        selectedAccount={selectedAccount}
        onValueChange={props.onValueChange}
        showEmptyAsOption={false}
      />
    );
  }
  // Nothing is found when no account is selected or the selected one isn't in the list; the row
  // then shows the text for an unknown id and can still be pressed unless disabled.
  const selected = accounts.find(({ value }) => value === selectedAccount);
  return (
    <Touchable style={styles.row} disabled={pickerDisabled} onPress={props.openPicker}>
      <AppText size={16} font="BentonSansRegular" numberOfLines={1} style={styles.account}>
        {loading
          ? `${StringConstants.authenticating()}...`
          : (selected?.label ?? StringConstants.idUnknown())}
      </AppText>
      {props.showArrow ? <Image source={ImageTable.doubleArrow} style={styles.arrow} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: color.grey50,
  },
  account: { flex: 1 },
  arrow: { width: 7, height: 12 },
});
