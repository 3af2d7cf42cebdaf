/** @jest-environment node */

import { EAVInitApplicationData, EavInitService } from '@/eav/model';
import { signedInPlatform } from '../../../../test/unit/platform';
import { FilterRelationItemsNetworkService, RelationItemsNetworkService } from '.';
import { relationFilterItemFromJSON, relationItemFromJSON } from './items';

test('a client is found by name, fetched by id and offered to a filter', async () => {
  const platform = await signedInPlatform();
  const initData = new EAVInitApplicationData(await new EavInitService('bid').fetchEavInit());
  const { field_id, external_id } = initData.getField('client')!;
  // One set of options serves both services: the relation search sends the two field ids, the
  // autocomplete the application and the external id.
  const fieldOptions = { application_name: 'bid', external_id, field_id, extended_field_id: -1 };
  const target_params = { field_id, extended_field_id: -1 };

  const clients = new RelationItemsNetworkService({ fieldOptions });
  const [section] = await clients.search('Анна');
  // The platform's log shows what was really sent, here the typed text with its limit.
  expect(platform.control.log.at(-1)?.body).toEqual({ query: 'Анна', limit: 10, target_params });
  const client = relationItemFromJSON({
    data: section!.data[0],
    controller_external_id: external_id,
  });
  expect(client).toMatchObject({
    title: expect.stringContaining('Анна'),
    appAlias: 'contact',
    isPerson: true,
  });

  // The alias and id that the item derives from the found record must be enough to fetch it again.
  const [known] = await clients.fetchSpecificModel({ alias: client.appAlias!, id: client.id! });
  expect(known!.data[0]!.value.title).toBe(client.title);
  // `query` is now an object that names the record, and `strict` takes the place of the limit.
  expect(platform.control.log.at(-1)?.body).toEqual({
    query: { alias: 'contact', id: client.id },
    strict: true,
    target_params,
  });

  const [hits] = await new FilterRelationItemsNetworkService({ fieldOptions }).search('Анна');
  const choice = relationFilterItemFromJSON({
    data: hits!.data[0],
    controller_external_id: external_id,
  });
  // The hit has no `text`, so it became an autocomplete item. That class ignores the argument and
  // takes the type from the hit itself.
  expect(choice.getFilterValue(-1)).toEqual({ id: expect.any(Number), type: 'contact' });
});
