import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TransitionView } from '@/platform/motion';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';
import { SLIDE } from './types';
import type { Underline } from './Underline';

interface Props {
  line: Underline;
  style?: StyleProp<ViewStyle>;
  paddingHorizontal?: number;
  color?: string;
}

/** The line under the chosen tab. It moves without redrawing the strip, and hides until it has a place. */
export const Indicator = observer(function Indicator({ line, style, paddingHorizontal = 0, color }: Props) {
  const { place } = line;
  return (
    <View style={styles.box}>
      {place && (
        <TransitionView
          transition={slide}
          style={[
            styles.line,
            {
              backgroundColor: color ?? ColorTheme.BLUE_100P,
              left: place.x - paddingHorizontal,
              width: place.width,
            },
            style,
          ]}
        />
      )}
    </View>
  );
});

const slide = { of: ['left', 'width'], duration: SLIDE } as const;

const styles = StyleSheet.create({
  box: { height: 28 },
  line: {
    position: 'absolute',
    top: 25,
    height: 3,
    borderTopLeftRadius: 2,
    borderTopRightRadius: 2,
    paddingRight: DEFAULT_SPACING * 4,
  },
});
