import { useState } from 'react';
import { NOTIFICATIONS_PERMISSIONS, TOGGLE_NOTIFICATIONS } from '@/api/notifications';
import { StringConstants } from '@/localisation/stringConstants';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { getNotificationPermission, type NotificationPermission } from '@/platform/notifications';
import { clientApiContext, runOperation, updateCached } from '@/session/graphqlClient';
import { usePersonalOperation } from '@/session/personalOperation';
import { askForNotifications } from '@/session/pushNotifications';
import { sessionGuard } from '@/session/sessionCounter';
import { useIsNotificationsTurnedOn } from './useIsNotificationsTurnedOn';

/** Tells the house what the client wants; screens hear of it once the house has taken it. */
async function tellHouse(notificationEnabled: boolean): Promise<void> {
  const sameSession = sessionGuard();
  const context = clientApiContext;
  const answer = await runOperation(TOGGLE_NOTIFICATIONS, { notificationEnabled }, { context });
  if (!sameSession()) return;
  if (!answer.ok) return showAlertBanner(StringConstants.somethingWentWrong());
  const { setPushNotificationPreference } = answer.value;
  updateCached(NOTIFICATIONS_PERMISSIONS, {}, ({ me }) => ({
    me: { ...me, pushNotificationPreference: setPushNotificationPreference },
  }));
}

/** Notifications come when the client wants them and their system shows them. */
export function useNotificationSetting() {
  const preference = usePersonalOperation(NOTIFICATIONS_PERMISSIONS, {});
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
    if (sameSession()) await tellHouse(isOn);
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
      void tellHouse(true);
    },
  };
}
