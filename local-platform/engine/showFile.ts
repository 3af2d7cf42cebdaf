import { fullName } from '../samples/people';
import { platformDate } from './dates';
import type { StoredFile } from './files';
import type { World } from './world';

export const showFile = (file: StoredFile, world: World) => {
  const person = world.person(file.userId ?? 0);
  const extension = /\.([^.]+)$/.exec(file.name)?.[1] ?? '';
  return {
    id: file.id,
    name: file.name,
    basename: file.name,
    mime: file.mime,
    size: file.size,
    extension,
    created_at: platformDate(file.created),
    user: person ? { id: person.id, fio: fullName(person) } : null,
  };
};
