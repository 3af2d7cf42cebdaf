import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { type IconName, SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { AbstractFilterFormController } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { DefaultFieldCell } from './DefaultFieldCell';
import { FloatingLabelContainer, labelMode } from './FloatingLabelContainer';

interface Props
  extends Pick<ComponentProps<typeof DefaultFieldCell>, 'onPress' | 'customErrorMessage' | 'isIgnoreError'> {
  controller: AbstractFilterFormController;
  /** The value's text. Undefined while the field is empty. */
  text?: string;
  /** The icon shows what a press opens. */
  iconName: IconName;
  /** Whether the row has an error of its own. */
  isWrong?: boolean;
}

/** A value that is chosen and not typed, under a floating label. */
export const FloatingValueCell = observer(function FloatingValueCell(props: Props) {
  const { controller, text, iconName, isWrong = Boolean(controller.errorText), ...cell } = props;
  return (
    <DefaultFieldCell
      {...cell}
      model={controller}
      RightComponent={<SvgIcon name={iconName} Stroke={ColorTheme.DARK_GREY} />}
    >
      <FloatingLabelContainer
        controller={controller}
        label={controller.title ?? ''}
        isRaised={text !== undefined}
        mode={labelMode(controller, isWrong)}
      >
        <Text style={[styles.value, isWrong && styles.wrong]}>{text}</Text>
      </FloatingLabelContainer>
    </DefaultFieldCell>
  );
});

const styles = StyleSheet.create({
  value: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], minHeight: 20, color: ColorTheme.BLACK },
  wrong: { color: ColorTheme.Red_600P },
});
