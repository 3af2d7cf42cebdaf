import { back, gone, press, see } from '../phone';

test('the widgets, a list behind a number, the dial and the rating', async () => {
  await see(/^Новые клиенты \(\d+\)$/);
  await see(/^Продажа .* № \d+$/);
  await see('Показать еще');

  await press('Продавцы');
  await see('Позвонить');
  await back();

  await press('speed_dial_main');
  await see('speed_dial_deal');
  await back();
  await gone('speed_dial_deal');

  await press('Рейтинг');
  await see('Столица');
  await press('По валу');
  await press('Период');
  await see('Полугодие');
  await back();
  await back();
  await see('Мои сделки');
});

test('the figures: objects, plans, a ring with its sheet, the turnover', async () => {
  await see('Стоп-лист');
  await see('Вал прогноз');
  await see('chart_line');

  await press('Список');
  await see(/кв\., .* эт\.$/);
  await press('Неделя');
  await see('chart_touch');

  await press('Подробнее');
  await press('Предыдущий месяц');
  await press('Завершена');
  await see('Планируемая комиссия агента');
});
