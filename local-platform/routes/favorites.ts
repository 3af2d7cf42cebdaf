import { routes } from '../engine/api';
import { favoriteOf } from '../engine/favorites';
import { mustSee, recordOf } from '../engine/find';

export default routes((api, world) => {
  api.put('/favorites/:alias/:id{[0-9]+}', (c) => {
    const found = recordOf(world, c);
    const { alias } = found.application;
    const user = c.get('user');
    mustSee(world, found, user);
    const favorites = world.application('favorite')!;
    const { type } = found.application.entry;
    const values = {
      model: { alias, id: found.row.id },
      model_type: type,
      author_id: user.id,
      active: true,
      created_at: 0,
    };
    const row =
      favoriteOf(world, alias, found.row.id, user.id) ?? favorites.make({ id: favorites.newId(), ...values });
    Object.assign(row.values, { active: [true], updated_at: [world.now().getTime()] });
    favorites.rows.set(row.id, row);
    return c.json({ status: 'ok' });
  });

  api.delete('/favorites/:alias/:id{[0-9]+}', (c) => {
    const { application, row } = recordOf(world, c);
    const favorite = favoriteOf(world, application.alias, row.id, c.get('user').id);
    if (favorite) favorite.values.active = [false];
    return c.json({ status: 'ok' });
  });
});
