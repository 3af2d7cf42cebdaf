import type { ViewProps } from 'react-native';

/** What lets a screen be left by a swipe from the left edge, where the system has no such gesture of its own for it. */
export function backSwipe(): ViewProps | undefined;
