import { StyleSheet, View } from 'react-native';
import type { SheetRoot as Declared } from './SheetRoot';

// The screen's root serves the sheet's gestures. One here would keep the map from every touch: Android's knows no
// `pointerEvents` (RNGestureHandlerRootViewManager.kt).
export const SheetRoot: typeof Declared = ({ children }) => <View style={styles.over}>{children}</View>;

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
