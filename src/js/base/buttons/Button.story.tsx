import { StyleSheet, View } from 'react-native';
import { Appearances, type ButtonSize, type UtilityAppearanceName } from '@/base/appearance/utility';
import { SvgIcon } from '@/base/icons';
import { ScrollView } from '@/base/scrolling';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { Color, ColorTheme, GlobalStyles, Typography } from '@/theme';
import { Button } from './Button';
import { CreationButton } from './CreationButton';

const names = Object.keys(Appearances) as UtilityAppearanceName[];
const sizes: ButtonSize[] = ['default', 'sm', 'lg'];

export default storyOf('Components', 'Button', () => {
  const title = knobs.text('Название', 'Создать');
  const { value: size } = knobs.arrayItem('Размер', 0, sizes);
  const loading = knobs.boolean('loading', false);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <CreationButton title="Добавить файлы" loading={loading} containerStyle={GlobalStyles.CenterRow} />
      {names.map((name) => {
        const look = { appearance: Appearances[name], title, size, loading };
        return (
          <View key={name}>
            <Text style={styles.name}>{name}: обычная, выбрана, выключена</Text>
            <View style={styles.states}>
              {name.startsWith('icon') ? (
                <Button appearance={Appearances[name]} size={size} aria-label="Добавить">
                  {() => <SvgIcon name="Plus" />}
                </Button>
              ) : (
                <>
                  <Button {...look} />
                  <Button {...look} isSelected />
                  <Button {...look} disabled />
                </>
              )}
            </View>
          </View>
        );
      })}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  page: { padding: 16, rowGap: 12, backgroundColor: ColorTheme.EXTRA_LIGHT_BG_GREY },
  name: { ...Typography.label.m, color: Color.text.secondary, marginBottom: 4 },
  states: { flexDirection: 'row', columnGap: 8 },
});
