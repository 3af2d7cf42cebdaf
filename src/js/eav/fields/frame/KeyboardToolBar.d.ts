import type { ReactElement } from 'react';

/** A button above the keyboard, only on iOS, for inputs with this id as their `inputAccessoryViewID`. */
export function KeyboardToolBar(props: {
  nativeID: string;
  /** By default "Готово". */
  title?: string;
  /** By default hides the keyboard. */
  onPress?: () => void;
}): ReactElement | null;
