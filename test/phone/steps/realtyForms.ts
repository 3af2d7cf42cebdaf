import { NavigationService } from '@/services/navigation';
import { aRecord, initDataOf } from '../../../local-platform/samples';
import { fill, gone, press, see } from '../phone';

const alias = 'object-realty';

test('an object’s steps follow its kind', async () => {
  const passProps = { applicationInfo: { alias, title: 'Объекты' } };
  await NavigationService.showModal({ name: 'EavStepCreationPage', passProps });
  await press('Далее');
  await press('Аренда');
  await press('Далее');
  await press('Гараж');
  await press('Далее');
  await see('Расположение');
  await press('full_screen_step_creation_header_cancel');
  await press('Выйти');
  await gone('Расположение');
});

test('a whole object is changed on one page, and not saved without its required fields', async () => {
  const cardInitData = aRecord(alias, { type_deal: 1, category_realty: 1 });
  const passProps = { initData: initDataOf(alias), cardInitData, onNewCardInitData() {} };
  await NavigationService.showModal({ name: 'ObjectRealtyEdit', passProps });
  await see(/^ID \d/);
  await fill('Комиссия', '777');
  await see('Изменить');
  await press('Изменить');
  await see('Заполните поля');
});
