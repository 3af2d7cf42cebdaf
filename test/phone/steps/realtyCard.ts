import { back, gone, openCard, press, see } from '../phone';

test("an object's card with its price history, adverts and calls", async () => {
  openCard('object-realty', 7);
  await press(/^\d[\d ]+ ₽$/);
  await see(/^-[\d ]+ ₽$/);
  await back();
  await gone(/^-[\d ]+ ₽$/);

  await press('Реклама активна');
  await see('Ссылки на рекламу');
  await back();
  await back();

  openCard('object-realty', 14);
  await press('Обращения');
  await see('Новые');
  await back();
  await back();
});

test('a draft on its way to moderation', async () => {
  openCard('object-realty', 4);
  await press('Повторить');
  await press('Да, продолжить');
  await press('Заполнить сейчас');
  await see('Добавить фото');
  await press('Отменить');
  await see('Модерация не пройдена');
  await back();
});

test('an analysis with its objects and views', async () => {
  openCard('sma', 3);
  await see(/^Объекты в продаже \d/);
  await see('Гость');
  await back();
});
