import { LayoutAnimation } from 'react-native';
import { observable } from '@/core/stores/observable';
import { announce, announceUrgent } from '@/platform/accessibility';
import { animationDidStart, hideAlertBanner } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import type { VisibleAlert } from '@/session/globalStore/reducers/alertBanners';
import { countTime, isInFront, isReadable } from '@/platform/timeInFront';

type AlertId = VisibleAlert['id'];

export const entryTime = 225;
export const exitTime = 195;
const defaultDuration = 5000;

/** Calls off the next step of each alert. Every open screen draws a banner of its own, but the time is one. */
const steps = new Map<AlertId, () => void>();

export const leavingAlerts = observable<ReadonlySet<AlertId>>(new Set());

const isVisible = (id: AlertId) =>
  store.getState().alertBannerPayload.visibleAlerts.some((alert) => alert.id === id);

/** Takes the next step unless the alert was removed meanwhile, as by a change of screen. */
const after = (id: AlertId, time: number, step: () => void, fits = isInFront) =>
  void steps.set(
    id,
    countTime(fits, time, () => {
      if (isVisible(id)) step();
      else forget(id);
    }),
  );

function forget(id: AlertId): void {
  steps.get(id)?.();
  steps.delete(id);
  leavingAlerts.set(new Set([...leavingAlerts.get()].filter((leaving) => leaving !== id)));
}

/** Called when a banner goes: the next alert of the same id has a time of its own. */
export function endRemovedAlert(id: AlertId): void {
  if (!isVisible(id)) forget(id);
}

/** Called by every banner of an alert that is drawn; the first one starts its time. */
export function startAlert(alert: VisibleAlert): void {
  const { id, label, forced, isUrgent, duration = defaultDuration } = alert;
  if (steps.has(id)) return;
  after(id, entryTime, () => {
    store.dispatch(animationDidStart(id));
    (isUrgent ? announceUrgent : announce)(label);
    if (!forced) after(id, duration, () => closeAlert(alert), isReadable);
  });
}

/** Lets the banners of an alert slide away, then removes it. */
export function closeAlert(alert: VisibleAlert): void {
  steps.get(alert.id)?.();
  leavingAlerts.set(new Set([...leavingAlerts.get(), alert.id]));
  after(alert.id, exitTime, () => finishAlert(alert));
}

export function finishAlert({ id, onClose }: VisibleAlert): void {
  forget(id);
  if (!isVisible(id)) return;
  LayoutAnimation.configureNext(LayoutAnimation.Presets.spring);
  store.dispatch(hideAlertBanner(id));
  onClose?.();
}
