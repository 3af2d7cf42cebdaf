import { back, openCard, openFromMenu, platform, press, see } from '../phone';

test('the lists of news, staff, favourites, deals, documents and extracts', async () => {
  for (const [entry, shown] of [
    ['Новости', / • /],
    ['Пользователи', /^\+7 \(/],
    ['Избранное', 'Все'],
    ['Сделки', / № \d+$/],
    ['Документы', /^№ \d+\/\d+: /],
    ['Выписки ЕГРН', 'Об объекте недвижимости'],
  ] as const) {
    await openFromMenu(entry);
    await see(shown);
    await back();
  }
});

test('the checklist of an expertise and its marks', async () => {
  // A card that was not measured draws only its first blocks. This template has none before the checklist.
  const application = { id: 11, alias: 'expertise', title: 'Первичные экспертизы' };
  const data = { application, template: { id: 1, application, fields: [] }, statuses: [] };
  platform.control.answer('/eav/expertise/init', { status: 200, body: { data } });
  await openCard('expertise', 1);
  await press('Назначение: Паспорт');
  await see('Удалить из списка');
});
