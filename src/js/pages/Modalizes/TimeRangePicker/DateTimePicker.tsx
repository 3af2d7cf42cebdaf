import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { Text } from '@/base/text';
import { DefaultMaskTextInput } from '@/components/maskedInput';
import { GlobalStyles } from '@/theme';
import type { DateTimePickerModel } from './DateTimePickerModel';

interface Props {
  model: DateTimePickerModel;
  style?: StyleProp<ViewStyle>;
  onBlur?: () => void;
}

export const DateTimePicker = observer(function DateTimePicker({ model, style, onBlur }: Props) {
  const { Left, isFocused } = model;
  const hasInputs = !model.isEmpty || isFocused;
  return (
    <View style={[styles.row, style]}>
      {Left ? <Text style={[styles.label, Left.style]}>{Left.text}</Text> : null}
      <AppearancePressable
        stateAppearancesType="dateTime"
        state={isFocused ? 'focused' : undefined}
        pressableContainerStyle={GlobalStyles.TextWrapper}
        style={styles.area}
        // With inputs the area has no press of its own: in a browser, presses on an input reach it, too.
        onPress={hasInputs ? undefined : model.focus}
        additionalPressableProps={hasInputs ? { role: undefined, tabIndex: -1 } : undefined}
      >
        {!hasInputs ? (
          <Text style={[GlobalStyles.FieldNotSet, GlobalStyles.TextWrapper]}>{model.placeholder}</Text>
        ) : (
          <>
            <DefaultMaskTextInput
              model={model.dateModel}
              style={[styles.input, styles.date]}
              onSubmitEditing={model.focusTime}
              onCompleteText={model.focusTime}
            />
            <DefaultMaskTextInput
              model={model.timeModel}
              style={[styles.input, styles.time]}
              onBlur={onBlur}
            />
            <AppearancePressable
              stateAppearancesType={isFocused ? 'icon_blue' : 'icon_gray'}
              Icon={{ name: 'CloseSquare' }}
              aria-label="Очистить дату"
              onPress={() => {
                model.unFocus();
                model.clear();
              }}
            />
          </>
        )}
      </AppearancePressable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  label: { ...GlobalStyles.FieldText, width: 24, flexShrink: 0 },
  area: { minHeight: 48, paddingHorizontal: 12, columnGap: 8 },
  input: { ...GlobalStyles.FieldText, padding: 0, minWidth: 0 },
  date: { width: 96 },
  time: { flex: 1 },
});
