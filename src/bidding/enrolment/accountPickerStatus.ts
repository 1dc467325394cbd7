import { enumeration, type ValueOf } from '@/core/enumeration';
import { useStore } from '@/core/stores/useStore';
import { textsOf } from '@/localisation/translations';
import { downgradedByIncompleteData, isAllowedToPay } from '@/session/user/userRules';
import { getUserStatus, InternalStore, type User } from '@/session/user/userStore';
import type { BiddingAccountOption } from './biddingAccounts';

const texts = textsOf('AuctionRoomSelectAccount');

// Who lacks nothing but the house's consent may already choose an account.
const mayChooseAccount = (status: User['status']) =>
  isAllowedToPay(status) && !downgradedByIncompleteData(status);

export const canUserBid = (): boolean => mayChooseAccount(getUserStatus());
export const useCanUserBid = (): boolean =>
  useStore(InternalStore, ({ status }) => mayChooseAccount(status));

export const AccountPickerStatus = enumeration(
  'LOADING',
  'SINGLE_ACCOUNT',
  'MULTIPLE_ACCOUNT',
  'NO_ACCOUNT',
  'CANT_BID',
);
export type AccountPickerStatus = ValueOf<typeof AccountPickerStatus>;

type PickerConfiguration = {
  /** Shows that there is more to choose from. */
  showArrow: boolean;
  pickerDisabled: boolean;
  /** A button to the registration takes the field's place. */
  completeProfile: boolean;
  /** A way to the bid department takes the field's place. */
  error: boolean;
  label: () => string;
};

const closedField: PickerConfiguration = {
  showArrow: false,
  pickerDisabled: true,
  completeProfile: false,
  error: false,
  label: texts.yourQuorlensAccountNumber_string,
};

export const ACCOUNT_PICKER_CONFIGURATION: Record<AccountPickerStatus, PickerConfiguration> = {
  LOADING: closedField,
  SINGLE_ACCOUNT: closedField,
  MULTIPLE_ACCOUNT: {
    ...closedField,
    showArrow: true,
    pickerDisabled: false,
    label: texts.selectYourAccount,
  },
  NO_ACCOUNT: { ...closedField, error: true },
  CANT_BID: {
    ...closedField,
    completeProfile: true,
    label: texts.toParticipateCompleteYourProfile_string,
  },
};

export function getAccountStatus(
  accounts: BiddingAccountOption[],
  loading: boolean,
  error?: Error,
  canBid = canUserBid(),
  /** Not where the client's own choice can't be had any more: another one is for them to choose. */
  isSelected = true,
): AccountPickerStatus {
  if (loading) return 'LOADING';
  if (!canBid) return 'CANT_BID';
  if (error || accounts.length === 0) return 'NO_ACCOUNT';
  return accounts.length === 1 && isSelected ? 'SINGLE_ACCOUNT' : 'MULTIPLE_ACCOUNT';
}

export const getPickerConfigurationByAccounts = (
  ...asked: Parameters<typeof getAccountStatus>
): PickerConfiguration => ACCOUNT_PICKER_CONFIGURATION[getAccountStatus(...asked)];
