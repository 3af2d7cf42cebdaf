import { PanResponder, Platform } from 'react-native';
import { navigationTree } from './NavigationTree';

/** The width of the edge. Pages have no content there, so sliders and selected texts keep their touches. */
const EDGE = 16;
const FAR_ENOUGH = 30;

// In the capture phase: else the view under the finger would keep the touch.
const { panHandlers } = PanResponder.create({
  onMoveShouldSetPanResponderCapture: (_, { numberActiveTouches, moveX, dx, dy }) =>
    numberActiveTouches === 1 && moveX - dx < EDGE && dx > FAR_ENOUGH && dx > 2 * Math.abs(dy),
  onPanResponderGrant: () => void navigationTree.handleBack(),
});

/** Android has its own gesture, and reports it like its Back button. */
export const backSwipe = () => (Platform.OS === 'ios' ? panHandlers : undefined);
