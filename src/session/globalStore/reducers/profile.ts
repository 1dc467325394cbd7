import { combineReducers } from 'redux';
import { ActionTypes } from '../actionTypes';
import { payloadOf, reducer } from './reducer';

/** What a profile fetch brings. */
export type ProfileSummary = {
  sub: string;
  tarnelId: string;
  customerData: { partyId: string; preferred: boolean };
  email: string;
  firstName: string;
  lastName: string;
  title: string;
  deduped: boolean;
  webUserId: string;
};

/** What the older screens know of the client. */
type UserProfilePayload = {
  completedTransactionalFlow?: boolean;
  customerData: { deduped?: boolean; preferred: boolean; partyId: string | number };
  email: string;
  emailSent: boolean;
  emailVerified: boolean;
  error: boolean;
  errorMessage?: string;
  firstName: string;
  isFetchFromLogin?: boolean;
  isFetching: boolean;
  isSynchingUp: boolean;
  lastName: string;
  middleName?: string;
  optedOut?: boolean;
  title: string;
  /** 0 while no client is known. */
  webUserId: string | number;
  userId?: string;
};

const initial: UserProfilePayload = {
  completedTransactionalFlow: false,
  customerData: { deduped: false, preferred: false, partyId: 0 },
  email: '',
  emailSent: false,
  emailVerified: false,
  error: false,
  errorMessage: '',
  firstName: '',
  isFetchFromLogin: false,
  isFetching: false,
  isSynchingUp: false,
  lastName: '',
  middleName: '',
  optedOut: false,
  title: '',
  webUserId: 0,
};

const failed = (error: unknown) => ({
  error: true,
  errorMessage: (error as { errorDescription?: string } | undefined)?.errorDescription,
});

export const profilePayload = combineReducers({
  editModeActive: payloadOf(ActionTypes.EDIT_PROFILE, false),
  userProfilePayload: reducer(initial, {
    [ActionTypes.FETCH_PROFILE.request]: (state) => ({
      ...state,
      isFetching: true,
      error: false,
      isFetchFromLogin: false,
    }),
    [ActionTypes.FETCH_PROFILE.success]: (state, summary: ProfileSummary) => ({
      ...state,
      email: summary.email,
      firstName: summary.firstName,
      lastName: summary.lastName,
      title: summary.title,
      customerData: summary.customerData,
      webUserId: summary.webUserId,
      userId: summary.sub,
      error: false,
      errorMessage: '',
      isFetching: false,
    }),
    [ActionTypes.FETCH_PROFILE.failure]: (state, _, { error }) => ({
      ...initial,
      ...failed(error),
    }),
    [ActionTypes.PROFILE_LOGIN_VERIFICATION_REQUEST]: (state) => ({
      ...state,
      isSynchingUp: true,
      error: false,
      isFetchFromLogin: false,
    }),
    [ActionTypes.PROFILE_LOGIN_VERIFICATION_SUCCESS]: (state) => ({
      ...state,
      isSynchingUp: false,
      isFetchFromLogin: false,
    }),
    [ActionTypes.PROFILE_LOGIN_VERIFICATION_FAILURE]: (state, _, { error }) => ({
      ...state,
      ...failed(error),
      isSynchingUp: false,
      isFetchFromLogin: false,
    }),
    [ActionTypes.REMOVE_PROFILE]: () => initial,
  }),
});
