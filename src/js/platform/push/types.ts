export interface PushMessage {
  /** Present when the message is meant to be shown; without it only the app reads it. */
  notification?: { title?: string; body?: string };
  data?: Record<string, string>;
}

type Stop = () => void;

export interface Push {
  /** The address under which messages reach this device; null where no push service does. */
  token(): Promise<string | null>;
  /** The device is no longer reached, and the next token is a new one. */
  forgetToken(): Promise<void>;
  /** Messages that arrive while the app is in the foreground. */
  onMessage(listener: (message: PushMessage) => void): Stop;
  /** Messages that arrive while the app is in the background. */
  handleInBackground(handler: (message: PushMessage) => Promise<void>): void;
}

export type NotificationData = Record<string, string>;

/** What lies in the system's tray: a push, or a notification of the app's own. */
export interface ShownNotification {
  id: string;
  tag?: string;
  title?: string;
  body?: string;
  data?: NotificationData;
}
