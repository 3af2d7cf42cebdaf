/** @jest-environment node */

import type { RelationValue } from '@/eav/model';
import { ConnectionError } from '@/platform/http';
import { localNotifyService } from '@/services/toasts';
import { PopularRelationFieldService, PopularRelationItemModel, PopularRelationItemService } from './popular';
import { RelationItemsNetworkService } from './search';

const found: RelationValue = {
  value: { id: 7, title: 'Анна', app: { alias: 'users' } },
  relationship_badge: { fields: [] },
};
const section = { alias: 'users', title: 'Сотрудники', data: [found] };

/**
 * Creates a new item for each test, since an item keeps its loaded value and its error flag. Its
 * alias is "user" while the found record has "users", so the expected lookup also shows that the
 * alias is translated.
 */
const popular = () =>
  new PopularRelationItemModel({
    data: { id: 7, title: 'Анна', app: { alias: 'user' } },
    controller_external_id: 'responsible',
    fieldOptions: { field_id: 345, application_name: 'task' },
    appId: 12,
  });

/**
 * The spies sit on the prototypes because an item creates its services itself. This one has no
 * answer of its own: each test that picks an item must set one.
 */
const lookup = jest.spyOn(RelationItemsNetworkService.prototype, 'fetchSpecificModel');
const removal = jest.spyOn(PopularRelationItemService.prototype, 'deleteItem').mockResolvedValue(undefined);
const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
// Clears only the recorded calls. The answers set above for removal and toast stay in force for
// the next test.
afterEach(() => jest.clearAllMocks());

test('a picked item brings its relation value and keeps it', async () => {
  lookup.mockResolvedValue([section]);
  const item = popular();
  expect(item.getValueForEntity()).toBeUndefined();
  await expect(item.prePressAction()).resolves.toBe(item);
  // The second pick must use the stored value, which the single lookup expected below proves.
  await item.prePressAction();
  expect(lookup.mock.calls).toEqual([[{ alias: 'users', id: 7 }]]);
  expect(item.getValueForEntity()).toEqual({ relation_alias: 'users', relation_id: 7 });
  // A copied selection is created from the raw records.
  expect(item.initialData).toBe(found);
});

test.each([
  { answer: 'nothing', reply: () => Promise.resolve([]), gone: true },
  { answer: '404', reply: () => Promise.reject({ status: 404, no_data: true }), gone: true },
  { answer: '500', reply: () => Promise.reject({ status: 500, server_error: true }), gone: false },
  {
    answer: 'no connection',
    reply: () => Promise.reject(new ConnectionError()),
    gone: false,
    told: new ConnectionError().message,
  },
  { answer: 'a newer lookup', reply: () => Promise.reject({ aborted: true }), gone: false },
])('after $answer the record is taken off the list: $gone', async ({ reply, gone, told }) => {
  // The table holds functions, so a rejected promise comes into being only when the item asks for
  // it.
  lookup.mockImplementation(reply);
  const item = popular();
  await expect(item.prePressAction()).resolves.toBeUndefined();
  expect(item.hasErrorToLoadData).toBe(gone);
  expect(toast.mock.calls.map(([{ text }]) => text)).toEqual(told ? [told] : []);
  // The item does not wait for the removal, but it starts it before the pick resolves, so the call
  // is already recorded here.
  expect(removal.mock.calls).toEqual(gone ? [[{ attributeId: 345, modelId: 7, applicationId: 12 }]] : []);
});

test('a lost connection is told, and leaves the sections of the last request', async () => {
  const service = new PopularRelationFieldService({
    attributeId: 345,
    externalId: 'responsible',
    appId: 12,
    fieldOptions: {},
    parseModel: (props) => new PopularRelationItemModel(props),
  });
  const group = {
    alias: 'user',
    title: 'Сотрудники',
    data: { value: [{ id: 7, title: 'Анна', app: { alias: 'user' } }] },
  };
  // The first request gets this answer. The rejection queued further down is used by the second.
  const request = jest.spyOn(service, 'fetchPopularRelations').mockResolvedValueOnce({ data: [group] });
  await service.fetchData();
  request.mockRejectedValueOnce(new ConnectionError());
  await service.fetchData();
  // The second request failed before it could replace the data, so the section of the first is
  // still there. The numeric id 7 has become the key "7".
  expect(service.data).toMatchObject([{ key: 'user', title: 'Сотрудники', data: [{ key: '7' }] }]);
  expect(toast).toHaveBeenCalledTimes(1);
});
