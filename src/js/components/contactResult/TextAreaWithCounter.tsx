import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { GrowingTextInput } from '@/components/growingInput';
import { ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';

export const MIN_RESULT_LENGTH = 15;

interface Props extends ComponentProps<typeof GrowingTextInput> {
  value: string;
  minLength?: number;
  error?: boolean;
  /** Called when an input that shows an error gets the focus or is edited. */
  cleanError?: () => void;
}

/** A text with a minimum length. Spaces around it do not count. */
export function TextAreaWithCounter({ minLength = MIN_RESULT_LENGTH, error, cleanError, ...input }: Props) {
  const count = input.value.trim().length;
  const look = count >= minLength ? styles.enough : error && count > 0 ? styles.wrong : styles.short;
  return (
    <View style={styles.row}>
      <GrowingTextInput
        aria-label={input.placeholder}
        {...input}
        style={styles.input}
        placeholderTextColor={error ? ColorTheme.Red_600P : ColorTheme.GREY}
        onChangeText={(text) => {
          if (error) cleanError?.();
          input.onChangeText?.(text);
        }}
        onFocus={(event) => {
          if (error) cleanError?.();
          input.onFocus?.(event);
        }}
      />
      <Text style={[styles.counter, look]}>{`${minLength} / ${count}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', columnGap: 8, padding: 8 },
  input: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['16_24'],
    flex: 1,
    minHeight: 72,
    padding: 0,
    textAlignVertical: 'top',
    color: ColorTheme.BLACK,
  },
  counter: {
    ...Typography.label.l,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
    overflow: 'hidden',
  },
  enough: { backgroundColor: ColorTheme.Green_50, color: ColorTheme.Green_600 },
  short: { backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY, color: ColorTheme.GREY },
  wrong: { backgroundColor: ColorTheme.Red_50, color: ColorTheme.Red_600P },
});
