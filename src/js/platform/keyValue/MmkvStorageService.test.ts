import { asyncStore } from '../asyncStore';
import { MmkvStorageService } from './MmkvStorageService';

const favourites = () => new MmkvStorageService<{ dateTime: number }>({ storageName: 'FAVORITE_ITEMS_NAME' });

test('a named store is one for all who open it, and outlives the wipe of the session', async () => {
  const dates = new MmkvStorageService<Date>({
    storageName: 'NOTIFICATION_APP_SETTINGS',
    stringifier: (date) => date.toISOString(),
    parser: (text) => new Date(text),
  });
  dates.set('seen', new Date(0));
  favourites().set(15, { dateTime: 1 });
  await asyncStore.setItem('token', 'a');
  await asyncStore.clear();

  expect(new Map(favourites().entries())).toEqual(new Map([['15', { dateTime: 1 }]]));
  expect(favourites().has(15)).toBe(true);
  favourites().clearAll();
  expect(favourites().values()).toEqual([]);
  expect(favourites().get(15)).toBeUndefined();
  expect(dates.get('seen')).toEqual(new Date(0));
});
