import type { Reference } from './fieldTypes/relation';
import type { Row } from './row';
import type { World } from './world';

/** Favourites are records of their own: whose, and of what. */
export const favoriteOf = (world: World, alias: string, id: number, userId: number): Row | undefined =>
  [...(world.application('favorite')?.rows.values() ?? [])].find(({ values }) => {
    const model = values.model?.[0] as Reference | undefined;
    const author = values.author_id?.[0] as Reference | undefined;
    return model?.alias === alias && model.id === id && author?.id === userId;
  });

export const isFavorite = (world: World, alias: string, id: number, userId: number) =>
  favoriteOf(world, alias, id, userId)?.values.active?.[0] === true;
