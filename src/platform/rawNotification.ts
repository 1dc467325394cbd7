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

export type PushListener = (notification: RawNotification) => void;
