import { routes } from '../engine/api';
import type { Application } from '../engine/application';
import { platformDate } from '../engine/dates';
import { type Reference, sameAlias } from '../engine/fieldTypes/relation';
import { visibleRecord } from '../engine/find';
import { rightsOf } from '../engine/rights';
import type { Row } from '../engine/row';
import { applicationInfo, showRecord, showReference, titleOf } from '../engine/show';
import { DICTIONARIES } from '../samples/dictionaries';
import { COMPANIES } from '../samples/organization';

/** The applications whose records a card shows as related. */
const RELATED = [
  'bid',
  'object-realty',
  'deal',
  'contract',
  'communications',
  'moderation',
  'sma',
  'order-lawyer',
  'order-marketing',
  'mortgage-lead',
];
const MOST = 30;

const references = (application: Application, row: Row) =>
  [...application.fields.values()]
    .filter((field) => field.type === 'relation' && !field.options)
    .flatMap((field) => (row.values[field.external_id] ?? []) as Reference[]);

const AD_CHANNELS = [
  { channel: 'Циан', status: 'Активно', info: '' },
  { channel: 'Авито', status: 'Отклонено', info: 'Добавьте фотографии кухни и санузла', isError: true },
  { channel: 'Яндекс Недвижимость', status: 'Неактивно', info: 'Закончился срок размещения' },
];

/** The number of advertising boards for each object, in order. */
const BOARDS = [1, 3, 1, 0, 2];

export default routes((api, world) => {
  api.get('/plugin/plugin-relations-by-eav-application/:alias/:id{[0-9]+}/init', (c) => {
    const { application, row } = visibleRecord(world, c);
    const found = new Map<string, [Application, Row]>();
    const add = (other?: Application, one?: Row) => {
      const isShown =
        other && one && RELATED.includes(other.alias) && rightsOf(world, other, one, c.get('user')).view;
      if (isShown) found.set(`${other.alias}/${one.id}`, [other, one]);
    };
    for (const { alias, id } of references(application, row))
      add(world.application(alias), world.application(alias)?.rows.get(id));
    for (const alias of RELATED) {
      const other = world.application(alias)!;
      // The latest moderation of an object comes first, since the app uses the first one.
      const rows = alias === 'moderation' ? [...other.rows.values()].reverse() : other.rows.values();
      for (const one of rows) {
        if (references(other, one).some((to) => to.id === row.id && sameAlias(to.alias, application.alias)))
          add(other, one);
      }
    }
    found.delete(`${application.alias}/${row.id}`);
    const groups = [...found.values()].slice(0, MOST).map(([other, one]) => ({
      id: one.id,
      title: titleOf(other, one, world),
      application: applicationInfo(other),
      values: [showReference(other, one, world, other.alias)],
    }));
    return c.json({ data: { groups } });
  });

  api.get('/plugin/plugin-order-development-relation/:id{[0-9]+}/relation', (c) => {
    const { application: orders, row: order } = visibleRecord(world, c, 'order-development');
    const { id } = order;
    const depending = [id + 1, id + 2].slice(0, id % 3).map((one) => orders.rows.get(one));
    const user = c.get('user');
    return c.json({
      data: depending
        .filter((row) => row !== undefined)
        .filter((row) => rightsOf(world, orders, row, user).view)
        .map((row) => showRecord(orders, row, world, { user })),
    });
  });

  api.get('/plugin/bid-links/:id{[0-9]+}', (c) => {
    const { id } = visibleRecord(world, c, 'bid').row;
    const date = platformDate(world.started.getTime());
    const boards = AD_CHANNELS.slice(0, BOARDS[Math.floor(id / 3) % BOARDS.length]).map((one, index) => ({
      isError: false,
      ...one,
      id: id * 10 + index,
      date,
      url: one.status === 'Неактивно' ? '' : `https://board.example.ru/offers/${id}${index}`,
      stat: { views: [(id * 7) % 900], contacts: [id % 12], favorites: [id % 5] },
      icon: null,
    }));
    // Every second bid also has an advert on the agency's own site.
    const own = {
      ...boards[0]!,
      id: id * 10 + 9,
      channel: 'Сайт агентства',
      url: `${COMPANIES[0]!.site_url}/objects/${id}`,
    };
    return c.json({ data: id % 2 || !boards.length ? boards : [...boards, own] });
  });

  api.get('/plugin/plugin-documents/deal/list', (c) => c.json({ data: { list: DICTIONARIES.document } }));
});
