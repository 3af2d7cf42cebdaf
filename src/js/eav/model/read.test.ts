/** @jest-environment node */
import { CrashAnalyticsService } from '@/services/analytics';
import { aPlatform } from '../../../../local-platform/testing';
import { EavModel } from './EavModel';
import { readInitData } from './read';
import type { EavRecord } from './types';

const reported = jest.spyOn(CrashAnalyticsService, 'reportError').mockImplementation(() => {});
beforeEach(() => reported.mockClear());

const application = { alias: 'bid', title: 'Заявки', id: 3 };
const read = (rest: object) => new EavModel({ id: 47, application, ...rest } as EavRecord);
const client = {
  value: { id: 5, title: 'Анна', app: { alias: 'contact' } },
  relationship_badge: { fields: [] },
};
const date = { value: { date: '2024-03-05 10:00:00' } };

test.each<{ type: string; odd: unknown; sound: unknown }>([
  { type: 'relation', odd: { value: null }, sound: client },
  { type: 'relation', odd: { value: { id: 6, title: 'Иван' } }, sound: client },
  { type: 'date', odd: { value: null }, sound: date },
  { type: 'boolean', odd: null, sound: { value: 0 } },
  { type: 'phone', odd: { code: { id: '+7' } }, sound: { value: 9161234567 } },
  { type: 'address', odd: { lat: 1, location: null }, sound: { location: { id: 1 }, stations: [] } },
  { type: 'money', odd: null, sound: { value: null } },
])('$odd in a $type field is left out alone, and reported', ({ type, odd, sound }) => {
  const model = read({ fields: [{ external_id: 'a', type, values: [odd, sound] }] });
  expect(model.getField('a')?.values).toEqual([sound]);
  expect(reported).toHaveBeenCalledTimes(1);
});

const way = { station: { id: 1, title: 'Арбатская' }, is_main: false };

test.each([
  [[{ station: null, is_main: true }, way], [way]],
  [null, []],
])('of an address only the metro station that is gone is left out: %j', (stations, expected) => {
  const value = { location: { id: 1 }, stations };
  const model = read({ fields: [{ external_id: 'a', type: 'address', values: [value] }] });
  expect(model.getField('a')?.values).toEqual([{ ...value, stations: expected }]);
});

test('a list that is null is an empty one, and an id in a text is its number', () => {
  expect(read({ id: '47', fields: null })).toMatchObject({ id: 47, fields: [] });
  const values = [{ value: { ...client.value, id: '5' } }];
  expect(read({ fields: [{ external_id: 'a', type: 'relation', values }] }).fields[0]?.values).toEqual([
    client,
  ]);
  expect(reported).not.toHaveBeenCalled();
});

test('init data and templates lend each other their application', () => {
  const named = (data: object) => {
    const init = readInitData(data as never);
    return [init.application, init.template?.application];
  };
  expect(named({ application: null, template: { application } })).toEqual([application, application]);
  expect(named({ application, template: { application: null } })).toEqual([application, application]);
  expect(() => named({ application: null })).toThrow('no application');
});

test('no sample is odd', async () => {
  const { ask } = aPlatform('company@example.ru');
  for (const alias of ['bid', 'deal', 'contract', 'object-realty', 'task', 'user', 'moderation']) {
    const { body } = await ask('POST', `/eav/${alias}/search`, { limit: 30 });
    expect(body.data.map((record: EavRecord) => new EavModel(record))).not.toEqual([]);
  }
  expect(reported.mock.calls).toEqual([]);
});
