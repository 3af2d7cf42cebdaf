import type { ViewProps } from 'react-native';

/**
 * For a view whose buttons are pressed while somebody types. A browser would move the focus to what is pressed, and a phone's
 * keyboard would go with it.
 */
export const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() } as ViewProps;
