/*
 * Serves the records of the application named in the path: start data, search, list settings,
 * creating, reading and updating, plus markers and the return of a rejected bid. A route first
 * resolves the application, or the application with its row, then acts for the current user.
 * Routes that change a record answer with the same full card that reading gives, unless an update
 * asks for an empty answer. Updates and marker changes are also written to the feed.
 */
import { stageOf, takeBackLoss } from '../applications/bid';
import { jsonBody, routes } from '../engine/api';
import type { Application } from '../engine/application';
import { isFavorite } from '../engine/favorites';
import { applicationOf, mustEdit, recordOf } from '../engine/find';
import { initData } from '../engine/initData';
import { invalid } from '../engine/refusal';
import type { Row } from '../engine/row';
import { save } from '../engine/save';
import { type SearchBody, search } from '../engine/search';
import { showRecord } from '../engine/show';
import type { Account } from '../samples/accounts';

const MARKERS = ['#5A924B', '#2EB0A2', '#8A45FC', '#5092BD', '#DBB61A', '#E05416', '#C12521'];

/** The requests for all applications, by their alias. */
export default routes((api, world) => {
  const card = (application: Application, row: Row, user: Account) =>
    showRecord(application, row, world, { user, withConfig: true });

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
    // Settings are kept per user and application, so one user's filters don't affect another's,
    // and saving again replaces the earlier set.
    world.listSettings.set(`${c.get('user').id}/${application.alias}`, settings);
    return c.json({ status: 'ok' });
  });

  api.post('/eav/:alias/create', async (c) => {
    const application = applicationOf(world, c.req.param('alias'));
    const user = c.get('user');
    const { row } = save(world, application, null, await jsonBody(c), user);
    return c.json({ data: card(application, row, user) }, 201);
  });

  api.get('/eav/:alias/:id{[0-9]+}', (c) => {
    const { application, row } = recordOf(world, c);
    const user = c.get('user');
    const { alias } = application;
    const followers = world.reactions.followersOf(alias, row.id);
    // The user's own like is looked up for its id; without one, the likes in the answer are an
    // empty object.
    const like = world.reactions.likesOf(alias, row.id).find((one) => one.userId === user.id);
    return c.json({
      data: card(application, row, user),
      info: {
        favorite: { active: isFavorite(world, alias, row.id, user.id) },
        likes: like ? { id_like_my_self: like.id } : {},
      },
      subscribers: { subscribed: followers.has(user.id), count: followers.size },
    });
  });

  api.post('/eav/:alias/:id{[0-9]+}', async (c) => {
    const { application, row } = recordOf(world, c);
    const user = c.get('user');
    const body = await jsonBody(c);
    // The list of changes that save returns is what the feed gets, so it has to be taken from this
    // call.
    const { changes } = save(world, application, row, body, user);
    world.feed.addChanges(application, row, user.id, changes);
    // The answer is empty only if an update asks for that.
    if (body._return_model === false) return c.json({});
    return c.json({ data: card(application, row, user) });
  });

  api.post('/eav/:alias/:id{[0-9]+}/marker', async (c) => {
    const { application, row } = recordOf(world, c);
    const user = c.get('user');
    mustEdit(world, { application, row }, user);
    const { marker_id } = await jsonBody(c);
    // The marker is sent as a text, but stored as a number.
    if (marker_id !== null && !/^[1-7]$/.test(String(marker_id)))
      throw invalid({ marker_id: ['Неизвестный маркер.'] });
    row.values.marker_id = marker_id === null ? [] : [Number(marker_id)];
    // Markers count from 1 and the colors from 0, so marker 3 takes the third color, '#8A45FC'. On
    // removal the fallback 1 gives the first color, whichever marker was set.
    world.feed.add(application, row, user.id, marker_id === null ? 'marker_down' : 'marker_up', {
      color: MARKERS[Number(marker_id ?? 1) - 1],
    });
    return c.json({ data: card(application, row, user) });
  });

  api.post('/eav/bid/:id{[0-9]+}/return-from-reject', (c) => {
    const { application, row } = recordOf(world, c, 'bid');
    const user = c.get('user');
    mustEdit(world, { application, row }, user);
    // The loss is taken back first, because stageOf reads the row afterwards and its result
    // becomes the new status.
    takeBackLoss(row);
    row.values.status_id = [stageOf(row)];
    return c.json({ data: card(application, row, user) });
  });
});
