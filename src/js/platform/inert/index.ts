import type { ViewProps } from 'react-native';

/** Disables a view: screen readers skip it, and in a browser keys and presses do not reach its content. */
export const inert = (isInert: boolean) => ({ 'aria-hidden': isInert, inert: isInert }) as ViewProps;
