import type { Account } from '../samples/accounts';
import { APPLICATIONS } from '../samples/applications';
import { isPortrait } from '../samples/pictures';
import { fieldTypes } from './fieldTypes';
import type { StoredFile } from './files';
import { findRecord, mustSee } from './find';
import { rightsOf } from './rights';
import type { World } from './world';

/** The rights to the files of a record are those to the record. */
export const rightsToFiles = (world: World, owner: StoredFile['owner'], user: Account) => {
  if (!owner) return { view: 1, edit: 0 };
  const { application, row } = findRecord(world, owner.alias, owner.id);
  return rightsOf(world, application, row, user);
};

/** The record whose files are requested, if the user may see it. An application has several aliases. */
export const visibleOwner = (world: World, alias: string, id: number, user: Account) => {
  const found = findRecord(world, alias, id);
  mustSee(world, found, user);
  return { alias: found.application.alias, id };
};

/** Whether the user can see a record with the file in one of its fields. */
const isShown = (world: World, file: number, user: Account) =>
  APPLICATIONS.some(({ alias }) => {
    const application = world.application(alias)!;
    const fields = [...application.fields.values()].filter(({ type, isPath }) => type === 'image' || isPath);
    // An application's rows are created when they are first read: without such fields that is not needed.
    if (!fields.length) return false;
    return [...application.rows.values()].some(
      (row) =>
        fields.some(({ external_id, type }) =>
          row.values[external_id]?.some((kept) => fieldTypes[type].fileOf!(kept) === file),
        ) && rightsOf(world, application, row, user).view,
    );
  });

/** Users see their own uploads, and the files of records, comments and messages that they can see. */
export const seesFile = (world: World, { id, userId, owner }: StoredFile, user: Account) =>
  userId === user.id ||
  // All users can see the names of people, and so their portraits.
  isPortrait(id) ||
  (owner !== undefined && rightsToFiles(world, owner, user).view > 0) ||
  world.conferences.bring(id, user.id) ||
  world.feed.recordsWith(id).some((record) => rightsToFiles(world, record, user).view) ||
  isShown(world, id, user);
