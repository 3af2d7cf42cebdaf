import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { isRegistered } from '@/platform/navigation';
import { registeredNames } from '@/services/navigation/names';

test('a screen answers to every name', () => {
  const pages = join(__dirname, '../pages');
  for (const file of readdirSync(pages, { recursive: true }) as string[]) {
    if (/[\\/]screens\.ts$/.test(file)) require(join(pages, file));
  }
  expect(registeredNames.filter((name) => !isRegistered(name))).toEqual([]);
});
