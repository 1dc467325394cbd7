/** A notification as it arrives; any field may be missing, and senders add their own. */
export type RawNotification = {
  title?: string;
  message?: string;
  /** Whether the user pressed it. */
  userInteraction?: boolean;
  /** Whether it arrived while the app was in front. */
  foreground?: boolean;
  data?: Record<string, unknown> | string;
  [key: string]: unknown;
};

/** The house's feed names its pushes so; on Android the app itself shows those that come while it is in front. */
export const isFeedCampaign = (campaign: unknown): campaign is string =>
  typeof campaign === 'string' && campaign.startsWith('Feed_Notification');

export type PushListener = (notification: RawNotification) => void;
