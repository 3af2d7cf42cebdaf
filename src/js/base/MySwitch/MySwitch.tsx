import { useEffect } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { ColorTheme } from '@/theme';
import { styles, travel } from './MySwitch.styles';

export interface MySwitchProps {
  selected?: boolean;
  disabled?: boolean;
  loading?: boolean;
  onSelectedChange?(selected: boolean): void;
  onToggle?(): void;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader says: the switch itself shows no text. */
  'aria-label'?: string;
}

const fillOf = (selected: boolean) => (selected ? 1 : 0);
const marginOf = (selected: boolean) => (selected ? 0 : travel);

/** Always draws the state that it is given; a press only asks its owner to flip it. */
export function MySwitch(props: MySwitchProps) {
  const { selected = false, disabled = false, loading, onSelectedChange, onToggle } = props;
  const fill = useSharedValue(fillOf(selected));
  const margin = useSharedValue(marginOf(selected));

  useEffect(() => {
    margin.value = withSpring(marginOf(selected), { damping: 100 });
    fill.value = withDelay(50, withTiming(fillOf(selected)));
  }, [selected, fill, margin]);

  const fillStyle = useAnimatedStyle(() => ({ opacity: fill.value }));
  const knobStyle = useAnimatedStyle(() => ({ marginRight: margin.value }));
  const knobOffStyle = useAnimatedStyle(() => ({ opacity: 1 - fill.value }));

  const toggle = () => {
    onToggle?.();
    onSelectedChange?.(!selected);
  };

  return (
    <Pressable
      role="switch"
      aria-checked={selected}
      aria-label={props['aria-label']}
      disabled={disabled}
      onPress={toggle}
      style={styles.pressable}
    >
      <View style={styles.touchArea} />
      <View style={[styles.track, props.style]}>
        <Animated.View style={[styles.fill, disabled && styles.fillDisabled, fillStyle]} />
        <Animated.View style={[styles.knob, knobStyle]}>
          <Animated.View style={[styles.knobOff, knobOffStyle]} />
          {loading && (
            <ActivityIndicator
              size={14}
              color={selected ? ColorTheme.BLUE_600P : ColorTheme.WHITE}
              style={styles.spinner}
            />
          )}
        </Animated.View>
      </View>
    </Pressable>
  );
}
