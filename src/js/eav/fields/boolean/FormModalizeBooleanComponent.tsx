/*
 * Draws a boolean field whose label floats above the chosen option's text. A press opens the
 * options through `booleanSheet`, and the store's selection then decides both the label's position
 * and the content.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { AbstractFieldBooleanFormController, FieldViewProps } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { DefaultFieldCell, FloatingLabelContainer, labelMode } from '../frame';
import { booleanSheet } from './booleanSheet';

/** One of two options, under a floating label. */
export const FormModalizeBooleanComponent = observer(function FormModalizeBooleanComponent(
  props: FieldViewProps<AbstractFieldBooleanFormController>,
) {
  // `props` is kept whole because `booleanSheet` needs `onUpdate` from it as well as the
  // controller.
  const { controller } = props;
  const { store } = controller;
  // `booleanSheet` runs on each render but only returns the press handler; the sheet opens on the
  // press. `clearError` is handed over without its controller, so it has to work when called as a
  // plain function. With nothing selected the label is not raised, there is no content, and
  // `empty` adds the top margin.
  return (
    <DefaultFieldCell
      model={controller}
      onPress={booleanSheet(props, controller.clearError)}
      RightComponent={<SvgIcon name="ChevroneDown" Stroke={ColorTheme.DARK_GREY} />}
    >
      <FloatingLabelContainer
        controller={controller}
        label={controller.title ?? ''}
        isRaised={store.selected}
        mode={labelMode(controller)}
        contentStyle={!store.selected && styles.empty}
      >
        {store.selected ? <Text style={styles.value}>{store.text}</Text> : null}
      </FloatingLabelContainer>
    </DefaultFieldCell>
  );
});

const styles = StyleSheet.create({
  empty: { marginTop: 16 },
  value: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
});
