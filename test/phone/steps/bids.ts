import { back, gone, openFromMenu, press, see } from '../phone';

test('the list, a sheet, the sort, the filter and a card, each left by Back', async () => {
  await openFromMenu('Заявки');
  await see('Позвонить');

  await press('Потребность');
  await see('Применить');
  await back();
  await gone('Применить');

  await press('Сортировка');
  await see('Сначала самые новые');
  await back();
  await gone('Сначала самые новые');

  await press('Фильтры');
  await gone('Позвонить');
  await back();

  await press(/^\+7\d{10}$/);
  await see('card_detail_bid');
  await back();
  await see('Потребность');
  await back();
  await see('Библиотека компонентов');
});
