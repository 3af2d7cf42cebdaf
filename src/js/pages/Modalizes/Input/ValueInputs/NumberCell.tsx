import { StyleSheet, View } from 'react-native';
import { DefaultCellAppearances, DefaultCellSizeAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { Text } from '@/base/text';
import { FormattedNumberInput, usePressingTextInputProps } from '@/components/inputs';
import type { NumberTextInputProps } from '@/services/sheets';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  initialValue: number | null;
  onChangeValue: (value: number | null) => void;
  placeholder?: string;
  measurement?: string;
  format?: NumberTextInputProps;
}

/** One number's input in its box. */
export function NumberCell({ measurement, format, placeholder, ...value }: Props) {
  const { state, focus, blur, textInputProps } = usePressingTextInputProps();
  return (
    <View style={styles.equal}>
      <DefaultCell
        stateAppearances={DefaultCellAppearances.textInput}
        sizesAppearance={DefaultCellSizeAppearances.textInput}
        size="small"
        state={state}
        onPress={focus}
        Right={measurement ? <Text style={styles.measurement}>{measurement}</Text> : undefined}
      >
        <FormattedNumberInput
          {...format}
          {...value}
          {...textInputProps}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={ColorTheme.DARK_GREY}
          returnKeyType="done"
          onSubmitEditing={blur}
          style={styles.input}
        />
      </DefaultCell>
    </View>
  );
}

const styles = StyleSheet.create({
  equal: { flex: 1 },
  input: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['14_24'],
    color: ColorTheme.BLACK,
    padding: 0,
    minWidth: 0,
  },
  measurement: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.BLACK },
});
