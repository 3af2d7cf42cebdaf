import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { BorderRadius, Color, Typography } from '@/theme';

export enum EActionLabelState {
  danger = 0,
  warning = 1,
  success = 2,
  neutral = 3,
}

export const ACTION_LABEL_STYLES_FOR_STATE: Record<EActionLabelState, ViewStyle> = {
  [EActionLabelState.neutral]: { backgroundColor: Color.accent_layer.accent_enabled },
  [EActionLabelState.warning]: { backgroundColor: Color.accent_layer.warning_enabled },
  [EActionLabelState.success]: { backgroundColor: Color.accent_layer.success_enabled },
  [EActionLabelState.danger]: { backgroundColor: Color.accent_layer.error_enabled },
};

interface Props {
  title: string;
  state?: EActionLabelState;
  style?: StyleProp<ViewStyle>;
  /** Drawn after the title, in the same line. */
  children?: ReactNode;
}

/** A few words on a coloured background. */
export const ActionLabel = ({ title, state = EActionLabelState.neutral, style, children }: Props) => (
  <View style={[styles.box, ACTION_LABEL_STYLES_FOR_STATE[state], style]}>
    <Text numberOfLines={1} style={styles.text}>
      {title}
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: {
    alignSelf: 'flex-start',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: BorderRadius.Default,
  },
  text: { ...Typography.label.l, color: Color.text.on_color_primary },
});
