import { type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppearancePressable } from '@/base/appearance';
import { screenHeading } from '@/base/headings';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { SheetTitleContext } from './sheetTitle';

interface Props {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  onClosePressed: () => void;
  needShowLine?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** Shown before the title. */
  Left?: ReactNode;
  supportTopSafeArea?: boolean;
}

/** The title row of sheets, with the cross that closes them. */
export function ModalizeHeader({ supportTopSafeArea = false, ...props }: Props) {
  const { top } = useSafeAreaInsets();
  const id = use(SheetTitleContext);
  return (
    <View style={[supportTopSafeArea && { paddingTop: top }, props.needShowLine && styles.line]}>
      <View style={[styles.row, props.contentStyle]}>
        {props.Left}
        <Text id={id} numberOfLines={1} {...screenHeading} style={[styles.title, props.titleStyle]}>
          {props.title}
        </Text>
        <AppearancePressable
          stateAppearancesType="icon"
          Icon={{ name: 'Cross', props: { Stroke: ColorTheme.BLACK } }}
          onPress={props.onClosePressed}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  line: { borderBottomWidth: 1, borderBottomColor: 'rgb(237, 237, 237)' },
  title: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['20_28'],
    flex: 1,
    color: ColorTheme.BLACK,
  },
});
