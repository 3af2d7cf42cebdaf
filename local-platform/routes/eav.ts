import { type ApiContext, jsonBody, routes } from '../engine/api';
import { isFavorite } from '../engine/favorites';
import { applicationOf, mustSee, recordOf } from '../engine/find';
import { initData } from '../engine/initData';
import { invalid, Refusal } from '../engine/refusal';
import { rightsOf } from '../engine/rights';
import { save } from '../engine/save';
import { type SearchBody, search } from '../engine/search';
import { showRecord } from '../engine/show';

/** What every application answers under its alias. */
export default routes((api, world) => {
  const record = (c: ApiContext) => recordOf(world, c);
  const ID = ':id{[0-9]+}';

  api.get('/eav/:alias/init', (c) =>
    c.json({ data: initData(world, applicationOf(world, c.req.param('alias')), c.get('user')) }),
  );

  api.post('/eav/:alias/search', async (c) => {
    const application = applicationOf(world, c.req.param('alias'));
    return c.json(search(world, application, await jsonBody<SearchBody>(c), c.get('user')));
  });

  api.post('/eav/:alias/save-settings', async (c) => {
    const application = applicationOf(world, c.req.param('alias'));
    const { filter_values, filter_view_state, sort_value } = await jsonBody(c);
    if (!Array.isArray(filter_values) || typeof filter_view_state !== 'object') {
      throw invalid({ filter_values: ['Ожидается список фильтров.'] });
    }
    const settings = { value: filter_values, view_state: filter_view_state, sort_value };
    world.listSettings.set(`${c.get('user').id}/${application.alias}`, settings);
    return c.json({ status: 'ok' });
  });

  api.post('/eav/:alias/create', async (c) => {
    const application = applicationOf(world, c.req.param('alias'));
    const user = c.get('user');
    const { row } = save(world, application, null, await jsonBody(c), user);
    world.feed.add(application, row, user.id, 'creation');
    return c.json({ data: showRecord(application, row, world, { user, withConfig: true }) }, 201);
  });

  api.get(`/eav/:alias/${ID}`, (c) => {
    const { application, row } = record(c);
    const user = c.get('user');
    const { alias } = application;
    const followers = world.reactions.followersOf(alias, row.id);
    const like = world.reactions.likesOf(alias, row.id).find((one) => one.userId === user.id);
    return c.json({
      data: showRecord(application, row, world, { user, withConfig: true }),
      info: {
        favorite: { active: isFavorite(world, alias, row.id, user.id) },
        likes: like ? { id_like_my_self: like.id } : {},
      },
      subscribers: { subscribed: followers.has(user.id), count: followers.size },
    });
  });

  api.post(`/eav/:alias/${ID}`, async (c) => {
    const { application, row } = record(c);
    const user = c.get('user');
    const body = await jsonBody(c);
    const { changes } = save(world, application, row, body, user);
    world.feed.addChanges(application, row, user.id, changes);
    // Only an update that asks for nothing back gets nothing.
    if (body._return_model === false) return c.json({});
    return c.json({ data: showRecord(application, row, world, { user, withConfig: true }) });
  });

  api.post(`/eav/:alias/${ID}/marker`, async (c) => {
    const { application, row } = record(c);
    const user = c.get('user');
    if (!rightsOf(world, application, row, user).edit) throw new Refusal(403);
    const { marker_id } = await jsonBody(c);
    // The marker is sent as text and kept as a number.
    if (marker_id !== null && !/^[1-7]$/.test(String(marker_id)))
      throw invalid({ marker_id: ['Неизвестный маркер.'] });
    row.values.marker_id = marker_id === null ? [] : [Number(marker_id)];
    world.feed.add(application, row, user.id, marker_id === null ? 'marker_down' : 'marker_up', {
      color: MARKERS[Number(marker_id ?? 1) - 1],
    });
    return c.json({ data: showRecord(application, row, world, { user, withConfig: true }) });
  });

  api.post(`/eav/bid/${ID}/return-from-reject`, (c) => {
    const application = applicationOf(world, 'bid');
    const row = application.rows.get(Number(c.req.param('id')));
    if (!row) throw new Refusal(404);
    const user = c.get('user');
    if (!rightsOf(world, application, row, user).edit) throw new Refusal(403);
    Object.assign(row.values, { status_id: [600], reason_reject: [], comment_reject: [], date_reject: [] });
    return c.json({ data: showRecord(application, row, world, { user, withConfig: true }) });
  });

  api.get(`/likes/:alias/${ID}`, (c) => {
    const { application, row } = record(c);
    const offset = Number(c.req.query('offset') ?? 0);
    const likes = world.reactions
      .likesOf(application.alias, row.id)
      .slice(offset, offset + Number(c.req.query('limit') ?? 10));
    return c.json({ data: likes.map(({ userId }) => ({ user: world.briefPerson(userId) })) });
  });

  api.put(`/likes/:alias/${ID}`, (c) => {
    const found = record(c);
    mustSee(world, found, c.get('user'));
    return c.json({
      data: { id: world.reactions.like(found.application.alias, found.row.id, c.get('user').id).id },
    });
  });

  api.delete(`/likes/:alias/${ID}`, (c) => {
    const { application, row } = record(c);
    world.reactions.unlike(application.alias, row.id, c.get('user').id);
    return c.json({ status: 'ok' });
  });

  api.put(`/subscriptions/:alias/${ID}`, (c) => {
    const found = record(c);
    mustSee(world, found, c.get('user'));
    world.reactions.followersOf(found.application.alias, found.row.id).add(c.get('user').id);
    return c.json({ status: 'ok' });
  });

  api.delete(`/subscriptions/:alias/${ID}`, (c) => {
    const { application, row } = record(c);
    world.reactions.followersOf(application.alias, row.id).delete(c.get('user').id);
    return c.json({ status: 'ok' });
  });
});

const MARKERS = ['#5A924B', '#2EB0A2', '#8A45FC', '#5092BD', '#DBB61A', '#E05416', '#C12521'];
