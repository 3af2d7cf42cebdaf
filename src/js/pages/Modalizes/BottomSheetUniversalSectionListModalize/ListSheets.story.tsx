/*
 * Demonstrates two sheets, each opened by its own button: a list of people and a long text. The
 * helpers take plain props and do the opening, so the story keeps no state.
 */
import { View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { storyOf } from '@/base/story';
import { ListItem } from '@/components/listItem';
import { toBottomSheetStringValueViewComponent } from '@/eav/sheets';
import { toBottomSheetUniversalSectionListModalize } from '@/services/sheets';
import { GlobalStyles } from '@/theme';

/**
 * Each name is also its row's key, so the names must differ. The long one shows how a row copes
 * with a wide title.
 */
const people = ['Крылова Анастасия Владимировна', 'Христорождественский Константин Вячеславович', 'Ким Анна'];
/**
 * The space at the end separates the copies when the note is repeated.
 */
const note = 'Ищет квартиру рядом со школой. Звонить после 18:00, в выходные не беспокоить. ';

const showPeople = () =>
  toBottomSheetUniversalSectionListModalize({
    title: { text: 'Поставили лайк' },
    listProps: {
      sections: [{ key: '0', data: people }],
      keyExtractor: (name: string) => name,
      // `closeModalize` is added by the sheet and isn't part of the usual row arguments, hence
      // optional. Here a press on a row just closes the sheet.
      renderItem: ({ item, closeModalize }: { item: string; closeModalize?: () => void }) => (
        <ListItem
          title={{ text: item }}
          subTitle={{ text: 'Агент' }}
          left={{ type: 'avatar', avatarProps: {} }}
          onPress={closeModalize}
        />
      ),
    },
  });
/**
 * Forty copies make the text long enough to need scrolling.
 */
const showNote = () =>
  toBottomSheetStringValueViewComponent({
    headerTitle: { text: 'Примечание' },
    text: { text: note.repeat(40) },
  });

export default storyOf('Components', 'ListSheets', () => (
  <View style={[GlobalStyles.default_padding_4, { rowGap: 8 }]}>
    <MainButton
      title="Список"
      appearanceType="link_button_gray"
      sizeAppearanceType="button"
      onPress={showPeople}
    />
    <MainButton
      title="Текст"
      appearanceType="link_button_gray"
      sizeAppearanceType="button"
      onPress={showNote}
    />
  </View>
));
