/** @jest-environment node */
import { Person } from './Person';
import { User } from './User';

test.each([
  { record: { fio: 'Белова Екатерина' }, fullName: 'Белова Екатерина', fi: '' },
  { record: { fullname: 'Белова Е. Д.' }, fullName: 'Белова Е. Д.', fi: '' },
  {
    record: { firstname: 'Екатерина', lastname: 'Белова' },
    fullName: 'Екатерина Белова',
    fi: 'Белова Екатерина',
  },
  { record: { firstname: 'Екатерина' }, fullName: 'Екатерина', fi: ' Екатерина' },
  { record: { lastname: 'Белова' }, fullName: undefined, fi: 'Белова' },
])('$record is called "$fullName", in short "$fi"', ({ record, fullName, fi }) => {
  expect(new Person(record)).toMatchObject({ fullName, fi });
});

test('empty values fall back, a false flag does not', () => {
  const user = new User({ id: 1, fio: 'Белова', active: false, avatar: '', favorite_count: null });
  expect(user).toMatchObject({ active: false, avatar: null, favorite_count: 0, title: null, roles: [] });
  expect(user.mainRole()).toBeUndefined();
});

test.each([
  { one: undefined, other: null, same: true },
  { one: new User({ id: 1 }), other: undefined, same: false },
  { one: new User({ id: 1 }), other: new User({ id: 1, fio: 'Белова' }), same: true },
  { one: new User({ id: 1 }), other: new User({ id: 2 }), same: false },
])('users are the same by their ids', ({ one, other, same }) => {
  expect(User.isSameUser(one, other)).toBe(same);
});
