import { StyleSheet } from 'react-native';
import { BasicTextInput, type BasicTextInputProps } from '@/base/inputs';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props extends BasicTextInputProps {
  /** The unit at the right end. */
  measurement?: string;
}

export function MeasurementTextInput({ measurement, ...props }: Props) {
  return (
    <BasicTextInput
      {...props}
      CustomRight={measurement ? <Text style={styles.measurement}>{measurement}</Text> : props.CustomRight}
    />
  );
}

const styles = StyleSheet.create({
  measurement: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.BLACK },
});
