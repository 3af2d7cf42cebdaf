import { ActivityIndicator, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { type Transition, TransitionView } from '@/platform/motion';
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

const fade: Transition = { of: ['opacity'], duration: 300, delay: 50 };
const slide: Transition = { of: ['transform'], duration: 300, curve: 'ease-out' };

/** Always shows the state that its owner gives it. A press only asks the owner to change the state. */
export function MySwitch(props: MySwitchProps) {
  const { selected = false, disabled = false, loading, onSelectedChange, onToggle } = props;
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
      <View collapsable={false} style={styles.touchArea} />
      <View style={[styles.track, props.style]}>
        <TransitionView
          transition={fade}
          style={[styles.fill, disabled && styles.fillDisabled, { opacity: selected ? 1 : 0 }]}
        />
        <TransitionView
          transition={slide}
          style={[styles.knob, { transform: [{ translateX: selected ? 0 : -travel }] }]}
        >
          <TransitionView transition={fade} style={[styles.knobOff, { opacity: selected ? 0 : 1 }]} />
          {loading && (
            <ActivityIndicator
              size={14}
              color={selected ? ColorTheme.BLUE_600P : ColorTheme.WHITE}
              style={styles.spinner}
            />
          )}
        </TransitionView>
      </View>
    </Pressable>
  );
}
