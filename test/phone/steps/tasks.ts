import { back, gone, openCard, openFromMenu, openTab, press, see } from '../phone';

test('the tab of tasks, and the list of all tasks', async () => {
  await openTab('Задачи');
  await see(/^Мои \(\d+\)$/);
  await press(/^Поручил/);
  await see(/^Выполнена: /);

  await openFromMenu('Задачи NEW');
  await see('Исполнить задачу');
  await back();
});

test('a bid’s call is played, and a result is begun', async () => {
  await openCard('bid', 14);
  await press('Показать все результаты');
  await press('Прослушать звонок');
  await see('Пауза');
  await press('add_contact_result');
  await see('result_contact_text');
  await back();
  await back();
  await gone('Пауза');
});
