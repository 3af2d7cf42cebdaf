import { type ReactNode, useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { buttonRole, HitArea, switchedOff } from '@/base/appearance';
import {
  type ButtonSize,
  mixStyles,
  type StyleRecord,
  type UtilityAppearance,
} from '@/base/appearance/utility';
import { Text } from '@/base/text';

export interface ButtonProps {
  appearance: UtilityAppearance;
  title?: string;
  onPress?: PressableProps['onPress'];
  disabled?: boolean;
  isSelected?: boolean;
  size?: ButtonSize;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textProps?: TextProps;
  loading?: boolean;
  pressable?: boolean;
  children?: (drawn: {
    style: StyleRecord;
    textStyle: StyleRecord;
    sizes: UtilityAppearance['default']['sizes'];
  }) => ReactNode;
  testID?: string;
  /** What a screen reader says where there is no title. */
  'aria-label'?: string;
}

/** A button in one of the utility-class appearances, whose state styles win over the caller's. */
export function Button(props: ButtonProps) {
  const { appearance, title, disabled, isSelected, size = 'default', loading, pressable, children } = props;
  const [pressed, setPressed] = useState(false);

  const { sizes } = appearance.default;
  const look = (part: 'style' | 'textStyle', own: StyleProp<ViewStyle | TextStyle>) =>
    mixStyles(
      [appearance.default[part], sizes[size]?.[part], StyleSheet.flatten(own) as StyleRecord],
      [
        [appearance.selected[part], isSelected],
        [appearance.pressed[part], pressed],
        [appearance.disabled[part], disabled],
      ],
    );
  const style = look('style', props.style);
  const textStyle = look('textStyle', props.textStyle);
  const passive = pressable === false;

  return (
    <Pressable
      testID={props.testID}
      {...buttonRole(!passive)}
      aria-label={props['aria-label'] ?? title}
      style={style}
      disabled={disabled || (passive && switchedOff)}
      onPress={props.onPress}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
    >
      {!disabled && !passive && <HitArea />}
      {loading ? (
        <ActivityIndicator aria-hidden color="white" />
      ) : children ? (
        children({ style, textStyle, sizes })
      ) : (
        <Text {...props.textProps} style={textStyle}>
          {title}
        </Text>
      )}
    </Pressable>
  );
}
