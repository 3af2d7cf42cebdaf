import { back, openCard, openFromMenu, press, see } from '../phone';

test('the lists of news, staff and favourites', async () => {
  for (const [entry, shown] of [
    ['Новости', / • /],
    ['Пользователи', /^\+7 \(/],
    ['Избранное', 'Все'],
  ] as const) {
    await openFromMenu(entry);
    await see(shown);
    await back();
  }
});

test('the checklist of an expertise and its marks', async () => {
  await openCard('expertise', 1);
  await press('Назначение: Паспорт');
  await see('Удалить из списка');
});
