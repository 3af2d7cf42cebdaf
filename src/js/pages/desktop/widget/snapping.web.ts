import type { ViewStyle } from 'react-native';
import type { snapping as Declared } from './snapping';

// A browser snaps to elements, not to intervals. If the step is only the gap, no snapping is needed.
export const snapping: typeof Declared = ({ step, gap, inset }) =>
  step !== 'full' && step <= gap
    ? { list: {} }
    : {
        list: { style: { scrollSnapType: 'x mandatory', scrollPaddingLeft: inset } as ViewStyle },
        item: { scrollSnapAlign: 'start' } as ViewStyle,
      };
