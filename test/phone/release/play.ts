// The first steps in a release: signs in, waits for the desktop's widgets, opens a list, a card and a chat.
import { START, shiftClock } from '../../clock';
import { startPhone } from './phone';

async function play(system: 'android' | 'ios') {
  shiftClock(START - Date.now());
  const { platform, see, press, fill, goBack } = startPhone(system);
  const { email, password } = platform.accounts[0]!;
  await fill('Email', email);
  await fill('Пароль', password);
  await press('Войти');
  await see(/^Новые клиенты \(\d+\)$/);
  await see(/^Продажа .* № \d+$/);
  await see(/^Выполнена: /);

  await press(/^Меню/);
  await press('Сделки');
  await press(/ № \d+$/);
  await see('card_detail_deal');
  await see('Юрист');
  await goBack();
  await see('Фильтры');
  await goBack();

  // The sheet over the map is moved by the libraries of gestures and animations.
  await press('Объекты');
  await see(/^Найден.? [1-9]/);
  await goBack();

  await press(/^Конференции/);
  await press('Сделка на Мясницкой');
  await fill('Введите сообщение...', 'Ключи у охраны');
  await press('Отправить');
  await see('Ключи у охраны');
  await goBack();
  await see('Сделка на Мясницкой');
}

play(process.argv[2] as 'android' | 'ios').then(
  () => process.exit(),
  ({ message }) => {
    console.error(message);
    process.exit(1);
  },
);
