import type { ReactElement } from 'react';
import { ActionTypes } from '../actionTypes';
import { reducer } from './reducer';

type BannerId = string | number;

export type AlertBannerOptions = {
  /** Keeps a second banner of the same id away; without one every banner gets its own. */
  id?: BannerId;
  tag?: string;
  /** The screens on which it stays; it leaves with them. */
  onlyFor?: string[];
  /** Stays until it is closed. */
  forced?: boolean;
  duration?: number;
  /** Whether those to whom it was said still use the app: it is for nobody else. */
  sameSession?: () => boolean;
  /** Nobody may miss it by ear: screen readers can't be interrupted. */
  isUrgent?: boolean;
  backgroundColor?: string;
  textColor?: string;
  onTap?: () => void;
  onClose?: () => void;
  /** Draws the message in place of the label. */
  renderMessage?: () => ReactElement;
};

export type AlertBannerRequest = AlertBannerOptions & { label: string };

export type VisibleAlert = Omit<AlertBannerRequest, 'id' | 'onlyFor'> & {
  /** The time of the request unless it named one: what remains of its duration follows from it. */
  id: BannerId;
  onlyFor?: Set<string>;
  onlyOnce?: true;
  animationStarted: boolean;
};

type AlertBannerPayload = {
  visibleAlerts: VisibleAlert[];
  /** Banners for one showing that were shown, by id. */
  dismissedAlerts: Record<BannerId, true>;
};

const initial: AlertBannerPayload = { visibleAlerts: [], dismissedAlerts: {} };

const isShown = (alerts: VisibleAlert[], id: BannerId) => alerts.some((alert) => alert.id === id);

function freeId(alerts: VisibleAlert[]): number {
  let id = Date.now();
  while (isShown(alerts, id)) id += 1;
  return id;
}

function display(
  state: AlertBannerPayload,
  request: AlertBannerRequest,
  once?: { onlyOnce: true },
) {
  const { visibleAlerts, dismissedAlerts } = state;
  const { id = freeId(visibleAlerts), onlyFor, ...rest } = request;
  if (isShown(visibleAlerts, id) || dismissedAlerts[id]) return state;
  const alert: VisibleAlert = {
    ...rest,
    ...once,
    id,
    onlyFor: onlyFor && new Set(onlyFor),
    animationStarted: false,
  };
  return { ...state, visibleAlerts: [...visibleAlerts, alert] };
}

function hide(state: AlertBannerPayload, fits: (alert: VisibleAlert) => boolean) {
  const first = state.visibleAlerts.find(fits);
  if (!first) return state;
  return {
    visibleAlerts: state.visibleAlerts.filter((alert) => !fits(alert)),
    dismissedAlerts: first.onlyOnce
      ? { ...state.dismissedAlerts, [first.id]: true as const }
      : state.dismissedAlerts,
  };
}

export const alertBannerPayload = reducer(initial, {
  [ActionTypes.DISPLAY_ALERT_BANNER]: (state, request: AlertBannerRequest) =>
    display(state, request),
  [ActionTypes.DISPLAY_ALERT_BANNER_ONCE]: (state, request: AlertBannerRequest) =>
    display(state, request, { onlyOnce: true }),
  [ActionTypes.HIDE_ALERT_BANNER]: (state, id: BannerId) => hide(state, (alert) => alert.id === id),
  [ActionTypes.HIDE_ALERT_BANNER_BY_TAG]: (state, tag: string) =>
    hide(state, (alert) => alert.tag === tag),
  [ActionTypes.ALERT_BANNER_FINISHED_FIRST_ANIMATION]: (state, id: BannerId) => ({
    ...state,
    visibleAlerts: state.visibleAlerts.map((alert) =>
      alert.id === id ? { ...alert, animationStarted: true } : alert,
    ),
  }),
  [ActionTypes.REMOVE_SCREEN_SPECIFIC_ALERTS]: (state, screen: string) =>
    state.visibleAlerts.every((alert) => stays(alert, screen))
      ? state
      : { ...state, visibleAlerts: state.visibleAlerts.filter((alert) => stays(alert, screen)) },
});

const stays = ({ onlyFor }: VisibleAlert, screen: string) => !onlyFor || onlyFor.has(screen);
