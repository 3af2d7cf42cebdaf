export interface AlertButton {
  text: string;
  /** Closing the alert without a choice counts as a press on its "cancel" button. */
  style?: 'default' | 'cancel' | 'destructive';
  onPress?(): void;
}

/** The system's own alert: a title, a message below it, and buttons of which one closes it. */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
