import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BorderRadius, ColorTheme } from '@/theme';

export interface CellWrapperProps {
  paddingVertical?: number;
  /** Rounds the top corners: the first row of a group. */
  topBorder?: boolean;
  /** Rounds the bottom corners: the last row of a group. */
  bottomBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const CellWrapper = (props: CellWrapperProps) => (
  <View
    style={[
      { paddingVertical: props.paddingVertical ?? 16 },
      CellWrapperStyles.Container,
      props.bottomBorder && CellWrapperStyles.BottomBorderContainer,
      props.topBorder && CellWrapperStyles.TopBorderContainer,
      props.style,
    ]}
  >
    {props.children}
  </View>
);

export const CellWrapperStyles = StyleSheet.create({
  Container: { borderWidth: 0.5, borderColor: ColorTheme.BLACK_0_8, paddingHorizontal: 16 },
  TopBorderContainer: { borderTopLeftRadius: BorderRadius.Medium, borderTopRightRadius: BorderRadius.Medium },
  BottomBorderContainer: {
    borderBottomLeftRadius: BorderRadius.Medium,
    borderBottomRightRadius: BorderRadius.Medium,
  },
});
