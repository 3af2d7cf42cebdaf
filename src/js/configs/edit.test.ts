/** @jest-environment node */
import './bid/edit';
import './contact/edit';
import './order-lawyer/edit';
import './order-marketing/edit';
import './task/edit';
import './user/edit';
import { ofApplication } from '@/eav/applications';
import { makeEditPageModel } from '@/eav/editing';
import type { AbstractCompositionCustomForm } from '@/eav/forms';
import { EAVInitApplicationData, EavModel } from '@/eav/model';
import { mainUserStore } from '@/stores/mainUser';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { aRecord, initDataOf } from '../../../local-platform/samples';
import { signedInPlatform } from '../../../test/unit/platform';

const pageOf = (alias: string, values = {}) =>
  makeEditPageModel({
    cardModel: new EavModel(aRecord(alias, values)),
    initData: new EAVInitApplicationData(initDataOf(alias)),
  });

const rowsOf = (alias: string, values = {}) =>
  pageOf(alias, values)!.store.currentBlocks.flatMap(
    ({ blocks }) => blocks.forms,
  ) as AbstractCompositionCustomForm[];

const fieldsOf = (row: AbstractCompositionCustomForm) =>
  row.externalIdAndFieldArray.map(([id]) => id).join(' ');

test.each(
  Object.entries({
    bid: {
      Основное: 'client object-realty type_client note',
      'Точки контакта': 'date_first_meeting date_last_view',
      'Дополнительные услуги': 'like_newbuilder like_mortgage additional_services',
      Участники: 'agent kicker external_kicker cv_kicker_percent',
    },
    'order-lawyer': {
      Основное: 'model serviceType contract_date executionDate note',
      Участники: 'customer lawyer',
    },
    'order-marketing': {
      Основное: 'marketing_relation name type_service type_layout desired_market_at om_note',
      Участники: 'user responsible',
    },
    task: {
      Основное:
        'state name template_id date_start finish_date_planned description responsible model_related team',
      Дополнительное: 'result_comment is_finished_in_time finish_date',
    },
    user: {
      Основное: 'firstName lastName middleName phone email birthday gender',
      'Данные о работе': 'wds date_start_career company office department position active',
      'Семейное положение': 'marital_status children_birthdays phone_personal email_personal',
      'Дополнительная информация': 'education timezone about_text greeting_text',
      Фото: 'photo photo_profile photo_additional',
    },
  }),
)('the rows of %s', (alias, expected) => {
  expect(rowsOf(alias).map((row) => [row.title, fieldsOf(row)])).toEqual(Object.entries(expected));
});

test('a contact has five rows, and its phones are typed as phones', () => {
  const rows = rowsOf('contact');
  expect(rows.map(({ title }) => title)).toEqual([
    'Основное',
    'Регистрация',
    'Перс. данные',
    'Работа',
    'О доходах',
  ]);
  const main = new Map(rows[0]!.externalIdAndFieldArray);
  expect(['main_phone', 'phone', 'email'].map((id) => main.get(id)?.Component)).toEqual([
    'FormPhoneComponent',
    'FormPhoneComponent',
    'FormTextComponent',
  ]);
});

test.each([
  { need: 1, isEdited: false },
  { need: 2, isEdited: false },
  { need: 3, isEdited: true },
  { need: 4, isEdited: true },
])('with the need $need a bid’s object is edited: $isEdited', ({ need, isEdited }) => {
  expect(fieldsOf(rowsOf('bid', { need })[0]!).includes('object-realty')).toBe(isEdited);
});

test('a deal has no edit page', () => {
  expect(pageOf('deal')).toBeUndefined();
});

test('whoever has changed their own profile reads times in the new zone at once', async () => {
  const { control } = await signedInPlatform();
  const authUser = { id: mainUserStore.id, timezone: 'Asia/Kamchatka' };
  control.answer('/service/initialize/data', { status: 200, body: { data: { authUser } } }, 2);
  const zoneAfter = async (id: number) => {
    await ofApplication('user', 'edit')!.onSaved!({ ...aRecord('user'), id });
    return mainUserInfoStore.timezone;
  };
  expect([await zoneAfter(2), await zoneAfter(1)]).toEqual(['Etc/GMT-3', 'Asia/Kamchatka']);
});
