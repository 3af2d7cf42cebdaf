import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { SvgIcon } from '@/base/icons';
import type { AbstractFieldAddressFormController, FieldViewProps } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { DefaultFieldCell, FloatingLabelContainer, labelMode } from '../frame';
import { chooseAddress } from './chooseAddress';

/** An address under a floating label, without its metro stations. */
export const FormAddressComponent = observer(function FormAddressComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldAddressFormController>) {
  const { store } = controller;
  const { external_id } = controller.fieldOptions;
  const choose = () =>
    chooseAddress({ controller, onMapApply: (address) => onUpdate?.({ external_id, values: [address] }) });
  return (
    <DefaultFieldCell
      model={controller}
      onPress={choose}
      RightComponent={<SvgIcon name="RightCircle" Stroke={ColorTheme.DARK_GREY} />}
    >
      <FloatingLabelContainer
        controller={controller}
        label={controller.title ?? ''}
        isRaised={store.selected}
        mode={labelMode(controller)}
      >
        <Text style={[styles.value, Boolean(controller.errorText) && styles.wrong]}>{store.text}</Text>
      </FloatingLabelContainer>
    </DefaultFieldCell>
  );
});

const styles = StyleSheet.create({
  value: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], minHeight: 20, color: ColorTheme.BLACK },
  wrong: { color: ColorTheme.Red_600P },
});
