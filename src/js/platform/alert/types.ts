export interface AlertButton {
  text: string;
  /** "cancel" is also what leaving the alert without a choice means. */
  style?: 'default' | 'cancel' | 'destructive';
  onPress?(): void;
}

/** The system's own alert: a title, a message below it, and buttons of which one closes it. */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
