import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { ColorTheme } from '@/theme';

export interface CheckBoxProps {
  selected?: boolean;
  size?: number;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const CheckBox = ({ selected, size = 20, iconColor, style, children }: CheckBoxProps) => (
  <View style={style}>
    <SvgIcon
      name={selected ? 'CheckboxDone' : 'Checkbox'}
      width={size}
      height={size}
      Stroke={iconColor ?? (selected ? ColorTheme.BLUE_100P : ColorTheme.DARK_GREY)}
    />
    {children}
  </View>
);
