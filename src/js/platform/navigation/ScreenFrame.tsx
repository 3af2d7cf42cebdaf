import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { Dimensions, Platform, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { SLIDE_TIME } from './NavigationTree';
import type { Motion, ShownComponent } from './Shown';
import type { ScreenProps } from './types';

const { width, height } = Dimensions.get('window');
const WIDTH = Math.round(width);
const PARALLAX = -50;

const slide = (from: number, to: number) => ({
  from: { transform: [{ translateX: from }] },
  to: { transform: [{ translateX: to }] },
});
const rise = (from: number, to: number) => ({
  from: { transform: [{ translateY: from }] },
  to: { transform: [{ translateY: to }] },
});
const fade = (from: number, to: number) => ({ from: { opacity: from }, to: { opacity: to } });

const slides = {
  enter: slide(WIDTH, 0),
  leave: slide(0, WIDTH),
  cover: slide(0, PARALLAX),
  uncover: slide(PARALLAX, 0),
};
const rises = { enter: rise(height, 0), leave: rise(0, height), cover: undefined, uncover: undefined };
const fades = { enter: fade(0, 1), leave: fade(1, 0), cover: undefined, uncover: undefined };

function movement(motion: Motion, animation: 'slide' | 'rise' | 'none', reduced: boolean) {
  if (motion === 'none' || animation === 'none') return undefined;
  const keyframes = (reduced ? fades : animation === 'rise' ? rises : slides)[motion];
  return (
    keyframes && {
      animationName: keyframes,
      animationDuration: SLIDE_TIME,
      animationTimingFunction: 'ease-out' as const,
      animationFillMode: 'both' as const,
    }
  );
}

// A covered list under "display: none" would come back at its top, so a browser only hides it.
const hidden = Platform.select({ web: { visibility: 'hidden' }, default: { display: 'none' } }) as ViewStyle;

interface Props {
  component: ShownComponent;
  covered: boolean;
  View: ComponentType<ScreenProps>;
  overlay?: boolean;
}

/** One shown component: where it stands, how it moves, and whether it can be seen and touched. */
export const ScreenFrame = observer(function ScreenFrame({
  component,
  covered,
  View,
  overlay,
}: Props): ReactNode {
  const reduced = useReducedMotion();
  const { motion, options, id } = component;
  const out = covered && motion === 'none';
  const touchable = !covered && motion !== 'leave';
  useEffect(() => {
    component.setMounted(true);
    return () => component.setMounted(false);
  }, [component]);
  return (
    <Animated.View
      pointerEvents={!touchable ? 'none' : overlay && !options.interceptTouchOutside ? 'box-none' : 'auto'}
      style={[
        StyleSheet.absoluteFill,
        { backgroundColor: options.backgroundColor ?? 'white' },
        movement(motion, options.animation ?? 'slide', reduced),
        out && hidden,
      ]}
    >
      <View {...component.passProps} componentId={id} />
    </Animated.View>
  );
});
