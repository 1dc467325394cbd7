import { Platform } from 'react-native';
import * as accessibility from '@/platform/accessibility';
import * as Auth from '../auth';
import { store } from '../globalStore/globalStore';
import { profileIsFetchingSelector } from '../globalStore/selectors';
import * as analyticsUser from './analyticsUser';
import { PREFERRED_TIER, UserType } from './userKinds';
import * as UserStore from './userStore';

/** The signed-in client as analytics describes users: flat values, read when they are needed. */

const userTypes: Record<string, UserType | undefined> = {
  BasicUserStatus: UserType.BASIC,
  TransactionalUserStatus: UserType.TRANSACTIONAL,
  DowngradedUserStatus: UserType.DOWNGRADED_TRANSACTIONAL,
};
const tiers: Record<string, PREFERRED_TIER | undefined> = {
  1: PREFERRED_TIER.BLUE,
  2: PREFERRED_TIER.GOLD,
  3: PREFERRED_TIER.PLATINUM,
};

export const userType = (): UserType =>
  userTypes[UserStore.getUserStatus()?.__typename ?? ''] ?? UserType.ANONYMOUS;
export const preferred = (): boolean => analyticsUser.getPreferred() ?? false;
export const userId = (): string => analyticsUser.getUserId();
export const customerId = (): number | '' => analyticsUser.getCustomerId() ?? '';
export const auth0Id = (): string => analyticsUser.getAuth0Id();
export const loggedIn = (): boolean => Auth.hasToken();
export const preferredTier = (): PREFERRED_TIER =>
  tiers[UserStore.getPreferredTier() ?? ''] ?? PREFERRED_TIER.NONE;
export const profileIsFetching = (): boolean => profileIsFetchingSelector(store.getState());

export async function getAccessibilityProps() {
  const reduceMotionEnabled = await accessibility.isReduceMotionEnabled();
  const screenReaderEnabled = await accessibility.isScreenReaderEnabled();
  const fontScale = await accessibility.getFontScale();
  if (Platform.OS !== 'ios') return { screenReaderEnabled, reduceMotionEnabled, fontScale };
  const reduceTransparencyEnabled = await accessibility.isReduceTransparencyEnabled();
  const invertColorsEnabled = await accessibility.isInvertColorsEnabled();
  const grayscaleEnabled = await accessibility.isGrayscaleEnabled();
  const boldTextEnabled = await accessibility.isBoldTextEnabled();
  return {
    screenReaderEnabled,
    invertColorsEnabled,
    grayscaleEnabled,
    boldTextEnabled,
    reduceMotionEnabled,
    reduceTransparencyEnabled,
    fontScale,
  };
}

// What the client has done so far, as the activity feed's set-up learnt it.

function cell<Value>(initial: Value) {
  let value = initial;
  const save = (next: Value) => {
    value = next;
  };
  return [() => value, save] as const;
}

export const [accountsTypes, saveAccountsTypes] = cell<string[]>([]);
export const [purchasesCount, savePurchasesCount] = cell(0);
export const [purchasesRevenue, savePurchasesRevenue] = cell(0);
export const [savesCount, saveSavesCount] = cell(0);
export const [saveNumberOfBids, saveSavesNumberOfBids] = cell(0);
export const [saveNumberOfBidsWon, saveSavesNumberOfBidsWon] = cell(0);
export const [saveFollowsCount, saveSavesFollowsCount] = cell(0);

// Texts

export function parseIntOrDefault(value: string | number | undefined, fallback: number): number {
  const number = value ? parseInt(String(value), 10) : NaN;
  return Number.isNaN(number) ? fallback : number;
}
