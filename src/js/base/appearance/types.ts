import type { ReactNode } from 'react';
import type { StyleProp, TextProps, TextStyle, ViewStyle } from 'react-native';
import type { IconName, SvgIconProps } from '@/base/icons';

export type StateName = 'default' | 'pressed' | 'focused' | 'selected' | 'enabled' | 'disabled' | 'error';

/** The looks of an element by its state. A missing state looks like `default`. */
export type StateTable<Look> = Partial<Record<StateName, Look>>;

export type IconProps = Partial<Omit<SvgIconProps, 'name'>>;

/** Overrides the look of a side element with that of its parent. */
export interface ForcedAppearance {
  style?: ViewStyle;
  textStyle?: TextStyle;
  iconProps?: IconProps;
}

export interface PressableAppearance extends ForcedAppearance {
  /** The background that an icon gets while it is held down. */
  shadow?: { startColor?: string };
  /** The style of the inner block, for content that draws itself. */
  additionalContentStyle?: ViewStyle;
}

export interface CellAppearance {
  ContentContainer?: { style?: ViewStyle };
  Content?: ForcedAppearance;
  Left?: ForcedAppearance;
  Right?: ForcedAppearance;
}

export interface SizeEntry {
  container?: ViewStyle;
  textStyle?: StyleProp<TextStyle>;
  icon?: { width?: number; height?: number };
}

export type SizeName =
  'default' | 'mini' | 'small' | 'medium' | 'large' | 'normal' | 'range' | 'startDate' | 'endDate';

export type SizeTable = Partial<Record<SizeName, SizeEntry>>;

export interface CellSizeTable {
  ContentContainer?: SizeTable;
  Content?: SizeTable;
  Left?: SizeTable;
  Right?: SizeTable;
}

export interface IconSlot {
  name: IconName;
  props?: IconProps;
  /** Puts a dot of this colour on the icon. */
  badge?: { color: string };
}

export interface TextSlot {
  title?: ReactNode;
  style?: StyleProp<TextStyle>;
  props?: TextProps;
}

/** The argument of a child that is a function. */
export interface DrawnState<Look> {
  state: StateName;
  appearance: Look | undefined;
}
