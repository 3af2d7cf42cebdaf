import type { EavRecord } from '@/eav/model';
import { dayjs } from '@/utils/dates';
import { BidListModel } from './BidListModel';

const aBid = (...fields: object[]) =>
  new BidListModel({ id: 1, application: { alias: 'bid' }, fields } as unknown as EavRecord, 'agent');

const relation = (external_id: string, title: string, more = {}) => ({
  external_id,
  type: 'relation',
  values: [
    { value: { id: 1, title, app: { alias: external_id }, ...more }, relationship_badge: { fields: [] } },
  ],
});

const inDays = (days: number) => dayjs().add(days, 'day').hour(23).minute(30);

test.each([
  [0, 'Сегодня'],
  [1, 'Завтра'],
  [2, inDays(2).format('DD.MM.YYYY [23:30]')],
  [-1, inDays(-1).format('DD.MM.YYYY [23:30]')],
])('a contact in %d days reads "%s" by the phone’s clock', (days, text) => {
  const value = { date: inDays(days).format('YYYY-MM-DD HH:mm:ss'), timezone: 'Etc/GMT+11' };
  const bid = aBid({ external_id: 'date_next_contact', type: 'date', values: [{ value }] });
  expect(bid.date_next_contact.text).toBe(text);
});

test('a row says who needs what, and nothing of what the bid lacks', () => {
  const client = relation('client', 'Анна', { phone: '9161234567' });
  expect(aBid(client, relation('need', 'продажа'), relation('category_realty', 'Квартира'))).toMatchObject({
    clientFio: 'Анна',
    clientPhone: '9161234567',
    agentFio: undefined,
    category: 'Продажа квартира',
    date_next_contact: { text: '' },
  });
});
