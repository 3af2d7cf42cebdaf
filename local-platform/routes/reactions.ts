import { pageOf, paging, routes } from '../engine/api';
import { recordOf, visibleRecord } from '../engine/find';

/** Who likes a record, and who follows it. */
export default routes((api, world) => {
  api.get('/likes/:alias/:id{[0-9]+}', (c) => {
    const { application, row } = visibleRecord(world, c);
    const likes = pageOf(world.reactions.likesOf(application.alias, row.id), paging(c, 10));
    return c.json({ data: likes.map(({ userId }) => ({ user: world.briefPerson(userId) })) });
  });

  api.put('/likes/:alias/:id{[0-9]+}', (c) => {
    const found = visibleRecord(world, c);
    return c.json({
      data: { id: world.reactions.like(found.application.alias, found.row.id, c.get('user').id).id },
    });
  });

  api.delete('/likes/:alias/:id{[0-9]+}', (c) => {
    const { application, row } = recordOf(world, c);
    world.reactions.unlike(application.alias, row.id, c.get('user').id);
    return c.json({ status: 'ok' });
  });

  api.put('/subscriptions/:alias/:id{[0-9]+}', (c) => {
    const found = visibleRecord(world, c);
    world.reactions.followersOf(found.application.alias, found.row.id).add(c.get('user').id);
    return c.json({ status: 'ok' });
  });

  api.delete('/subscriptions/:alias/:id{[0-9]+}', (c) => {
    const { application, row } = recordOf(world, c);
    world.reactions.followersOf(application.alias, row.id).delete(c.get('user').id);
    return c.json({ status: 'ok' });
  });
});
