import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { Color, ColorTheme, ICON_SIZE, Typography } from '@/theme';
import { iconLabels } from './iconLabels';
import { type IconName, SvgIcon } from './SvgIcon';

const names = Object.keys(iconLabels) as IconName[];

export default storyOf('Components', 'SvgIcon', () => {
  const size = knobs.number('Размер', ICON_SIZE.Default);
  const { value: color } = knobs.arrayItem('Цвет', 0, [ColorTheme.BLACK, ColorTheme.BLUE_600P]);
  const fill = knobs.boolean('Заливка', false) ? ColorTheme.BLUE_100 : undefined;
  return (
    <ScrollView contentContainerStyle={styles.icons}>
      {names.map((name) => (
        <View key={name} style={styles.icon}>
          <SvgIcon name={name} width={size} height={size} Stroke={color} fill={fill} />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, rowGap: 12 },
  icon: { width: '20%', alignItems: 'center', rowGap: 4 },
  name: { ...Typography.label_light.s, color: Color.text.secondary },
});
