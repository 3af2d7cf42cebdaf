import { StyleSheet, View } from 'react-native';
import {
  type CellAppearanceName,
  type CellSizeGroup,
  DefaultCellAppearances,
  DefaultCellSizeAppearances,
  type SizeName,
  type StateName,
} from '@/base/appearance';
import { ScrollView } from '@/base/scrolling';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { Color, ColorTheme, Typography } from '@/theme';
import { MainButton } from './MainButton';

const looks = Object.keys(DefaultCellAppearances) as CellAppearanceName[];
const groups = Object.keys(DefaultCellSizeAppearances).filter(
  (name) => name !== 'calendarCell',
) as CellSizeGroup[];
const sizes: SizeName[] = ['small', 'medium', 'large'];

/** Every appearance in each of its states. The first button can be tried. */
export default storyOf('Components', 'MainButton', () => {
  const title = knobs.text('Название', 'Сохранить');
  const { value: appearanceType } = knobs.arrayItem('Вид', looks.indexOf('button'), looks);
  const { value: sizeAppearanceType } = knobs.arrayItem('Размеры', groups.indexOf('button'), groups);
  const { value: size } = knobs.arrayItem('Размер', 1, sizes);
  const look = { title, sizeAppearanceType, size } as const;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <MainButton
        {...look}
        appearanceType={appearanceType}
        disabled={knobs.boolean('disabled', false)}
        loading={knobs.boolean('loading', false)}
        Left={knobs.boolean('Иконка слева', false) ? { Icon: { name: 'Call' } } : undefined}
        Right={knobs.boolean('Иконка справа', false) ? { Icon: { name: 'ChevroneDown' } } : undefined}
      />
      {looks.map((name) => (
        <View key={name}>
          <Text style={styles.name}>{name}</Text>
          <View style={[styles.states, name === 'white_button' && styles.coloured]}>
            {(Object.keys(DefaultCellAppearances[name]) as StateName[]).map((state) => (
              <MainButton key={state} {...look} appearanceType={name} state={state} />
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  page: { padding: 16, rowGap: 12, backgroundColor: ColorTheme.WHITE },
  name: { ...Typography.label.m, color: Color.text.secondary, marginBottom: 4 },
  states: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  coloured: { backgroundColor: ColorTheme.BLUE_300, padding: 8 },
});
