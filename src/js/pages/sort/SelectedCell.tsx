import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { ColorTheme, Typography } from '@/theme';

interface Props<T> {
  item: T;
  getTitle: (item: T) => string;
  getSubtitle?: (item: T) => string | undefined;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
  selected: boolean;
  onPress: (item: T) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** One choice of a list, marked when it is the current one. */
export function SelectedCell<T>(props: Props<T>) {
  const { item, selected, onPress } = props;
  const subtitle = props.getSubtitle?.(item);
  return (
    <View style={props.containerStyle}>
      <DefaultCell
        stateAppearances={DefaultCellAppearances.cell}
        chosen={selected}
        Right={selected && <SvgIcon name="Done" width={24} height={24} Stroke={ColorTheme.BLUE_600P} />}
        onPress={() => onPress(item)}
      >
        <View>
          <Text style={[styles.title, props.titleStyle]}>{props.getTitle(item)}</Text>
          {!!subtitle && <Text style={[styles.subtitle, props.subTitleStyle]}>{subtitle}</Text>}
        </View>
      </DefaultCell>
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 1, marginHorizontal: 16, backgroundColor: ColorTheme.BLACK_0_8 },
  title: { ...Typography.paragraph.m, color: ColorTheme.BLACK },
  subtitle: { ...Typography.paragraph.s, color: ColorTheme.DARK_GREY_EXTRA },
});
