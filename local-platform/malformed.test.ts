/** @jest-environment node */
import { aPlatform } from './testing';

const { ask, platform } = aPlatform();

const grouped = (group_by: unknown) => ({ type_search: 'aggregate', filter_values: { group_by } });
const ofPeriods = (periods: unknown) => ({ q: { structure: { type: 'users' }, periods } });

test.each([
  { path: '/eav/deal/search', body: grouped({ field: 'type', aggregate: [null] }), about: 'group_by' },
  { path: '/eav/deal/search', body: grouped({ field: null, aggregate: ['count'] }), about: 'group_by' },
  {
    path: '/eav/deal/search',
    body: grouped({ field: { external_id: 'type', options: 'weekly' }, aggregate: ['count'] }),
    about: 'group_by',
  },
  { path: '/eav/object-realty/search', body: { type_search: 'bbox', bbox: 5 }, about: 'bbox' },
  { path: '/plugin/rating/search', body: ofPeriods([null]), about: 'q.periods' },
  { path: '/plugin/rating/search', body: ofPeriods('march'), about: 'q.periods' },
  { path: '/eav/favorite/create', body: { active: 1 }, about: 'model' },
])('$path refuses $body', async ({ path, body, about }) => {
  const reply = await ask('POST', path, body);
  expect([reply.status, Object.keys(reply.body.errors)]).toEqual([422, [about]]);
});

test.each([null, 5, {}])('a relation is not searched by %j', async (query) => {
  const { fields } = (await ask('GET', '/eav/bid/init')).body.data.template;
  const { field_id } = fields.find((one: { external_id: string }) => one.external_id === 'client');
  const body = { query, strict: true, target_params: { field_id } };
  expect((await ask('POST', '/eav/bid/relation/search', body)).body.errors).toHaveProperty('query');
});

test('what is nested without end is not kept: the list could never be opened again', async () => {
  const filter_values = '['.repeat(20_000) + ']'.repeat(20_000);
  const reply = await platform.request('http://platform.test/api/eav/bid/save-settings', {
    method: 'POST',
    headers: { authorization: `Bearer ${platform.signIn().access_token}` },
    body: `{"filter_values":${filter_values},"filter_view_state":{}}`,
  });
  expect(reply.status).toBe(422);
  expect((await ask('GET', '/eav/bid/init')).status).toBe(200);
});

test('a message to a colleague has the length of one to a client', async () => {
  const send = (length: number) =>
    ask('POST', '/conference/1/send-message', { message: 'я'.repeat(length), file_ids: [] });
  expect([(await send(4000)).status, (await send(4001)).status]).toEqual([200, 422]);
});
