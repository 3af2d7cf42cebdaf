import type { Account } from '../samples/accounts';
import { APPLICATIONS } from '../samples/applications';
import { isPortrait } from '../samples/pictures';
import { fieldTypes } from './fieldTypes';
import type { StoredFile } from './files';
import { findRecord, mustSee } from './find';
import { rightsOf } from './rights';
import type { World } from './world';

/** The files section of a record follows the rights to the record. */
export const rightsToFiles = (world: World, owner: StoredFile['owner'], user: Account) => {
  if (!owner) return { view: 1, edit: 0 };
  const { application, row } = findRecord(world, owner.alias, owner.id);
  return rightsOf(world, application, row, user);
};

/** The record whose files a request means, for one who may see it. An application is known by several aliases. */
export const visibleOwner = (world: World, alias: string, id: number, user: Account) => {
  const found = findRecord(world, alias, id);
  mustSee(world, found, user);
  return { alias: found.application.alias, id };
};

/** Whether a field of a record that the user sees shows the file. */
const isShown = (world: World, file: number, user: Account) =>
  APPLICATIONS.some(({ alias }) => {
    const application = world.application(alias)!;
    const fields = [...application.fields.values()].filter(({ type, isPath }) => type === 'image' || isPath);
    // Rows are made when they are first asked for.
    if (!fields.length) return false;
    return [...application.rows.values()].some(
      (row) =>
        fields.some(({ external_id, type }) =>
          row.values[external_id]?.some((kept) => fieldTypes[type].fileOf!(kept) === file),
        ) && rightsOf(world, application, row, user).view,
    );
  });

/** Whoever has uploaded a file sees it, and whoever sees what it belongs to: a record, a comment, a message. */
export const seesFile = (world: World, { id, userId, owner }: StoredFile, user: Account) =>
  userId === user.id ||
  // A person's portrait goes with their name, which everybody reads.
  isPortrait(id) ||
  (owner !== undefined && rightsToFiles(world, owner, user).view > 0) ||
  world.conferences.bring(id, user.id) ||
  world.feed.recordsWith(id).some((record) => rightsToFiles(world, record, user).view) ||
  isShown(world, id, user);
