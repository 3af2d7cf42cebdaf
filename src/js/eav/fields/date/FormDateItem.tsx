import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { SvgIcon } from '@/base/icons';
import type { AbstractFieldDateFormController, DateValue } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { DefaultFieldCell, FloatingLabelContainer, labelMode } from '../frame';
import { chooseDate, insistsOnDate } from './dateSheet';

interface Props {
  controller: AbstractFieldDateFormController;
  item: DateValue;
  index: number;
  onUpdate: () => void;
  /** Set for every row but the last, under which the field's error stands. */
  isIgnoreError: boolean;
}

/** One date of a field, under a floating label. */
export const FormDateItem = observer(function FormDateItem({ controller, item, index, ...props }: Props) {
  const ownError = controller.error.values?.[index];
  const isWrong = Boolean(ownError);
  const choose = () =>
    chooseDate({
      controller,
      value: item,
      needToCheckBeforeApply: insistsOnDate(controller),
      onNewTimeRange: (range) => {
        item.clear();
        item.setTimeRange(range);
        props.onUpdate();
      },
    });
  return (
    <DefaultFieldCell
      model={controller}
      customErrorMessage={ownError}
      isIgnoreError={props.isIgnoreError}
      onPress={choose}
      RightComponent={<SvgIcon name="Calendar" Stroke={ColorTheme.DARK_GREY} />}
    >
      <FloatingLabelContainer
        controller={controller}
        label={controller.title ?? ''}
        isRaised={item.selected}
        mode={labelMode(controller, isWrong)}
      >
        <Text style={[styles.value, isWrong && styles.wrong]}>{item.text?.trim()}</Text>
      </FloatingLabelContainer>
    </DefaultFieldCell>
  );
});

const styles = StyleSheet.create({
  value: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], minHeight: 20, color: ColorTheme.BLACK },
  wrong: { color: ColorTheme.Red_600P },
});
