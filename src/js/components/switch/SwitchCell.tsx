/*
 * Lays out a row with a title, an optional hint button, the caller's children and a switch. It
 * holds no state: what the row does not use itself goes on to `MySwitch`, so the owner keeps
 * `selected` and answers its changes. The title also labels the switch for assistive technology,
 * and the hint opens in a sheet.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { MySwitch } from '@/base/MySwitch';
import { Text } from '@/base/text';
import { toTextModalize } from '@/services/sheets';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';

/**
 * A prop added here reaches `MySwitch` unless `SwitchCell` takes it out by name.
 */
export interface SwitchCellProps {
  title: string;
  /** Explains the title in a sheet. */
  textHint?: string;
  selected?: boolean;
  disabled?: boolean;
  onSelectedChange?: (selected: boolean) => void;
  /** Shown between the title and the switch. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * Created once, so each render passes the same object.
 */
const hintIcon = {
  name: 'Information',
  props: { width: 20, height: 20, Stroke: ColorTheme.BLUE_600P },
} as const;

/** What a switch is for, and the switch. */
export const SwitchCell = ({ title, textHint, children, style, textStyle, ...state }: SwitchCellProps) => (
  <View style={[GlobalStyles.CenterRow, style]}>
    <View style={[GlobalStyles.CenterRow, GlobalStyles.TextWrapper, styles.texts]}>
      <Text numberOfLines={2} style={[styles.title, textStyle]}>
        {title}
      </Text>
      {textHint ? (
        <AppearancePressable
          stateAppearancesType="icon_blue"
          Icon={hintIcon}
          onPress={() => toTextModalize({ title: { text: textHint } })}
        />
      ) : null}
    </View>
    {children}
    <MySwitch aria-label={title} {...state} />
  </View>
);

/**
 * `minWidth` of 0 and `flexShrink` let a long title give way in a browser, instead of pushing the
 * hint and the switch out of the row.
 */
const styles = StyleSheet.create({
  texts: { minWidth: 0 },
  title: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_24'],
    flexShrink: 1,
    marginRight: DEFAULT_SPACING,
    color: ColorTheme.BLACK,
  },
});
