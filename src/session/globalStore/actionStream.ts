import { filter, from, ignoreElements, map, merge, mergeMap, tap, type Observable } from 'rxjs';
import { registerDeviceToken, registerUserForDeviceToken } from '../deviceToken';
import { screenAppeared, type AppearedScreen } from '../events';
import { ActionTypes, type Action } from './actionTypes';
import { fetchFavorites, removeScreenSpecificAlerts, type Thunk } from './thunks';

/** Watches the actions that the store has reduced and gives it more to dispatch. */
type Epic = (actions: Observable<Action>) => Observable<Action | Thunk<unknown>>;

const on = (...types: string[]) => filter<Action>(({ type }) => types.includes(type));

const all =
  (...epics: Epic[]): Epic =>
  (actions) =>
    merge(...epics.map((epic) => epic(actions)));

/** Runs one piece of work for each action; a failure ends neither the stream nor later work. */
const afterwards = (work: (action: Action) => Promise<unknown>, type: string) =>
  mergeMap((action: Action) =>
    from(
      work(action).then(
        () => ({ type }),
        () => ({ type }),
      ),
    ),
  );

// Push notifications

export const registerDeviceForNotificationsEpic: Epic = (actions) =>
  actions.pipe(
    on(ActionTypes.ON_APP_START),
    afterwards(() => registerDeviceToken(), 'registerDeviceForNotifications'),
  );

export const registerUserForNotificationsEpic: Epic = (actions) =>
  actions.pipe(
    on(ActionTypes.LOGIN.success, ActionTypes.ON_RECEIVE_PUSH_TOKEN),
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

export const favoritesEpic: Epic = (actions) =>
  actions.pipe(on(ActionTypes.FETCH_PROFILE.success), map(fetchFavorites));

// Screens

/** Analytics listens there. */
export const analyticsNavigatedEpic: Epic = (actions) =>
  actions.pipe(
    on(ActionTypes.SCREEN_DID_APPEAR),
    tap(({ payload }) => screenAppeared.emit(payload as AppearedScreen)),
    ignoreElements(),
  );

export const removeScreenSpecificAlertsEpic: Epic = (actions) =>
  actions.pipe(on(ActionTypes.SCREEN_DID_APPEAR), map(removeScreenSpecificAlerts));

export const screenDidAppearEpic = all(analyticsNavigatedEpic, removeScreenSpecificAlertsEpic);

export const rootEpic = all(notificationEpics, favoritesEpic, screenDidAppearEpic);
