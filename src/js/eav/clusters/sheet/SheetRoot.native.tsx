import { StyleSheet, View } from 'react-native';
import type { SheetRoot as Declared } from './SheetRoot';

// The gesture root of the screen also serves the sheet. Another one here would take all touches from the map:
// on Android it ignores `pointerEvents` (RNGestureHandlerRootViewManager.kt).
export const SheetRoot: typeof Declared = ({ children }) => <View style={styles.over}>{children}</View>;

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
