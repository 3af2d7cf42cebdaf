import { back, fill, openCard, platform, press, see, until } from '../phone';

test('a contact’s group is edited and saved, and another is left by Back', async () => {
  openCard('contact', 1);
  await press('Изменить');
  await see('Редактировать');
  await press('Основное');
  await fill('Отчество', 'Константинович');
  await press('Сохранить');
  await see('Редактировать');
  const saved = await until('the save', () => platform.control.requests('/api/eav/contact/1', 'POST')[0]);
  expect(saved.body).toEqual({ _return_model: true, third_name: 'Константинович' });

  await press('Перс. данные');
  await see('Серия паспорта');
  await back();
  await see('Редактировать');
});
