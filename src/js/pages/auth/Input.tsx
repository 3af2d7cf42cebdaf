import { type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { Text, TextInput } from '@/base/text';
import { BorderRadius, Color, ColorTheme, Typography } from '@/theme';

export const ERROR_COLOR = Color.icon.warning;

interface Props extends Omit<TextInputProps, 'style'> {
  /** The style of the box together with the line of its error. */
  style?: StyleProp<ViewStyle>;
  errorMessage?: string;
  ref?: Ref<TextInput>;
}

/** One text field of the sign-in form. */
export function Input({ style, errorMessage, ...field }: Props) {
  const isPassword = field.textContentType === 'password';
  const [isHidden, setHidden] = useState(isPassword);
  return (
    <View style={style}>
      <View style={[styles.box, Boolean(errorMessage) && styles.wrong]}>
        <TextInput
          aria-label={field.placeholder}
          placeholderTextColor={Color.text.on_color_secondary}
          selectionColor={Color.text.on_color_primary}
          {...field}
          secureTextEntry={isHidden}
          style={styles.text}
        />
        {isPassword && (
          <AppearancePressable
            stateAppearancesType="icon"
            aria-label={isHidden ? 'Показать пароль' : 'Скрыть пароль'}
            Icon={{ name: isHidden ? 'EyeSlash' : 'Eye', props: { Stroke: Color.text.on_color_secondary } }}
            onPress={() => setHidden(!isHidden)}
          />
        )}
      </View>
      <View style={styles.line}>
        {Boolean(errorMessage) && (
          <Text role="alert" style={styles.error}>
            {`* ${errorMessage}`}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Color.border.on_color,
  },
  wrong: { borderColor: ERROR_COLOR },
  text: {
    ...Typography.paragraph.m,
    flex: 1,
    minWidth: 0,
    outlineWidth: 0,
    height: 46,
    color: Color.text.on_color_primary,
  },
  // High enough for an error, so that the form does not move when one appears.
  line: { minHeight: 28, paddingVertical: 4, alignItems: 'flex-start' },
  // With its own background: on the blue one of the page the text would be unreadable.
  error: {
    ...Typography.label_light.l,
    color: ERROR_COLOR,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: BorderRadius.Mini,
    backgroundColor: ColorTheme.GREY_PRIMARY,
    overflow: 'hidden',
  },
});
