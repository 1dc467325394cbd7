import { initialUser, InternalStore, type User } from '@/session/user/userStore';
import { getAccountStatus, getPickerConfigurationByAccounts } from './accountPickerStatus';

const one = [{ value: '1', label: '1 (A)' }];
const two = [...one, { value: '2', label: '2 (B)' }];
const partyId = '42';
const may: User['status'] = { __typename: 'TransactionalUserStatus', partyId, activeAccounts: [] };
const downgraded = (reason: 'MissingInformation' | 'BidAuthUnavailable'): User['status'] => ({
  __typename: 'DowngradedUserStatus',
  partyId,
  reason,
});

it.each([
  ['LOADING', undefined, [], true, undefined],
  ['CANT_BID', undefined, two, false, undefined],
  ['CANT_BID', { __typename: 'BasicUserStatus', partyId }, [], false, new Error()],
  ['CANT_BID', downgraded('MissingInformation'), two, false, undefined],
  ['MULTIPLE_ACCOUNT', downgraded('BidAuthUnavailable'), two, false, undefined],
  ['SINGLE_ACCOUNT', may, one, false, undefined],
  ['NO_ACCOUNT', may, [], false, undefined],
  ['NO_ACCOUNT', may, two, false, new Error()],
] as const)('is %s', (expected, status, accounts, loading, error) => {
  InternalStore.update({ ...initialUser, status });
  expect(getAccountStatus([...accounts], loading, error)).toBe(expected);
});

it('opens the field only where there is a choice', () => {
  InternalStore.update({ ...initialUser, status: may });
  expect(getPickerConfigurationByAccounts(two, false)).toMatchObject({ pickerDisabled: false });
  expect(getPickerConfigurationByAccounts(one, false)).toMatchObject({ pickerDisabled: true });
});
