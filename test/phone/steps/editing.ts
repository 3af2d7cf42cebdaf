import { Platform } from 'react-native';
import { back, fill, openCard, platform, press, see, until, views } from '../phone';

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

/** The inputs that have a bar above their keyboard: each goes to the first one that names it (RCTInputAccessoryComponentView.mm). */
function inputsWithBar() {
  const seen = views();
  const inputs = seen.filter(({ type }) => type === 'TextInput');
  return seen
    .filter(({ type }) => type === 'RCTInputAccessoryView')
    .map(({ props }) => inputs.find((input) => input.props.inputAccessoryViewID === props.nativeID));
}

test("an iPhone's bar stands above the keyboard of every text field", async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'ios' as typeof Platform.OS);
  openCard('contact', 1);
  await press('Изменить');
  await press('Основное');
  await see('Отчество');
  const inputs = inputsWithBar();
  system.restore();
  expect(inputs.length).toBeGreaterThan(2);
  expect(new Set(inputs).size).toBe(inputs.length);
});
