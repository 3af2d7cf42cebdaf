/** @jest-environment node */
import { aPlatform, valuesOf } from '../testing';

test('a listing becomes a draft of one’s own at its price, with a bid of the contact', async () => {
  const { ask } = aPlatform();
  // Records are read back through separate requests, so the checks see what was stored and not
  // just the answer to the creation.
  const read = async (path: string) => (await ask('GET', `/eav/${path}`)).body.data;
  const made = await ask('POST', '/eav/external-object/create-object-realty', {
    contact_name: 'Анна',
    contact_phone: '9123456789',
    date_next_contact: '2024-03-06T09:00:00.000+03:00',
    external_object_id: 3,
  });
  const object = await read(`object-realty/${made.body.data.id}`);
  expect(object).toMatchObject({ status: { id: 3000 }, model_rights: { edit: 1 } });
  const listing = await read('external-object/3');
  expect(valuesOf(object, 'price')).toEqual(valuesOf(listing, 'price'));
  expect(valuesOf(object, 'rooms')).toHaveLength(1);
  // Only the number of images is compared, not the images themselves.
  expect(valuesOf(object, 'images')).toHaveLength(valuesOf(listing, 'images')!.length);

  expect(valuesOf(object, 'count_call_by_obj')).toEqual([{ value: 1 }]);
  // The object links to the bid and the bid to the client, so following both shows that the
  // contact's name became the client's title.
  const [bid] = valuesOf(object, 'bid') as { value: { id: number } }[];
  expect(valuesOf(await read(`bid/${bid!.value.id}`), 'client')).toMatchObject([
    { value: { title: 'Анна' } },
  ]);
});
