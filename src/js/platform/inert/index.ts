import type { ViewProps } from 'react-native';

/** Takes a view out of use: it is not read aloud, and in a browser neither keys nor presses reach what is in it. */
export const inert = (isInert: boolean) => ({ 'aria-hidden': isInert, inert: isInert }) as ViewProps;
