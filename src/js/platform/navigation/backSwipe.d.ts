import type { ViewProps } from 'react-native';

/** The handlers for going back by a swipe from the left edge. None where the system has its own gesture. */
export function backSwipe(): ViewProps | undefined;
