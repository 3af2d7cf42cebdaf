import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { Color, GlobalStyles, Typography } from '@/theme';
import { AppearancePressable } from './AppearancePressable';
import { type AppearanceName, Appearances } from './appearances';
import { PressableSizeAppearances } from './sizes';
import type { PressableAppearance, StateName, StateTable } from './types';

const names = Object.keys(Appearances) as AppearanceName[];
const sizes = Object.keys(
  PressableSizeAppearances.Button,
) as (keyof typeof PressableSizeAppearances.Button)[];
const isIcon = (name: AppearanceName) => name.startsWith('icon');

/** Every shared appearance in each of its states, and a button to try one. */
export default storyOf('Components', 'AppearancePressable', () => {
  const { value: chosen } = knobs.arrayItem('Вид', 0, names);
  const { value: size } = knobs.arrayItem('Размер', 2, sizes);
  const title = knobs.text('Текст', 'Добавить');
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <AppearancePressable
        stateAppearancesType={chosen}
        sizesAppearance={PressableSizeAppearances.Button}
        size={size}
        Text={isIcon(chosen) ? undefined : { title }}
        Icon={{
          name: 'Edit',
          badge: knobs.boolean('Точка', false) ? { color: Color.text.error } : undefined,
        }}
        onPress={() => {}}
      />
      {names.map((name) => (
        <View key={name}>
          <Text style={styles.name}>{name}</Text>
          <View style={styles.states}>
            {(Object.keys(Appearances[name]) as StateName[]).map((state) => (
              <AppearancePressable
                key={state}
                stateAppearances={still(Appearances[name], state)}
                sizesAppearance={isIcon(name) ? undefined : plainSize}
                Text={isIcon(name) ? undefined : { title: state }}
                Icon={{ name: 'Edit' }}
                pressable={false}
              />
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
});

/** A table in which all states look like this one. */
const still = (table: StateTable<PressableAppearance>, state: StateName) => ({ default: table[state] });

/** For appearances whose callers set the padding and the font. */
const plainSize = { default: { container: { padding: 8 }, textStyle: Typography.label.xl } };

const styles = StyleSheet.create({
  page: { padding: 16, rowGap: 12, alignItems: 'flex-start' },
  name: { ...Typography.label.m, color: Color.text.secondary, marginBottom: 4 },
  states: { ...GlobalStyles.CenterRow, gap: 8, flexWrap: 'wrap' },
});
