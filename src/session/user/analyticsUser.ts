import { MakeStore } from '@/core/stores/makeStore';
import { signedOut } from '../events';

/** Who the events of analytics are about. */
export type AnalyticsUserState = { userId: string; partyId?: string; preferred?: boolean };

const initialState: AnalyticsUserState = { userId: '' };

export const InternalStore = MakeStore({ initialState });

const merge = (change: Partial<AnalyticsUserState>) =>
  InternalStore.update({ ...InternalStore.getState(), ...change });

export const setUserId = (userId: string) => merge({ userId });
export const setPartyId = (partyId: string) => merge({ partyId });
export const setPreferred = (preferred: boolean) => merge({ preferred });
export const clearStore = () => InternalStore.update(initialState);

export const getUserId = () => InternalStore.getState().userId;
export const getAuth0Id = getUserId;
export const getPartyId = () => InternalStore.getState().partyId;
export const getPreferred = () => InternalStore.getState().preferred;

/** The party id as a whole number; none for "0" and for what does not begin with digits. */
export function getCustomerId(): number | undefined {
  const partyId = getPartyId();
  const id = partyId === '0' ? NaN : parseInt(partyId ?? '', 10);
  return Number.isNaN(id) ? undefined : id;
}

signedOut.subscribe(clearStore);
