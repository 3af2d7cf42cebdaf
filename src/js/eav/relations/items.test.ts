/** @jest-environment node */

import type { FieldRecord, RelationValue } from '@/eav/model';
import { API_URLS } from '@/services/network';
import { getPositionFromRelationItem } from '@/utils/positionTitle';
import { relationFilterItemFromJSON, relationItemFromJSON } from './items';
import { getAvatarForRelationItem, getPhoneFromRelationItem } from './people';
import type { RelationItemProps } from './RelationItemModel';
import { SpecialItems } from './specialItems';

const badge = (external_id: string, value: unknown): FieldRecord => ({
  external_id,
  field_id: 1,
  type: 'string',
  label: external_id,
  values: [value],
});

const related = (alias: string, badges: Record<string, unknown> = {}, rest: object = {}): RelationValue => ({
  value: { id: 12, title: 'Анна', app: { alias }, ...rest },
  relationship_badge: { fields: Object.entries(badges).map(([name, value]) => badge(name, value)) },
});

const item = (data: unknown, rest: Partial<RelationItemProps<unknown>> = {}) =>
  relationItemFromJSON({ data, controller_external_id: 'client', ...rest });
const filterItem = (data: unknown, rest: Partial<RelationItemProps<unknown>> = {}) =>
  relationFilterItemFromJSON({ data, controller_external_id: 'client', ...rest });

const agent = related('users', {
  main_phone: { value: '9161234567' },
  position_id: { value: { alias: 'position', id: 3, title: 'Агент' } },
});

test.each([
  {
    of: 'a person in "agent"',
    data: agent,
    rest: { controller_external_id: 'agent' },
    subTitle: '+79161234567',
  },
  { of: 'a person elsewhere', data: agent, rest: {}, subTitle: 'Агент' },
  { of: 'a bid', data: related('bid'), rest: {}, subTitle: '№12' },
  {
    of: 'a realty object',
    data: related('object-realty', {}, { short_info_param_text: '2-к., 54 м²' }),
    rest: {},
    subTitle: '2-к., 54 м²',
  },
  { of: 'any other record', data: related('deal'), rest: {}, subTitle: undefined },
  {
    of: 'a field that names a badge',
    data: agent,
    rest: { special_subtitle_external_id: 'main_phone' },
    subTitle: '9161234567',
  },
  { of: 'a field with a function', data: agent, rest: { getSubtitle: () => '' }, subTitle: undefined },
])('subtitle of $of', ({ data, rest, subTitle }) => {
  expect(item(data, rest).subTitle).toBe(subTitle);
});

test.each([
  { phones: { main_phone: { value: '' }, phone: { value: '9160000000' } }, phone: '+79160000000' },
  { phones: { main_phone: { value: '291234567', code: { id: '+375' } } }, phone: '+375291234567' },
  { phones: { title: { value: 'Анна +79161234567' } }, phone: '+79161234567' },
  { phones: { title: { value: 'Анна +7 916 123' } }, phone: '+7' },
  { phones: { title: { value: 'Анна' } }, phone: '' },
  { phones: {}, phone: undefined },
])('number of a person with $phones', ({ phones, phone }) => {
  expect(getPhoneFromRelationItem(related('users', phones))).toBe(phone);
});

test.each([
  { position: { id: 3, title: null }, title: 'Без должности' },
  { position: { id: 3 }, title: 'Юрист' },
  { position: { id: 4 }, title: undefined },
])('position $position', ({ position, title }) => {
  const titles = new Map([[3, 'Юрист']]);
  expect(
    getPositionFromRelationItem(related('users', { position_id: { value: position } }), (id) =>
      titles.get(id),
    ),
  ).toBe(title);
});

test('a photo without an address lies among the uploads', () => {
  expect(getAvatarForRelationItem(related('users', { photo_id: { id: 55 } }))).toBe(`${API_URLS.UPLOAD}/55`);
  expect(getAvatarForRelationItem(related('users', { photo_id: { id: 55, link: '/a.jpg' } }))).toBe('/a.jpg');
});

test('a rotated photo of a person has another address', () => {
  const photo = (date: string) =>
    getAvatarForRelationItem(related('users', { photo_id: { id: 55, link: '/55?', updated_at: { date } } }));
  expect(photo('2024-05-31T12:00:00+03:00')).not.toBe(photo('2024-05-31T12:00:05+03:00'));
});

test('a title from the field stands in for the record’s own unless it is empty', () => {
  expect(item(agent, { getTitle: () => 'А. Петрова' }).title).toBe('А. Петрова');
  expect(item(agent, { getTitle: () => '' }).title).toBe('Анна');
});

test('bodies refer to records, and special values to the user', () => {
  expect(item(related('contact')).getValueForEntity(42)).toEqual({
    relation_alias: 'contact',
    relation_id: 12,
  });
  expect(item(SpecialItems.my_company).getValueForEntity(42)).toEqual({
    relation_alias: 'users',
    relation_id: 42,
  });
});

const hit = { id: 9, title: 'Анна', type: 'contact', facade_alias: null, data: { avatar: '/a.jpg' } };

test.each([
  { of: 'an option', data: { id: 5, text: 'Да' }, rest: {}, key: '5', value: { id: 5, type: 'client' } },
  {
    of: 'an option of a facade',
    data: { id: 5, text: 'Да' },
    rest: { facadeApplication: 'deal' },
    key: '5',
    value: { id: 5, type: 'deal' },
  },
  { of: 'a found record', data: hit, rest: {}, key: '9', value: { id: 9, type: 'contact' } },
  {
    of: 'a special value',
    data: SpecialItems.my_office,
    rest: {},
    key: 'my_office',
    value: { special: 'my_office' },
  },
])('filter value of $of', ({ data, rest, key, value }) => {
  const made = filterItem(data, rest);
  expect([made.key, made.getFilterValue(-1), made.getFilterViewState(-1)]).toEqual([key, value, data]);
  const reference = filterItem(data, { ...rest, fieldOptions: { asReference: true } });
  expect(reference.getFilterViewState(-1)).toBe(data.id);
});
