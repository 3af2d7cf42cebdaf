import { DeviceEventEmitter, Dimensions, type ViewStyle } from 'react-native';
import { NavigationService } from '@/services/navigation';
import { isNative, styleOf, textOf } from '../misdrawn';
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

test("the keyboard covers neither a chat's line nor leaves a gap below it", async () => {
  const { height } = Dimensions.get('window');
  const [keyboard, bar] = [340, 48];
  await openTab('Конференции');
  await press('Сделка на Мясницкой');
  await see('Введите сообщение...');
  await seeStyle({ paddingBottom: bar });
  // As ReactRootView.java tells of it: without the system's bar, which it covers too.
  const endCoordinates = { height: keyboard - bar, screenX: 0, screenY: height - keyboard, width: 400 };
  DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates });
  await seeStyle({ paddingBottom: keyboard });
  expect(views().map((view) => styleOf(view).paddingBottom)).not.toContain(bar);
  DeviceEventEmitter.emit('keyboardDidHide', {});
  await seeStyle({ paddingBottom: bar });
});

test('a card follows the window of a tablet that is turned', async () => {
  const upright = Dimensions.get('window');
  const turned = { ...upright, width: upright.height, height: upright.width };
  openCard('user', 1);
  await seeStyle({ width: upright.width / 2 });
  Dimensions.set({ window: turned, screen: turned });
  await seeStyle({ width: 500 });
  // The greeting's web page would stay as wide as it was.
  await seeStyle({ width: '100%', height: 72 });
  Dimensions.set({ window: upright, screen: upright });
  await seeStyle({ width: upright.width / 2 });
});

test("the dots of a row have its label's colour, and Android's line ends in them", async () => {
  await openFromMenu('Новостройки');
  const label = await see(/\.{99}$/);
  const [dots] = label.findAll((node) => isNative(node) && /^\.+$/.test(textOf(node)));
  expect(dots!.props.style).toBeUndefined();
  // At a place to break, Android would take the rest of the title to the next line, together with the dots.
  expect(textOf(label)).not.toMatch(/ |-(?!\u2060)/);
});
