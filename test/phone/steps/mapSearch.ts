import { back, openCard, openFromMenu, platform, press, see } from '../phone';

test('the map searches without its drawing, and the sheet lists what it finds', async () => {
  await openFromMenu('Объекты');
  await see(/^Найден.? [1-9]/);
  expect(platform.control.requests('/object-realty/search').map(({ body }) => body)).toContainEqual(
    expect.objectContaining({ type_search: 'cluster' }),
  );
  await back();
});

test('a new building opens from its list', async () => {
  await openFromMenu('Новостройки');
  await press(/^ЖК «/);
  await see('card_detail_new-buildings');
  await back();
  await back();
});

test('a listing offers to become an object', async () => {
  openCard('external-object', 1);
  await press('Еще');
  await press('Создать объект');
  await see(/^Дата следующего контакта/);
});
