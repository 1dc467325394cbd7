import { useEffect, useState } from 'react';
import { onNotificationPermissionChange } from '@/platform/notifications';
import { enabled } from '@/session/pushNotifications';

/** Whether the system shows the app's notifications, also after the client has changed that there. */
export function useIsNotificationsTurnedOn() {
  const [isNotificationsTurnedOn, setTurnedOn] = useState<boolean>();
  useEffect(() => {
    const read = () => void enabled().then(setTurnedOn);
    read();
    return onNotificationPermissionChange(read);
  }, []);
  return {
    isNotificationsTurnedOn: isNotificationsTurnedOn ?? false,
    notificationPermissionsIsLoading: isNotificationsTurnedOn === undefined,
  };
}
