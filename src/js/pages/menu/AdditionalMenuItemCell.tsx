import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import type { MenuItem } from './MainMenuService';

type Tile = Pick<MenuItem, 'title' | 'iconName'>;

interface Props<T extends Tile> {
  item: T;
  onPress?(item: T): void;
  style?: StyleProp<ViewStyle>;
}

export function AdditionalMenuItemCell<T extends Tile>({ item, onPress, style }: Props<T>) {
  return (
    <DefaultCell
      stateAppearances={DefaultCellAppearances.cell}
      onPress={() => onPress?.(item)}
      pressableContainerStyle={style}
      style={styles.tile}
    >
      <View style={styles.content}>
        <SvgIcon name={item.iconName} width={24} height={24} Stroke={ColorTheme.BLUE_600P} />
        <Text style={styles.title}>{item.title}</Text>
      </View>
    </DefaultCell>
  );
}

const styles = StyleSheet.create({
  tile: {
    minWidth: 80,
    borderWidth: 1,
    borderColor: ColorTheme.BLACK_0_8,
    borderRadius: BorderRadius.Default,
  },
  content: { alignItems: 'center', rowGap: 4 },
  title: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.BLACK },
});
