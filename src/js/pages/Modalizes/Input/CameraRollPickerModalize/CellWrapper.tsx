import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { BorderRadius, ColorTheme, DEFAULT_SPACING } from '@/theme';

export const NUMBER_OF_COLUMNS = 3;
export const ITEM_MARGIN = DEFAULT_SPACING / 2;

interface Props {
  itemWidth: number;
  /** The name of the cell for screen readers. */
  label: string;
  onPress?: () => void;
  /** Whether the cell is chosen; absent for cells that cannot be. */
  checked?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** One square of the grid. */
export const CellWrapper = ({ itemWidth, label, onPress, checked, style, children }: Props) => (
  <Pressable
    role={checked === undefined ? 'button' : 'checkbox'}
    aria-label={label}
    aria-checked={checked}
    onPress={onPress}
    style={[styles.cell, { width: itemWidth, height: itemWidth }, style]}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  cell: {
    margin: ITEM_MARGIN,
    borderRadius: BorderRadius.Mini,
    backgroundColor: ColorTheme.BLACK_0_04,
    overflow: 'hidden',
  },
});
