import { observer } from 'mobx-react-lite';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { DefaultTextInputWithModel } from '@/components/inputs';
import type { MoneyValue } from '@/eav/forms';
import { ColorTheme, GlobalStyles } from '@/theme';
import { CurrencySign, type CurrencySignProps } from './CurrencySign';

interface Props extends Omit<CurrencySignProps, 'style'> {
  model: MoneyValue;
  onBlur?: () => void;
  otherTextInputProps?: TextInputProps;
  containerStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  hideSeparator?: boolean;
}

/** An amount with its currency before it. */
export const MoneyInput = observer(function MoneyInput({ model, hideSeparator = false, ...props }: Props) {
  const { editable = true } = props;
  return (
    <View style={[styles.row, props.containerStyle]}>
      <CurrencySign {...props} />
      {hideSeparator ? null : <View style={styles.separator} />}
      <DefaultTextInputWithModel
        model={model}
        style={[GlobalStyles.FieldText, GlobalStyles.TextWrapper, styles.input, props.textInputStyle]}
        editable={editable}
        otherProps={props.otherTextInputProps}
        onBlur={props.onBlur}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1 },
  separator: { width: 1, alignSelf: 'stretch', marginHorizontal: 8, backgroundColor: ColorTheme.BLACK_0_8 },
  input: { minWidth: 0 },
});
