import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { IUnderground } from '@/eav/forms';
import { Color, ColorTheme, GlobalStyles, Typography } from '@/theme';

interface Props {
  underground: IUnderground;
  style?: StyleProp<ViewStyle>;
}

/** A station in the colour of its line, and the way to it if that is known. */
export function MetroCellVer2({ underground: { name, line, isFoot, metroMinute }, style }: Props) {
  return (
    <View style={[GlobalStyles.CenterRow, style]}>
      <SvgIcon name="Metro" width={20} height={20} Stroke={line?.color} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {metroMinute !== undefined && metroMinute !== null && (
        <>
          <SvgIcon name={isFoot ? 'Walk' : 'Bus'} width={16} height={16} Stroke={Color.text.secondary} />
          <Text style={styles.minutes}>{` ${metroMinute} мин. `}</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as three spaces, which a browser would remove at the ends of a line.
  name: { ...Typography.paragraph.s, flexShrink: 1, marginHorizontal: 12, color: ColorTheme.BLACK },
  minutes: { ...Typography.paragraph.s, flexShrink: 0, color: Color.text.secondary },
});
