import { back, fill, openFromMenu, press, see } from '../phone';

test('a bid is asked for step by step, with a contact made in a sheet, and left by Back', async () => {
  await openFromMenu('Заявки');
  await press('Создать');
  await press('Порекомендуйте коллеге');
  await press('Для себя');
  await press('Далее');

  await press('relation_create_client');
  await fill('Имя', 'Ярослава');
  await back();
  await press('Выйти');
  await see('relation_create_client');

  await back();
  await see('Тип заявки');
  await back();
  await press('Выйти');
  await see('Позвонить');
});
