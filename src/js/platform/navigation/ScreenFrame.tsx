import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { inert } from '../inert';
import { KeyframesView, useReducedMotion } from '../motion';
import { backSwipe } from './backSwipe';
import { movementOf } from './movements';
import type { ShownComponent } from './Shown';
import type { ScreenProps } from './types';

// Still laid out: under "display: none" a browser's list comes back at its top, and iOS drops the native views.
export const hidden = Platform.select({
  // `contentVisibility` lets the browser skip hidden screens when a new style rule makes it check the page.
  web: { visibility: 'hidden', contentVisibility: 'hidden' },
  default: { opacity: 0 },
}) as ViewStyle;

interface Props {
  component: ShownComponent;
  covered: boolean;
  /** Whether it lies over another screen of its stack. */
  pushed?: boolean;
  View: ComponentType<ScreenProps>;
  overlay?: boolean;
}

/** One shown component: where it stands, how it moves, and whether it can be seen and touched. */
export const ScreenFrame = observer(function ScreenFrame({
  component,
  covered,
  pushed,
  View,
  overlay,
}: Props): ReactNode {
  const { motion, options, id } = component;
  const out = covered && motion === 'none';
  const touchable = !covered && motion !== 'leave';
  useEffect(() => {
    component.setMounted(true);
    return () => component.setMounted(false);
  }, [component]);
  return (
    <KeyframesView
      testID={motion === 'none' ? undefined : 'navigating'}
      movement={movementOf(motion, options.animation, useReducedMotion())}
      pointerEvents={!touchable ? 'none' : overlay && !options.interceptTouchOutside ? 'box-none' : 'auto'}
      {...inert(!touchable)}
      {...(pushed && options.backSwipe !== false && backSwipe())}
      style={[
        StyleSheet.absoluteFill,
        { backgroundColor: options.backgroundColor ?? 'white' },
        out && hidden,
      ]}
    >
      <View {...component.passProps} componentId={id} />
    </KeyframesView>
  );
});
