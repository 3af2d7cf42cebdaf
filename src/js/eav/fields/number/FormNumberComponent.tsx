import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { DefaultTextInputWithModel, usePressingTextInputProps } from '@/components/inputs';
import type { AbstractFieldNumberFormController, FieldViewProps } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { DefaultFieldCell, FloatingLabelContainer, labelMode, useIdleReport, useReport } from '../frame';
import { keepInRange } from './keepInRange';
import { RangeSlider } from './RangeSlider';

interface Props extends FieldViewProps<AbstractFieldNumberFormController> {
  style?: StyleProp<ViewStyle>;
}

/** A number under a floating label. If it has a range, there is also a slider. */
export const FormNumberComponent = observer(function FormNumberComponent({ style, ...props }: Props) {
  const { controller } = props;
  const { store, editable, measurement, range } = controller;
  const { state, focus, textInputProps } = usePressingTextInputProps();
  const reportValues = useReport(props, 'textInputWithFetch');
  const report = useCallback((text: string) => reportValues([text]), [reportValues]);
  const getText = useCallback(() => store.value, [store]);
  useIdleReport({ controller, state, getText, report });

  const leave = () => {
    if (controller.fieldOptions.clearErrorOnBlur !== false) controller.clearError();
    textInputProps.onBlur();
    if (range && editable) keepInRange(store.model, range);
  };
  return (
    <DefaultFieldCell
      model={controller}
      style={style}
      LeftButtons={informationButton(controller)}
      typed
      onPress={focus}
    >
      <FloatingLabelContainer
        controller={controller}
        label={controller.title ?? ''}
        isRaised={store.value !== '' || state === 'focused'}
        mode={labelMode(controller)}
      >
        <View style={GlobalStyles.CenterRow}>
          <DefaultTextInputWithModel
            model={store.model}
            aria-label={controller.title}
            placeholder=""
            style={[GlobalStyles.TextWrapper, styles.input, !editable && styles.readOnly]}
            {...textInputProps}
            onBlur={leave}
          />
          {measurement ? <Text style={styles.measurement}>{measurement}</Text> : null}
        </View>
      </FloatingLabelContainer>
      {range?.max ? <RangeSlider controller={controller} min={range.min ?? 0} max={range.max} /> : null}
    </DefaultFieldCell>
  );
});

function informationButton({ appearance }: AbstractFieldNumberFormController) {
  if (!appearance.InformationModal) return [];
  const { ItemComponent, ItemData } = appearance.InformationModal;
  return [<ItemComponent key="information" data={ItemData as never} />];
}

const styles = StyleSheet.create({
  input: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], minWidth: 0 },
  readOnly: { color: ColorTheme.LIGHT_GREY },
  measurement: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
});
