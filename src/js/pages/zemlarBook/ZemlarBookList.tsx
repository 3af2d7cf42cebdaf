import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppearancePressable } from '@/base/appearance';
import { Appearances } from '@/base/appearance/utility';
import { BasicTextInput } from '@/base/inputs';
import { Text } from '@/base/text';
import { toZemlarBookStory } from '@/pages/menu';
import type { ScreenProps } from '@/services/navigation';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { debounce } from '@/utils/debounce';
import { SPECIAL_SYMBOLS } from '@/utils/numbers';
import { Header } from './Header';
import { ZemlarBookListModel } from './ZemlarBookListModel';

const SEARCH_DELAY = 300;

/** The catalogue: every story, by section. */
export default observer(function ZemlarBookList({ componentId }: ScreenProps) {
  const [model] = useState(() => new ZemlarBookListModel());
  const [search] = useState(() => debounce(model.setSearchingText, SEARCH_DELAY));
  useEffect(() => search.cancel, [search]);

  return (
    <SafeAreaView style={styles.page}>
      <Header title="ZemlarBook" />
      <BasicTextInput
        isSearchBar
        size="small"
        placeholder="Найти"
        onChangeText={search}
        containerStyle={styles.search}
      />
      <SectionList
        style={styles.list}
        sections={model.foundSections}
        keyExtractor={({ name }, index) => `${name} ${index}`}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        renderSectionHeader={({ section }) => <Text style={styles.section}>{section.title}</Text>}
        renderItem={({ item }) => (
          <AppearancePressable
            stateAppearances={Appearances['text-button']}
            style={styles.row}
            Text={{ title: `${SPECIAL_SYMBOLS.dot} ${item.name}`, style: styles.name }}
            onPress={toZemlarBookStory({ componentId, passProps: item })}
          />
        )}
      />
    </SafeAreaView>
  );
});

const SIDE = DEFAULT_SPACING * 2;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  search: { marginHorizontal: SIDE, marginVertical: SIDE },
  list: { flex: 1, marginHorizontal: SIDE },
  section: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_20'],
    color: ColorTheme.BLACK,
    backgroundColor: ColorTheme.WHITE,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: ColorTheme.BLACK_0_28,
    paddingVertical: DEFAULT_SPACING,
  },
  row: { justifyContent: 'flex-start', minHeight: 44 },
  name: { ...Typography.paragraph.m, textAlign: 'left' },
});
