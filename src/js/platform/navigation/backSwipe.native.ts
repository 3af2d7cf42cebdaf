import { PanResponder, Platform } from 'react-native';
import { navigationTree } from './NavigationTree';

/** Pages begin 16 points from the edge. A slider or a marked text there keeps its finger. */
const EDGE = 16;
const FAR_ENOUGH = 30;

// Captured: whatever the finger came down on would keep it.
const { panHandlers } = PanResponder.create({
  onMoveShouldSetPanResponderCapture: (_, { numberActiveTouches, moveX, dx, dy }) =>
    numberActiveTouches === 1 && moveX - dx < EDGE && dx > FAR_ENOUGH && dx > 2 * Math.abs(dy),
  onPanResponderGrant: () => void navigationTree.handleBack(),
});

/** Android has a gesture of its own, and tells of it as of its Back button. */
export const backSwipe = () => (Platform.OS === 'ios' ? panHandlers : undefined);
