import type { ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';

/**
 * The root that gestures need around a screen. Its library is large and nothing before a session moves under the
 * finger, so it comes with the configurations.
 */
export const gestures: { Root: ComponentType<ViewProps> } = { Root: View };
