import { back, fill, gone, openTab, platform, press, see, until } from '../phone';

test('notifications are narrowed and opened, and a topic is switched', async () => {
  await openTab('Уведомления');
  await see('Ещё 1 действие');
  await press('Настройки');
  await press('Новые комментарии');
  await until('the topic to be saved', () => platform.control.requests('/save-settings')[0]?.status);
  await back();

  await press('Новости');
  await gone('Ещё 1 действие');
  await press('Опубликована новость');
  await until('the mark to arrive', () => platform.control.requests('/api/notify', 'POST')[0]?.status);
  await see('Назад');
  await back();
  await see('У вас нет новых уведомлений');
});

test('a client is answered in their chat', async () => {
  await openTab('Конференции');
  await press('С клиентами');
  await press('Сорокина Татьяна Владимировна');
  await see('По данному обращению создана завка');
  await fill('Введите сообщение...', 'Перезвоню после обеда');
  await press('Отправить');
  await until('the answer to arrive', () => platform.control.requests('/external-dialog/send')[0]?.status);
  await back();
});
