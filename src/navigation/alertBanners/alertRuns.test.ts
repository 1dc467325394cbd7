import { AccessibilityInfo } from 'react-native';
import * as appState from '@/platform/appState';
import { addBackLayer } from '@/platform/backChain';
import { signedOut } from '@/session/events';
import { hideAlertBannerByTag } from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import { startNextSession } from '@/session/sessionCounter';
import { closeAlert, endRemovedAlert, finishAlert, startAlert } from './alertRuns';
import { showAlertBanner } from './showAlertBanner';

jest.useFakeTimers();

const visible = () => store.getState().alertBannerPayload.visibleAlerts;

function shown(options: Parameters<typeof showAlertBanner>[1] = {}) {
  const onClose = jest.fn();
  showAlertBanner('A message', { onClose, ...options });
  const alert = visible().at(-1);
  if (!alert) throw new Error('Not shown');
  // Every open screen draws the same alert.
  startAlert(alert);
  startAlert(alert);
  return { alert, onClose };
}

it('gives an alert one time on all screens, reads it out, and tells once that it has gone', () => {
  const { alert, onClose } = shown();
  jest.advanceTimersByTime(225);
  expect(visible()[0]?.animationStarted).toBe(true);
  expect(jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls).toEqual([
    ['A message'],
  ]);
  startAlert(alert);
  jest.advanceTimersByTime(5000 + 194);
  expect(visible()).toHaveLength(1);
  jest.advanceTimersByTime(1);
  expect(visible()).toHaveLength(0);
  expect(onClose).toHaveBeenCalledTimes(1);
});

it('says urgently what nobody may miss', () => {
  const urgent = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  shown({ isUrgent: true });
  jest.advanceTimersByTime(225);
  expect(urgent.mock.calls).toEqual([['A message', { priority: 'high' }]]);
  jest.advanceTimersByTime(60_000);
});

it('waits for those who can’t read it: behind another app, or beneath a sheet', () => {
  const state = jest.spyOn(appState, 'getAppState');
  let hearState = () => {};
  const listened = jest.spyOn(appState, 'onAppStateChange').mockImplementation((listener) => {
    hearState = () => listener(appState.getAppState());
    return () => {};
  });
  const turn = (next: appState.AppStateText) => {
    state.mockReturnValue(next);
    hearState();
  };
  const announced = jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear();
  turn('background');
  shown();
  jest.advanceTimersByTime(60_000);
  expect(announced).not.toHaveBeenCalled();
  turn('active');
  jest.advanceTimersByTime(225 + 3000);
  expect(announced).toHaveBeenCalledTimes(1);
  const closeSheet = addBackLayer(() => {});
  jest.advanceTimersByTime(60_000);
  closeSheet();
  jest.advanceTimersByTime(2000 + 194);
  expect(visible()).toHaveLength(1);
  jest.advanceTimersByTime(1);
  expect(visible()).toHaveLength(0);
  state.mockRestore();
  listened.mockRestore();
});

it('keeps a forced alert until its button is pressed, however often', () => {
  const { alert, onClose } = shown({ forced: true });
  jest.advanceTimersByTime(60_000);
  expect(visible()).toHaveLength(1);
  closeAlert(alert);
  closeAlert(alert);
  jest.advanceTimersByTime(195);
  finishAlert(alert);
  expect(visible()).toHaveLength(0);
  expect(onClose).toHaveBeenCalledTimes(1);
});

it('says nothing of an alert that others have removed, and starts its successor anew', () => {
  const options = { id: 'offline', tag: 'offline' };
  const { alert, onClose } = shown(options);
  jest.advanceTimersByTime(4000);
  store.dispatch(hideAlertBannerByTag('offline'));
  endRemovedAlert(alert.id);
  shown(options);
  jest.advanceTimersByTime(4000);
  expect(visible()).toHaveLength(1);
  expect(onClose).not.toHaveBeenCalled();
  jest.advanceTimersByTime(2000);
  expect(visible()).toHaveLength(0);
});

it('says the same once, with a time of its own, however many things have failed', () => {
  const first = shown().alert;
  jest.advanceTimersByTime(4000);
  const { alert } = shown();
  endRemovedAlert(first.id);
  expect(visible()).toEqual([alert]);
  jest.advanceTimersByTime(4000);
  expect(visible()).toHaveLength(1);
  jest.advanceTimersByTime(2000);
  expect(visible()).toHaveLength(0);
});

it('says to nobody who signs in what was said to others, but that a session is over to who has left', () => {
  shown();
  startNextSession();
  showAlertBanner('Log in');
  void signedOut.emit();
  expect(visible().map(({ label }) => label)).toEqual(['Log in']);
  startNextSession();
  void signedOut.emit();
  expect(visible()).toEqual([]);
});
