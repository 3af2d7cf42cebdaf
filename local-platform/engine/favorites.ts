/*
 * Finds a user's star on a record by scanning the rows of the "favorite" application: the model
 * reference and the author must both fit. A matching row alone proves nothing, since isFavorite
 * also needs its "active" value to be true.
 */
import type { Reference } from './fieldTypes/relation';
import { first, type Row } from './row';
import type { World } from './world';

/** The record of a favourite, which contains the user and the starred record. */
export const favoriteOf = (world: World, alias: string, id: number, userId: number): Row | undefined =>
  [...world.application('favorite')!.rows.values()].find((row) => {
    const model = first<Reference>(row, 'model');
    return model?.alias === alias && model.id === id && first<Reference>(row, 'author_id')?.id === userId;
  });

export const isFavorite = (world: World, alias: string, id: number, userId: number) => {
  const row = favoriteOf(world, alias, id, userId);
  return row !== undefined && first(row, 'active') === true;
};
