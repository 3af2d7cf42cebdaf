import type { ReactElement } from 'react';

/** One button over the iOS keyboard of every text input that names `nativeID`; other systems draw none. */
export function KeyboardToolBar(props: {
  nativeID: string;
  /** "Готово" unless given. */
  title?: string;
  /** Dismisses the keyboard unless given. */
  onPress?: () => void;
}): ReactElement | null;
