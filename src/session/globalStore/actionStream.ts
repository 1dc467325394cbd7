import { registerDeviceToken, registerUserForDeviceToken } from '../deviceToken';
import { screenAppeared, type AppearedScreen } from '../events';
import { ActionTypes, type Action } from './actionTypes';
import { fetchFavorites, removeScreenSpecificAlerts, type Dispatch } from './thunks';

/** Sees every action that the store has reduced, and may dispatch more. */
type Epic = (action: Action, dispatch: Dispatch) => void;

const on =
  (types: string[], handle: Epic): Epic =>
  (action, dispatch) => {
    if (types.includes(action.type)) handle(action, dispatch);
  };

const all =
  (...epics: Epic[]): Epic =>
  (action, dispatch) =>
    epics.forEach((epic) => epic(action, dispatch));

/** Tells by an action of its own when the work is over, well or not. */
const afterwards =
  (work: (action: Action) => Promise<unknown>, type: string): Epic =>
  (action, dispatch) => {
    const tell = () => void dispatch({ type });
    work(action).then(tell, tell);
  };

// Push notifications

export const registerDeviceForNotificationsEpic = on(
  [ActionTypes.ON_APP_START],
  afterwards(() => registerDeviceToken(), 'registerDeviceForNotifications'),
);

export const registerUserForNotificationsEpic = on(
  [ActionTypes.LOGIN.success, ActionTypes.ON_RECEIVE_PUSH_TOKEN],
  afterwards(async ({ type }) => {
    // The house can only link a token that it knows.
    if (type === ActionTypes.ON_RECEIVE_PUSH_TOKEN) await registerDeviceToken();
    await registerUserForDeviceToken();
  }, 'registerUserForNotifications'),
);

export const notificationEpics = all(
  registerDeviceForNotificationsEpic,
  registerUserForNotificationsEpic,
);

// The client

export const favoritesEpic = on(
  [ActionTypes.FETCH_PROFILE.success],
  (_, dispatch) => void dispatch(fetchFavorites()),
);

// Screens

/** Analytics listens there. */
export const analyticsNavigatedEpic = on([ActionTypes.SCREEN_DID_APPEAR], ({ payload }) =>
  screenAppeared.emit(payload as AppearedScreen),
);

export const removeScreenSpecificAlertsEpic = on(
  [ActionTypes.SCREEN_DID_APPEAR],
  (_, dispatch) => void dispatch(removeScreenSpecificAlerts()),
);

export const screenDidAppearEpic = all(analyticsNavigatedEpic, removeScreenSpecificAlertsEpic);

export const rootEpic = all(notificationEpics, favoritesEpic, screenDidAppearEpic);
