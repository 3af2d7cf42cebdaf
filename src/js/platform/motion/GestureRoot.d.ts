import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

/**
 * Wraps every screen. On the phone it is the root that gestures need. In a browser it is a plain view: there a
 * view that follows a finger puts the library's own root around itself, and only its script carries the library.
 */
export const GestureRoot: ComponentType<ViewProps>;
