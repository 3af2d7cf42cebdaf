import { DeviceEventEmitter, Dimensions, StyleSheet, type ViewStyle } from 'react-native';
import { toAddressPickModalize } from '@/eav/addresses';
import { NavigationService } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { isNative, type NativeView, styleOf, textOf } from '../misdrawn';
import { back, openCard, openFromMenu, openTab, press, see, until, views } from '../phone';

const seeStyle = (wanted: ViewStyle) =>
  until(`the style ${JSON.stringify(wanted)}`, () =>
    views().some((view) => expect.objectContaining(wanted).asymmetricMatch(styleOf(view))),
  );

test("a page that rises and a sheet keep clear of the system's bars at once", async () => {
  await NavigationService.showModal({
    name: 'EavStepCreationPage',
    passProps: { applicationInfo: { alias: 'object-realty', title: 'Объекты' } },
  });
  await see('full_screen_step_creation_header_cancel');
  await seeStyle({ paddingTop: 24 });
  await back();
  await press('Выйти');
  await press('Подробнее');
  await see('Предыдущий месяц');
  await seeStyle({ height: 48 });
});

const [keyboard, bar] = [340, 48];

/** Like ReactRootView.java: the height does not include the system's bar, which the keyboard covers, too. */
function raiseKeyboard() {
  const screenY = Dimensions.get('window').height - keyboard;
  const endCoordinates = { height: keyboard - bar, screenX: 0, screenY, width: 400 };
  DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates });
}

test("the keyboard covers neither a chat's line nor leaves a gap below it", async () => {
  await openTab('Конференции');
  await press('Сделка на Мясницкой');
  await see('Введите сообщение...');
  await seeStyle({ paddingBottom: bar });
  raiseKeyboard();
  await seeStyle({ paddingBottom: keyboard });
  expect(views().map((view) => styleOf(view).paddingBottom)).not.toContain(bar);
  DeviceEventEmitter.emit('keyboardDidHide', {});
  await seeStyle({ paddingBottom: bar });
});

/** The space that a view or the content of a list leaves free at the bottom. */
const roomBelow = (view: NativeView) =>
  Number(StyleSheet.flatten([styleOf(view), view.props.contentContainerStyle]).paddingBottom ?? 0);

test.each([
  {
    case: 'a sheet with several fields',
    async open() {
      const passProps = { applicationInfo: { alias: 'contact', title: 'Контакты' } };
      await NavigationService.showModal({ name: 'EavStepCreationPage', passProps });
    },
    holds: 'Имя',
  },
  {
    case: 'the list of found addresses',
    async open() {
      void toAddressPickModalize({});
      (await see('address_text_input')).props.onFocus({});
    },
    holds: 'Введите адрес в поле поиска',
  },
])('$case makes room for the keyboard once', async ({ open, holds }) => {
  await open();
  await see(holds);
  raiseKeyboard();
  const rooms = await until('the room', () => {
    const found = views()
      .map(roomBelow)
      .filter((room) => room >= keyboard);
    return found.length > 0 && found;
  });
  expect(rooms).toEqual([keyboard]);
  DeviceEventEmitter.emit('keyboardDidHide', {});
});

test('what is typed on a card does not grow beneath the change bar', async () => {
  openCard('deal', 12);
  await press(/^Тип сделки/);
  await press('Сделка с застройщиком');
  await see('Очистить');
  raiseKeyboard();
  // ReactScrollView.java and UIKit scroll the typed line only to the edge of the list.
  await until('the list to end above the bar', () =>
    views().some((view) => textOf(view) === 'ОчиститьИзменить' && styleOf(view).position === 'relative'),
  );
  DeviceEventEmitter.emit('keyboardDidHide', {});
});

test('a card follows the window of a tablet that is turned', async () => {
  const upright = Dimensions.get('window');
  const turned = { ...upright, width: upright.height, height: upright.width };
  openCard('user', 1);
  await seeStyle({ width: upright.width / 2 });
  Dimensions.set({ window: turned, screen: turned });
  await seeStyle({ width: 500 });
  // The web page of the greeting would keep its old width.
  await seeStyle({ width: '100%', height: 72 });
  Dimensions.set({ window: upright, screen: upright });
  await seeStyle({ width: upright.width / 2 });
});

test("the dots of a row have its label's colour, and Android's line ends in them", async () => {
  await openFromMenu('Новостройки');
  const label = await see(/\.{99}$/);
  const [dots] = label.findAll((node) => isNative(node) && /^\.+$/.test(textOf(node)));
  expect(dots!.props.style).toBeUndefined();
  // At a possible line break Android would move the rest of the title to the next line, with the dots.
  expect(textOf(label)).not.toMatch(/ |-(?!\u2060)/);
});

test('a tab that is pressed keeps its icon, which an iPhone would load anew', async () => {
  const icon = (await see(/^Задачи(, .+)?$/)).findByType('Image' as never);
  await openTab('Задачи');
  await until('its colour', () => icon.props.tintColor === ColorTheme.BLUE_100P);
});
