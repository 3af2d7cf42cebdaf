import { PUSH_STREAM } from '../../../local-platform/engine/pushes';
import { sampleRecord } from '../../../local-platform/samples';
import { back, fill, gone, openTab, platform, press, see, until } from '../phone';
import { PUSH_TOKEN, system } from '../setup/notifications';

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
  await press(sampleRecord('communications', 13).title);
  await see('А документы посмотреть можно?');
  await fill('Введите сообщение...', 'Перезвоню после обеда');
  await press('Отправить');
  await until('the answer to arrive', () => platform.control.requests('/external-dialog/send')[0]?.status);
  await back();
});

/** Hands one message of the platform's push service to the phone. */
async function deliver() {
  const stream = await platform.request(PUSH_STREAM, { headers: { 'device-token': PUSH_TOKEN } });
  const reader = stream.body!.getReader();
  let line = '';
  while (!line.trim()) line = new TextDecoder().decode((await reader.read()).value);
  await reader.cancel();
  system.receive(JSON.parse(line));
}

test("the notification of a client's message opens their chat", async () => {
  await until(
    'the phone to be registered',
    () => platform.control.requests('/device-token', 'PUT')[0]?.status,
  );
  platform.clientWrites(25, 'Можно сегодня в семь?');
  await deliver();
  await until('the notification', () => system.tray.length);
  system.press(system.tray[0]!);
  await see('Можно сегодня в семь?');
  await see('Введите сообщение...');
  await back();
});
