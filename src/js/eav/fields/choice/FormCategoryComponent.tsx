import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { SvgIcon } from '@/base/icons';
import type { AbstractFieldCategoryFormController, FieldViewProps } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { DefaultFieldCell, FloatingLabelContainer, labelMode } from '../frame';
import { categoryPicker } from './categoryPicker';

/** Options of a list, under a floating label. */
export const FormCategoryComponent = observer(function FormCategoryComponent(
  props: FieldViewProps<AbstractFieldCategoryFormController>,
) {
  const { controller } = props;
  const { store } = controller;
  return (
    <DefaultFieldCell
      model={controller}
      onPress={categoryPicker(props, controller.clearError)}
      RightComponent={<SvgIcon name="ChevroneDown" Stroke={ColorTheme.DARK_GREY} />}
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
