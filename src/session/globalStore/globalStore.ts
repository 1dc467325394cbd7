import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { thunk } from 'redux-thunk';
import { Subject } from 'rxjs';
import { signedIn, signedOut } from '../events';
import { loginSuccess, logoutSuccess, removeProfile } from './actions';
import { rootEpic } from './actionStream';
import type { Action } from './actionTypes';
import { rootReducer, type RootState } from './reducers/rootReducer';
import type { Dispatch } from './thunks';

export type { RootState };

/** Offers every action, once it has been reduced, to the handlers, and dispatches what they give. */
const actionStream: Middleware = (api) => {
  const actions = new Subject<Action>();
  rootEpic(actions).subscribe((value) => void (api.dispatch as Dispatch)(value as Action));
  return (next) => (action) => {
    const result = next(action);
    actions.next(action as Action);
    return result;
  };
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
