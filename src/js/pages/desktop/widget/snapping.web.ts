import type { ViewStyle } from 'react-native';
import type { snapping as Declared } from './snapping';

// A browser rests at elements, not at distances. A step that is only the gap is none that a finger would notice.
export const snapping: typeof Declared = ({ step, gap, inset }) =>
  step !== 'full' && step <= gap
    ? { list: {} }
    : {
        list: { style: { scrollSnapType: 'x mandatory', scrollPaddingLeft: inset } as ViewStyle },
        item: { scrollSnapAlign: 'start' } as ViewStyle,
      };
