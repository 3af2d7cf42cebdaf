/** @jest-environment node */
import type { FieldRecord } from '@/eav/model';
import { clipboard } from '@/platform/clipboard';
import { links } from '@/platform/links';
import { BidEavHeaderModel } from './BidEavHeaderModel';
import type { BidObjectRealty } from './BidModel';
import { getFieldsFromEavRelationshipValue } from './badgeFields';
import type { BidQuickAction } from './quickActions';

jest.mock('@/services/toasts', () => ({
  localNotifyService: { showWarning: mockTell, showSuccess: mockTell },
}));

const happened: string[] = [];
async function mockTell(text: string) {
  happened.push(text);
}

beforeEach(() => {
  happened.length = 0;
  jest.spyOn(links, 'open').mockImplementation(mockTell);
  jest.spyOn(clipboard, 'write').mockImplementation(mockTell);
});

const field = (external_id: string, value: unknown): FieldRecord => ({
  external_id,
  field_id: 1,
  type: 'string',
  label: '',
  values: [typeof value === 'object' ? value : { value }],
});

function bid(badge: Record<string, string>, object_realty?: BidObjectRealty) {
  const fields = Object.entries(badge).map(([name, value]) => field(name, value));
  const client = { value: { id: 1, title: '', app: { alias: 'contact' } }, relationship_badge: { fields } };
  const application = { alias: 'bid', title: 'Заявки', id: 1 };
  const record = { id: 47, alias: 'bid', title: '', application, fields: [field('client', client)] };
  return new BidEavHeaderModel({ ...record, object_realty });
}

test('a bid says whose it is and what it is about', () => {
  const object = {
    id: 3,
    title: '',
    full_address_text: 'Россия, Истра, ул. Лесная, 12',
    price: '5000000',
    short_info_param_text: 'Дом',
  };
  expect(bid({ last_name: 'Ветрова' }, object)).toMatchObject({
    clientTitle: 'Ветрова',
    objectAddress: 'Истра, ул. Лесная, 12',
    objectShortInfoParamText: 'Дом, 5 000 000 ₽',
  });
  expect(bid({}, { ...object, price: 0 })).toMatchObject({
    clientTitle: 'Клиент без имени',
    objectShortInfoParamText: 'Дом',
  });
  expect(bid({})).toMatchObject({ hasObject: false, objectShortInfoParamText: undefined });
});

const phone = '+79161234567';

test.each<[BidQuickAction, unknown[]]>([
  ['CALL', [`tel:${phone}`]],
  ['COPY_PHONE', [phone, `Номер ${phone} скопирован`]],
  ['VIBER', ['viber://chat?number=%2B79161234567']],
  ['WHATSUP', [expect.stringMatching(/\/send\?phone=\+79161234567$/)]],
  ['TELEGRAM', [expect.stringMatching(/\/\+79161234567$/)]],
])('%s reaches the client, or says that there is no phone', async (action, expected) => {
  const addResult = jest.fn();
  const settle = () => new Promise((resolve) => setTimeout(resolve));
  bid({ main_phone: '9161234567' }).onKeySelected(action, addResult);
  await settle();
  expect(happened).toEqual(expected);
  happened.length = 0;
  bid({ title: 'Анна без номера' }).onKeySelected(action, addResult);
  await settle();
  expect(happened).toEqual(['Нет телефона']);
  expect(addResult).not.toHaveBeenCalled();
});

test('of badge fields with one key the first counts', () => {
  const fields = [field('phone', '1'), field('other', '2'), field('phone', '3')];
  const found = getFieldsFromEavRelationshipValue({
    field: { relationship_badge: { fields } },
    externalIds: ['phone', 'absent'],
  });
  expect([...found]).toEqual([['phone', fields[0]]]);
});
