import { observer } from 'mobx-react-lite';
import { createContext, type ReactNode, use } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable, type AppearancePressableProps, Appearances, HitArea } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { useErrorAnimation, useLayoutReport } from '@/eav/cells';
import type { AbstractFilterFormController } from '@/eav/forms';
import { KeyframesView, type Movement } from '@/platform/motion';
import { toTextModalize } from '@/services/sheets';
import {
  ColorTheme,
  DEFAULT_SPACING,
  FontSizeStyles,
  FontStylesInter,
  GlobalStyles,
  ICON_SIZE,
} from '@/theme';
import { useSharedBoxStyle } from './SharedBox';

interface Props {
  model: AbstractFilterFormController;
  children?: ReactNode;
  onPress?: () => void;
  /** Shows that the cell is pressed. */
  animatedPressing?: boolean;
  LeftButtons?: readonly ReactNode[];
  RightComponent?: ReactNode;
  /** Shown instead of the field's error, even if it is empty. */
  customErrorMessage?: string;
  isIgnoreError?: boolean;
  alignCenter?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** The cell contains a text input, and is no button itself. */
  typed?: boolean;
}

/** Whether the view is a row of a field. The list of rows then reports the layout of the whole field. */
export const RowOfField = createContext(false);

const restingOnly = { default: Appearances.DefaultFieldCell.default };
const typedInto: AppearancePressableProps['additionalPressableProps'] = { role: undefined, tabIndex: -1 };

/** The frame of every field with a floating label. */
export const DefaultFieldCell = observer(function DefaultFieldCell(props: Props) {
  const { model, animatedPressing = false, LeftButtons = [], alignCenter = true } = props;
  const isRow = use(RowOfField);
  const onLayout = useLayoutReport(isRow ? undefined : model.onLayout);
  const inSharedBox = useSharedBoxStyle();
  useErrorAnimation(model);
  // A row does not show the errors of other rows.
  const fieldError = isRow ? model.error.value : model.errorText;
  const error = props.isIgnoreError ? undefined : (props.customErrorMessage ?? fieldError);
  const { hint } = model.appearance;
  return (
    <View style={props.style} onLayout={onLayout}>
      <AppearancePressable
        holdsButtons
        testID={props.testID}
        stateAppearances={animatedPressing ? Appearances.DefaultFieldCell : restingOnly}
        pressable={model.editable}
        onPress={props.onPress}
        additionalPressableProps={props.typed ? typedInto : undefined}
        style={[styles.cell, inSharedBox]}
      >
        <View style={[styles.row, alignCenter && styles.centred, props.contentContainerStyle]}>
          {hint ? <DefaultFieldCellHintIcon text={hint} isError={Boolean(error)} /> : null}
          {LeftButtons.length > 0 && (
            <View style={styles.left}>
              {LeftButtons.map((button, index) => (
                <View key={index}>{button}</View>
              ))}
            </View>
          )}
          <View style={styles.content}>{props.children}</View>
          {props.RightComponent}
        </View>
        {error ? (
          <KeyframesView movement={fromAbove}>
            <Text role="alert" style={styles.error}>
              {error}
            </Text>
          </KeyframesView>
        ) : null}
      </AppearancePressable>
    </View>
  );
});

const fromAbove: Movement = {
  duration: 200,
  keyframes: {
    '0%': { opacity: 0, transform: [{ translateY: -DEFAULT_SPACING * 2 }] },
    '100%': { opacity: 1, transform: [{ translateY: 0 }] },
  },
};

/** Opens the field's hint, even if the field itself is disabled. */
export function DefaultFieldCellHintIcon({ text, isError }: { text: string; isError: boolean }) {
  return (
    <Pressable
      role="button"
      aria-label="Подсказка"
      hitSlop={10}
      style={({ pressed }) => pressed && styles.pressedHint}
      onPress={() => toTextModalize({ title: { text } })}
    >
      <HitArea small />
      <SvgIcon
        name="InformationSquare"
        width={ICON_SIZE.Default}
        height={ICON_SIZE.Default}
        Stroke={isError ? ColorTheme.Red_600P : ColorTheme.DARK_GREY}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'column',
    alignItems: 'stretch',
    paddingTop: 10,
    paddingHorizontal: DEFAULT_SPACING * 2,
    paddingBottom: 6,
  },
  row: { flexDirection: 'row', columnGap: DEFAULT_SPACING * 2 },
  centred: { alignItems: 'center' },
  left: { flexDirection: 'row', alignItems: 'center', columnGap: DEFAULT_SPACING },
  content: { ...GlobalStyles.TextWrapper, minWidth: 0 },
  pressedHint: { opacity: 0.8 },
  error: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.Red_600P },
});
