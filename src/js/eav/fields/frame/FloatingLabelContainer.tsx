import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import type { AbstractFilterFormController } from '@/eav/forms';
import { TransitionText } from '@/platform/motion';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

export const ELabelMode = { error: 'error', disable: 'disable', default: 'default' } as const;
export type LabelMode = keyof typeof ELabelMode;

export const labelModeStyle: Record<LabelMode, { color: string }> = {
  default: { color: ColorTheme.DARK_GREY },
  disable: { color: ColorTheme.LIGHT_GREY },
  error: { color: ColorTheme.Red_600P },
};

/** The mode of a field's label; some rows have an error of their own. */
export const labelMode = (
  { editable, errorText }: Pick<AbstractFilterFormController, 'editable' | 'errorText'>,
  isWrong = Boolean(errorText),
): LabelMode => (editable ? (isWrong ? 'error' : 'default') : 'disable');

interface Props {
  label: string;
  isRaised: boolean;
  controller: AbstractFilterFormController;
  required?: boolean;
  mode?: LabelMode;
  duration?: number;
  loweredLabelSizeKey?: keyof typeof FontSizeStyles;
  raisedLabelSizeKey?: keyof typeof FontSizeStyles;
  /** How far below the top the lowered label lies. */
  raisedLabelTopOffset?: number;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A label in the place of the value. When there is a value, the label becomes smaller and moves above it. */
export const FloatingLabelContainer = observer(function FloatingLabelContainer(props: Props) {
  const { label, isRaised, controller, mode = 'default', duration = 200 } = props;
  const { loweredLabelSizeKey = '14_20', raisedLabelSizeKey = '11_16', raisedLabelTopOffset = 6 } = props;
  return (
    <View style={props.containerStyle}>
      <TransitionText
        numberOfLines={1}
        transition={{ of: ['top', 'fontSize', 'lineHeight'], duration: duration }}
        style={[
          styles.label,
          labelModeStyle[mode],
          isRaised ? FontSizeStyles[raisedLabelSizeKey] : FontSizeStyles[loweredLabelSizeKey],
          { top: isRaised ? 0 : raisedLabelTopOffset },
        ]}
      >
        {label}
        {(controller.required || props.required) && <Text style={styles.mark}> *</Text>}
      </TransitionText>
      <View style={[styles.content, props.contentStyle]}>{props.children}</View>
    </View>
  );
});

const styles = StyleSheet.create({
  label: { position: 'absolute', left: 0, ...FontStylesInter.Regular },
  mark: { color: ColorTheme.Red_600P },
  content: { paddingTop: 16, zIndex: 100, overflow: 'hidden' },
});
