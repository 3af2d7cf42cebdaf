import type { ViewProps } from 'react-native';

/**
 * For a view whose buttons are pressed while the user types. A browser would move the focus from the input to
 * the button, and a phone's keyboard would close.
 */
export const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() } as ViewProps;
