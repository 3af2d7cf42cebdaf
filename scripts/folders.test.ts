/** @jest-environment node */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix } from 'node:path';

const ROOT = join(__dirname, '../src/js');
const files = (readdirSync(ROOT, { recursive: true }) as string[])
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => /\.tsx?$/.test(file) && !/\.(test|story)\./.test(file));
const folders = new Set(files.map((file) => dirname(file).split('/').slice(0, 2).join('/')));

/** The folder of a file within its room, or the room itself. Stores and services count as one room. */
function folderOf(path: string) {
  const [room = '', name] = path.split('/');
  if (room === 'stores' || room === 'services') return 'services';
  return folders.has(`${room}/${name}`) ? `${room}/${name}` : room;
}

test('no folders import each other in a circle, not even for types', () => {
  const imports = new Map<string, Set<string>>();
  for (const file of files) {
    const from = folderOf(file);
    for (const [, path = ''] of readFileSync(join(ROOT, file), 'utf8').matchAll(
      /from '((?:@\/|\.)[^']*)'/g,
    )) {
      const to = folderOf(path.startsWith('@/') ? path.slice(2) : posix.join(dirname(file), path));
      if (to !== from) imports.set(from, (imports.get(from) ?? new Set<string>()).add(to));
    }
  }
  const inCircle = [...imports].filter(([folder, direct]) => {
    const reached = new Set(direct);
    for (const one of reached) for (const next of imports.get(one) ?? []) reached.add(next);
    return reached.has(folder);
  });
  expect(imports.size).toBeGreaterThan(50);
  expect(inCircle.map(([folder]) => folder)).toEqual([]);
});
