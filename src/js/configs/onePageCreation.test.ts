/** @jest-environment node */
import { Keyboard } from 'react-native';
import { type OnePageConfig, OnePageCreation } from '@/eav/creation/onePage';
import type { AbstractFieldNumberFormController, SelectionFormController } from '@/eav/forms';
import { EavInitService, EavModel } from '@/eav/model';
import { localNotifyService } from '@/services/toasts';
import { aRecord } from '../../../local-platform/samples';
import { signedInPlatform } from '../../../test/unit/platform';
import { contractCreation } from './contract/creation';
import { dealCreation } from './deal/creation';

jest.spyOn(Keyboard, 'dismiss').mockReturnValue();
const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
const lastToast = () => toast.mock.lastCall?.[0].text;

async function open(alias: string, config: OnePageConfig, fromEavModel?: EavModel) {
  const { control } = await signedInPlatform();
  const initData = await new EavInitService(alias).fetchEavInit();
  const creation = new OnePageCreation(config, { initData, fromEavModel });
  const field = (id: string) => creation.store.mapFields.get(id) as SelectionFormController<unknown, unknown>;
  const offered = (id: string) =>
    field(id)
      .store.getSectionAsArray()
      .map((item) => field(id).store.getTitle!(item));
  toast.mockClear();
  return {
    creation,
    control,
    field,
    offered,
    choose(id: string, title: string) {
      const { store } = field(id);
      store.setSelectedItems([store.getSectionAsArray()[offered(id).indexOf(title)]]);
    },
    shown: () => creation.store.shownFields.map(({ key }) => key).join(' '),
    sent: () => control.requests('create', 'POST').map(({ body }) => body),
  };
}

describe('a new deal', () => {
  test.each([
    [undefined, 'type dateDeal object leads continueAdvertObject continueFid', 1901],
    [
      'Сделка с застройщиком',
      'type dateDeal object leads newBuilder flatNumber rooms square costObject contact',
      1902,
    ],
    ['Аренда', 'type dateDeal object leads', 1903],
  ])('of the type %s shows the fields of its template', async (type, fields, template_id) => {
    const { creation, choose, shown } = await open('deal', dealCreation);
    if (type) choose('type', type);
    expect(shown()).toBe(fields);
    expect(creation.store.getEntityToCreate(1, true)).toMatchObject({ template_id });
  });

  test('is advertised in the default channel after every yes, and nowhere after a no', async () => {
    const { field, choose } = await open('deal', dealCreation);
    const channels = () => [field('continueFid').text, field('continueFid').editable];
    expect(channels()).toEqual([undefined, false]);
    choose('continueAdvertObject', 'Да');
    expect(channels()).toEqual(['ДомКлик', true]);
    choose('continueFid', 'Авито');
    field('continueAdvertObject').clear();
    expect(channels()).toEqual(['ДомКлик', true]);
    choose('continueAdvertObject', 'Нет');
    expect(channels()).toEqual([undefined, false]);
  });

  test('needs what its own type requires, and is sent once with all that is filled', async () => {
    const client = new EavModel(aRecord('contact', { id: 3 }));
    const { creation, choose, sent, field } = await open('deal', dealCreation, client);
    expect(await creation.send()).toBeUndefined();
    expect([lastToast(), field('object').hasError, sent()]).toEqual(['Заполните поля', true, []]);

    choose('type', 'Аренда');
    field('dateDeal').setRequired(false);
    const additional = { name: 'Студия', dateDeal: '2024-04-01T12:00:00.000+03:00' };
    const replies = await Promise.all([creation.send(additional), creation.send()]);
    expect(replies).toMatchObject([{ data: { title: 'Студия' } }, undefined]);
    expect(creation.isUnsaved).toBe(false);
    const contact = { relation_alias: 'contact', relation_id: 3 };
    expect(sent()).toEqual([{ type: 3, continueAdvertObject: 0, contact, template_id: 1903, ...additional }]);
  });

  test.each([
    [{ dateDeal: ['Рано.'] }, 'Исправьте подсвеченные поля'],
    [{ dateDeal: ['Рано.'], rooms: ['Мало.'] }, '{"rooms":"Мало."}'],
  ])('that is refused with %j says %s', async (errors, text) => {
    const { creation, choose, control, field } = await open('deal', dealCreation);
    control.answer('/api/eav/deal/create', { status: 422, body: { errors } });
    choose('type', 'Аренда');
    field('dateDeal').setRequired(false);
    await creation.send();
    expect([lastToast(), field('dateDeal').errorText]).toEqual([text, 'Рано.']);
  });
});

describe('new documents', () => {
  test('are offered the names of their type, and lose the name with the type', async () => {
    const { offered, choose, field } = await open('contract', contractCreation);
    expect(offered('documentName')).toEqual(['Не заполнено']);
    choose('documentType', 'Дополнительное соглашение');
    expect(offered('documentName')).toEqual([
      'Не заполнено',
      'Дополнительное соглашение',
      'Соглашение о расторжении',
    ]);
    choose('documentName', 'Соглашение о расторжении');
    choose('documentType', 'Договор услуг');
    expect(field('documentName').selected).toBe(false);
  });

  test('need their number, and are made only by a 200', async () => {
    const { creation, choose, sent, control } = await open('contract', contractCreation);
    choose('documentType', 'Дополнительное соглашение');
    choose('documentName', 'Соглашение о расторжении');
    await creation.send();
    expect([lastToast(), sent()]).toEqual(['Заполните поля', []]);

    (creation.store.mapFields.get('quantity') as AbstractFieldNumberFormController).store.setValue('1 000');
    control.answer('mass_create', { status: 201, body: { data: [] } });
    expect(await creation.send()).toBeUndefined();
    const documentName = { relation_alias: 'document-name', relation_id: 14 };
    expect(sent()).toEqual([{ documentType: 3, documentName, quantity: 1000, template_id: 2002 }]);
  });
});
