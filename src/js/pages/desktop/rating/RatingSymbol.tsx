import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { ColorTheme, Typography } from '@/theme';

function markOf(risen: number) {
  if (risen === 0) return { icon: 'Remove', color: ColorTheme.GREY, text: '' } as const;
  if (risen < 0) return { icon: 'ArrowDown', color: ColorTheme.Red_600P, text: `- ${-risen}` } as const;
  return { icon: 'ArrowUp', color: ColorTheme.Green_600, text: `+ ${risen}` } as const;
}

interface Props {
  place: number;
  old_place: number;
  withIcon?: boolean;
}

/** How many places a person has gained or lost. */
export function RatingSymbol({ place, old_place, withIcon }: Props) {
  const { icon, color, text } = markOf(old_place - place);
  return (
    <View style={styles.row}>
      {withIcon && <SvgIcon name={icon} width={16} height={16} Stroke={color} />}
      <Text style={[Typography.button.s, { color }]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 16, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
});
