import { jsonBody, routes } from '../engine/api';
import { sameAlias } from '../engine/fieldTypes/relation';
import { applicationOf } from '../engine/find';
import { findRecords, popularRecords } from '../engine/lookup';
import { invalid, Refusal } from '../engine/refusal';
import { fieldId } from '../engine/show';
import { finder } from '../words';

/** The searches of relation fields: by text, by id, and by popularity. */
export default routes((api, world) => {
  api.post('/eav/:alias/relation/search', async (c) => {
    const application = applicationOf(world, c.req.param('alias'));
    const body = await jsonBody<{
      query?: string | { alias: string; id: number } | null;
      limit?: number;
      strict?: boolean;
      target_params?: { field_id?: number };
    }>(c);
    const field = [...application.fields.values()].find(
      (one) => fieldId(application, one) === Number(body.target_params?.field_id),
    );
    if (!field?.refs || field.options) throw invalid({ target_params: ['Поле не ищет записей.'] });
    const section = (alias: string, data: unknown[]) => ({
      alias,
      title: world.application(alias)?.entry.title ?? field.label,
      data,
    });
    const { query } = body;
    if (typeof query !== 'string') {
      const { alias = '', id = 0 } = query ?? {};
      if (!body.strict || !field.refs.some((one) => sameAlias(one, alias)))
        throw invalid({ query: ['Неверный запрос.'] });
      const known = world.isKnown({ alias, id }, c.get('user'));
      return c.json({ data: known ? [section(alias, [world.relationValue({ alias, id })])] : [] });
    }
    const limit = body.limit ?? 10;
    const found = field.refs.map((alias) => {
      const ids = findRecords(world, alias, query, c.get('user')).slice(0, limit);
      return section(
        alias,
        ids.map((id) => world.relationValue({ alias, id })),
      );
    });
    return c.json({ data: found.filter(({ data }) => data.length) });
  });

  api.get('/eav/autocomplete', (c) => {
    const { query = '', application_name = '', external_id = '' } = c.req.query();
    const field = applicationOf(world, application_name).fields.get(external_id);
    if (field?.options) {
      const fits = finder(query);
      const hits = field.options
        .filter(({ text }) => fits(text))
        .map(({ id, text }) => ({ id, title: text, type: external_id, facade_alias: null, matches: [] }));
      return c.json({ data: hits.length ? [{ alias: external_id, title: field.label, data: hits }] : [] });
    }
    if (!field?.refs) throw new Refusal(404);
    const data = field.refs.map((alias) => {
      const application = world.application(alias);
      const title = application?.entry.title ?? field.label;
      const hits = findRecords(world, alias, query, c.get('user'))
        .slice(0, 10)
        .map((id) => ({
          id,
          title: world.title({ alias, id }),
          type: alias,
          facade_alias: alias,
          facade_title: title,
          data: { avatar: alias === 'users' ? world.portrait(id) : null },
          matches: [],
        }));
      return { alias, title, data: hits };
    });
    return c.json({ data: data.filter((section) => section.data.length) });
  });

  /** For a service that names fields by their ids, or system fields as "<application>:<field>". */
  const fieldByKey = (key: string) => {
    const [appId, name] = key.split(':');
    const application = world.applicationById(name ? Number(appId) : Math.floor(Number(key) / 1000));
    const field = [...(application?.fields.values() ?? [])].find((one) =>
      name ? one.external_id === name : fieldId(application!, one) === Number(key),
    );
    return application && field?.refs ? { application, field } : null;
  };

  api.get('/storage/relations/user/attribute/:key', (c) => {
    const found = fieldByKey(c.req.param('key'));
    if (!found) throw new Refusal(404);
    const groups = popularRecords(world, found.application, found.field, c.get('user'));
    return c.json({ data: groups });
  });

  api.delete('/storage/relations/user/attribute/:key', async (c) => {
    const { app_id, model_id } = await jsonBody(c);
    const found = fieldByKey(c.req.param('key'));
    if (!found) throw new Refusal(404);
    if (typeof app_id !== 'string' || typeof model_id !== 'string')
      throw invalid({ model_id: ['Ожидается текст.'] });
    world.forgotten.add(`${c.get('user').id}/${fieldId(found.application, found.field)}/${model_id}`);
    return c.json({ status: 'ok' });
  });
});
