import { useEffect, useEffectEvent, useState } from 'react';
import { NOTIFICATIONS_PERMISSIONS, TOGGLE_NOTIFICATIONS } from '@/api/notifications';
import { showFailure } from '@/navigation/alertBanners/showFailure';
import { useComponentId } from '@/navigation/screenLifecycle';
import { useOnResume } from '@/navigation/useVisit';
import { getNotificationPermission, type NotificationPermission } from '@/platform/notifications';
import { clientApiContext, runOperation, updateCached } from '@/session/graphqlClient';
import { runOrder } from '@/session/orders';
import { usePersonalOperation } from '@/session/personalOperation';
import { askForNotifications } from '@/session/pushNotifications';
import { sessionGuard } from '@/session/sessionCounter';
import { useIsNotificationsTurnedOn } from './useIsNotificationsTurnedOn';

async function isWantedAtHouse(): Promise<boolean | undefined> {
  const options = { context: clientApiContext, fetchPolicy: 'no-cache' } as const;
  const answer = await runOperation(NOTIFICATIONS_PERMISSIONS, {}, options);
  return answer.ok ? answer.value.me.pushNotificationPreference.notificationEnabled : undefined;
}

/** Every screen that shows the wish hears of it. */
const keep = (notificationEnabled: boolean) =>
  updateCached(NOTIFICATIONS_PERMISSIONS, {}, ({ me }) => ({
    me: {
      ...me,
      pushNotificationPreference: { ...me.pushNotificationPreference, notificationEnabled },
    },
  }));

/** Grows with each order and each answer to one. */
let changes = 0;

/** It may have been changed elsewhere. What was asked before an order was taken undoes nothing. */
async function lookAgain(): Promise<void> {
  const sameSession = sessionGuard();
  const before = changes;
  const isWanted = await isWantedAtHouse();
  if (isWanted !== undefined && before === changes && sameSession()) keep(isWanted);
}

/** Tells the house what the client wants; screens hear of it once the house has taken it. */
async function tellHouse(notificationEnabled: boolean, componentId: string): Promise<void> {
  const sameSession = sessionGuard();
  changes += 1;
  const answer = await runOrder(
    TOGGLE_NOTIFICATIONS,
    { notificationEnabled },
    async () => (await isWantedAtHouse()) === notificationEnabled,
  );
  changes += 1;
  if (!sameSession()) return;
  if (!answer.ok) return showFailure(componentId);
  keep(answer.value?.setPushNotificationPreference.notificationEnabled ?? notificationEnabled);
}

/** Notifications come when the client wants them and their system shows them. */
export function useNotificationSetting() {
  const componentId = useComponentId();
  const preference = usePersonalOperation(NOTIFICATIONS_PERMISSIONS, {}, { autoRetry: true });
  const lookIfKnown = () => {
    if (preference.state === 'ready') void lookAgain();
  };
  const lookFirst = useEffectEvent(lookIfKnown);
  useEffect(() => lookFirst(), []);
  useOnResume(lookIfKnown);
  const { isNotificationsTurnedOn } = useIsNotificationsTurnedOn();
  /** What was just pressed, until it is settled. */
  const [pressed, setPressed] = useState<boolean>();
  const [needsSettings, setNeedsSettings] = useState(false);

  const isWanted =
    preference.state === 'ready' &&
    preference.data.me.pushNotificationPreference.notificationEnabled;

  async function change(isOn: boolean): Promise<void> {
    // The system may take any time to be answered.
    const sameSession = sessionGuard();
    // A system that gives no answer keeps nobody from saying what they want.
    const unlessBlocked = (answer: Promise<NotificationPermission>) =>
      answer.then((permission) => permission !== 'blocked').catch(() => true);
    if (isOn && !(await unlessBlocked(getNotificationPermission()))) return setNeedsSettings(true);
    if (isOn && !(await unlessBlocked(askForNotifications()))) return;
    if (sameSession()) await tellHouse(isOn, componentId);
  }

  return {
    preference,
    isOn: pressed ?? (isWanted && isNotificationsTurnedOn),
    isBusy: pressed !== undefined || preference.isLoading,
    press(isOn: boolean): void {
      setPressed(isOn);
      void change(isOn).finally(() => setPressed(undefined));
    },
    needsSettings,
    /** The wish counts from now on, and the switch shows it once the system allows it. */
    closeSettingsHelp(): void {
      setNeedsSettings(false);
      void tellHouse(true, componentId);
    },
  };
}
