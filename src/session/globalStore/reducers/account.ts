import { combineReducers } from 'redux';
import { ActionTypes } from '../actionTypes';
import { reducer, requestStatus } from './reducer';

export const EMAIL_NOT_FOUND = 'EMAIL_NOT_FOUND';
export const PASSWORD_NOT_MATCHING = 'PASSWORD_NOT_MATCHING';
export const OVER_REQUEST_LIMIT = 'TOO_MANY_REQUESTS';

type LoginFailure = { error?: string; error_description?: string } | undefined;

function errorTypeOf(failure: LoginFailure): string {
  if (failure?.error === 'unauthorized') return EMAIL_NOT_FOUND;
  if (failure?.error_description === 'Bad credentials') return PASSWORD_NOT_MATCHING;
  if (failure?.error_description === 'User account is locked') return OVER_REQUEST_LIMIT;
  return 'UNEXPECTED_LOGIN_ERROR';
}

/** How the last login went. The tokens themselves stay with the auth service. */
type LoginPayload = { isFetching: boolean; error: boolean; errorType: string };

const initial: LoginPayload = { isFetching: false, error: false, errorType: '' };

const { LOGIN, LOGOUT, CHANGE_PASSWORD } = ActionTypes;

export const accountPayload = combineReducers({
  changePasswordPayload: requestStatus(CHANGE_PASSWORD),
  loginPayload: reducer(initial, {
    [LOGIN.request]: (state) => ({ ...state, isFetching: true, error: false }),
    [LOGIN.success]: () => initial,
    [LOGIN.failure]: (state, _, { error }) => ({
      isFetching: false,
      error: true,
      errorType: errorTypeOf(error as LoginFailure),
    }),
    [LOGOUT.success]: () => initial,
  }),
});
