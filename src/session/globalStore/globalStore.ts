import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { thunk } from 'redux-thunk';
import { signedIn, signedOut } from '../events';
import { loginSuccess, logoutSuccess, removeProfile } from './actions';
import { rootEpic } from './actionStream';
import type { Action } from './actionTypes';
import { rootReducer, type RootState } from './reducers/rootReducer';
import type { Dispatch } from './thunks';

export type { RootState };

/** Offers every action to the handlers once it has been reduced. */
const actionStream: Middleware = (api) => (next) => (action) => {
  const result = next(action);
  rootEpic(action as Action, api.dispatch as Dispatch);
  return result;
};

/** The state that the older screens share. Newer code has stores of its own. */
export const store = createStore(rootReducer, applyMiddleware(thunk, actionStream)) as unknown as {
  getState: () => RootState;
  dispatch: Dispatch;
  subscribe: (listener: () => void) => () => void;
};

export function logout(): void {
  store.dispatch(logoutSuccess());
  store.dispatch(removeProfile());
}

signedIn.subscribe(() => void store.dispatch(loginSuccess()));
signedOut.subscribe(logout);
