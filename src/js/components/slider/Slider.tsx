/*
 * Turns touches, arrow keys and accessibility actions into stepped values, and draws the thumb
 * from `value`. All three ways in end in `moveTo`, which rounds, limits and reports the number.
 * The slider keeps no value of its own, so the thumb moves only when the parent passes the new one
 * back. The measured width links finger positions to values and places the thumb.
 */
import { useRef, useState } from 'react';
import {
  type AccessibilityActionEvent,
  type DimensionValue,
  type GestureResponderEvent,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { BorderRadius, Color, ColorTheme } from '@/theme';

export interface SliderProps {
  value: number;
  min: number;
  max: number;
  step?: number;
  onChange: (value: number) => void;
  width?: DimensionValue;
  /** How high the track is. */
  trackSize?: number;
  thumbRadius?: number;
  thumbTintColor?: string;
  /** The track from the thumb to the end. */
  upperTrackColor?: string;
  disabled?: boolean;
  'aria-label'?: string;
}

const keySteps: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };
const actions = [{ name: 'decrement' }, { name: 'increment' }];

/** A number that a finger drags along a line. */
export function Slider(props: SliderProps) {
  const { value, min, max, step = 1, onChange, disabled, width = '100%' } = props;
  const { trackSize = 4, thumbRadius = 10, thumbTintColor = ColorTheme.BLUE_700 } = props;
  const [length, setLength] = useState(0);
  // Where the finger went down and the share of the range there. `grab` writes it and `drag` reads
  // it, and as a ref it outlives the renders that each new value causes.
  const grabbed = useRef({ at: 0, share: 0 });
  // An empty range gives 0 instead of a division by zero, and a value outside the range leaves the
  // thumb at an end. A value of 30 between 20 and 60 gives 0.25.
  const part = max > min ? Math.min(Math.max((value - min) / (max - min), 0), 1) : 0;
  const thumb = thumbRadius * 2;

  const moveTo = (wanted: number) => {
    // Steps are counted from `min`, not from zero: with `min` 5 and `step` 10, 22 becomes 5 + 2 *
    // 10 = 25. The limits come after the rounding, which can pass `max`; with `max` 22 the result
    // is 22, although it is off the steps.
    const stepped = min + Math.round((wanted - min) / step) * step;
    const next = Math.min(Math.max(stepped, min), max);
    // A finger that moves within one step reports nothing.
    if (next !== value) onChange(next);
  };
  const grab = ({ nativeEvent }: GestureResponderEvent) => {
    // The centre of the thumb travels from one radius after the start to one radius before the
    // end. With a length of 220 and a radius of 10, a touch at 60 gives 50 / 200 = 0.25. The lower
    // limit of 1 prevents a division by zero before the first layout.
    const share = (nativeEvent.locationX - thumbRadius) / Math.max(length - thumb, 1);
    grabbed.current = { at: nativeEvent.pageX, share };
    moveTo(min + share * (max - min));
  };
  const drag = ({ nativeEvent }: GestureResponderEvent) => {
    const { at, share } = grabbed.current;
    // Counts the whole way from the grab, not from the last move, so rounding to steps does not
    // add up.
    const moved = (nativeEvent.pageX - at) / Math.max(length - thumb, 1);
    moveTo(min + (share + moved) * (max - min));
  };
  const keyboard = {
    tabIndex: disabled ? -1 : 0,
    onKeyDown: (event: { key: string; preventDefault(): void }) => {
      const steps = keySteps[event.key];
      // Other keys, such as Tab, keep their usual effect. For an arrow that is used, the default
      // is prevented, or the page could scroll too.
      if (disabled || !steps) return;
      event.preventDefault();
      moveTo(value + steps * step);
    },
  } as ViewProps;

  return (
    <View
      {...keyboard}
      role="slider"
      aria-label={props['aria-label']}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-disabled={disabled}
      accessibilityActions={actions}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        moveTo(value + (nativeEvent.actionName === 'increment' ? step : -step))
      }
      onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => !disabled}
      onMoveShouldSetResponder={() => !disabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={drag}
      style={[styles.area, { width, height: Math.max(thumb, 44) }]}
    >
      <View
        style={[
          styles.track,
          { height: trackSize, backgroundColor: props.upperTrackColor ?? Color.background.secondary },
        ]}
      >
        <View style={[styles.passed, { width: `${part * 100}%` }]} />
      </View>
      <View
        style={[
          styles.thumb,
          { width: thumb, height: thumb, borderRadius: thumbRadius, backgroundColor: thumbTintColor },
          { left: part * Math.max(length - thumb, 0) },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // In a browser vertical swipes still scroll the page, and horizontal ones move the thumb.
  area: { justifyContent: 'center', touchAction: 'pan-y', cursor: 'pointer' } as ViewStyle,
  track: { borderRadius: BorderRadius.Mini, overflow: 'hidden', pointerEvents: 'none' },
  passed: { height: '100%', backgroundColor: ColorTheme.BLUE_700 },
  thumb: {
    position: 'absolute',
    pointerEvents: 'none',
    shadowColor: ColorTheme.BLACK_0_28,
    shadowOffset: { width: 0, height: 1 },
    shadowRadius: 4,
    shadowOpacity: 1,
    elevation: 2,
  },
});
