import { boolean, from, mutation, object, query, text } from './codec';

const preference = object({ notificationEnabled: boolean });

/** Whether the client wants to be notified; their devices must allow it, too (client API). */
export const NOTIFICATIONS_PERMISSIONS = query(
  'notificationsPermissions',
  {},
  { me: object({ userId: text, pushNotificationPreference: preference }) },
);

export const TOGGLE_NOTIFICATIONS = mutation(
  'setPushNotificationPreferenceMutation',
  { notificationEnabled: 'Boolean!' },
  {
    setPushNotificationPreference: from(
      'setPushNotificationPreference(notificationEnabled: $notificationEnabled)',
      preference,
    ),
  },
);
