import { application } from '../engine/application';
import { HOUR, platformDate } from '../engine/dates';
import { first, type Row } from '../engine/row';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { CITIES } from '../geo/cities';
import { placeById } from '../geo/places';
import { aCase, OBJECT, OBJECT_CASES } from '../samples/cases';
import { NEED } from '../samples/contacts';
import { Life } from '../samples/life';
import { cityOf } from '../samples/people';
import { CATEGORIES, ROOMS, roomsOf } from '../samples/realty';

const SOURCES = [
  { id: 1, text: 'Объекты', code: '673fb2bc-aaa4-6e0a-ef4c-a6821f9ab2de' },
  { id: 2, text: 'Парсер', code: '029cc569-22af-d10d-99ab-92cdca5fc989' },
];

const kindOf = (area: number) => {
  const rooms = roomsOf(area) - 1045;
  return rooms ? `${rooms}-к.\u00a0кв.` : 'Студия';
};

const isIn = (city: number, row: Row) =>
  placeById(first<{ place: number }>(row, 'address')!.place)?.city === CITIES[city];

/** Selections of objects for a client, each with its own page on the web. */
export default application({
  statuses: [
    status(1500, 'sma_active', 'Активен', 3),
    status(1501, 'sma_closed', 'Закрыт', 1, { closed: true }),
  ],
  fields: [
    f.string('title', 'Название'),
    f.yesNo('type', 'Подбор', {
      options: [
        { id: false, text: 'Анализ рынка' },
        { id: true, text: 'Подбор' },
      ],
    }),
    f.integer('count_elements', 'Объектов', { system: true }),
    f.relation('agent', 'Агент', 'users'),
    f.relation('bid', 'Заявка', 'bid'),
    f.yesNo('show_price_history', 'Показывать историю цен'),
    f.yesNo('active_link', 'Ссылка работает'),
    f.address('address', 'Адрес'),
    f.choice('realty_category_id', 'Категория', CATEGORIES),
    f.decimal('area', 'Площадь'),
    f.category('rooms', 'Комнат', ROOMS),
    f.money('price', 'Цена'),
    f.money('price_m2', 'Цена за м²'),
    f.integer('count_sellers', 'Продавцов'),
    f.text('note', 'Примечание'),
    f.category('source', 'Источник', SOURCES),
    f.json('selected_models', 'Объекты'),
    f.string('url_token', 'Ссылка', { system: true }),
    f.relation('created_via', 'Создано через', 'source', { system: true }),
  ],
  owners: ['agent'],
  title: (text, row) => text('title') || `Подбор № ${row.id}`,
  members: (row, world) => ({
    views: Array.from({ length: row.id % 5 }, (_, index) => ({
      user:
        index % 2
          ? { type: 'user', data: world.briefPerson(index + 1) }
          : { type: 'guest', data: { id: row.id * 10 + index } },
      updated_at: platformDate(first<number>(row, 'created_at')! + (index + 1) * HOUR),
      device: index % 3 ? 'mobile' : 'desktop',
    })),
  }),
  *samples(dice, world) {
    const listings = [...world.application('external-object')!.rows.values()].filter((row) =>
      ['category_realty', 'type_deal'].every((name) => first(row, name) === 1),
    );
    for (let index = 0; index < 40; index++) {
      // Buyers get a selection, and owners a market analysis. Both consist of similar flats in the same city.
      const isSelection = index % 3 < 2;
      const one = aCase(
        dice,
        ({ need, category, offered, agent }) =>
          category.code === 'flat' &&
          need === (isSelection ? NEED.buy : NEED.sell) &&
          offered !== undefined &&
          // The last ones belong to the second city, whose company sees only its own records.
          (index < 34 || cityOf(agent) === 1),
      );
      const city = cityOf(one.agent);
      const alike = OBJECT_CASES.filter(
        ({ need, category, agent, object }) =>
          need === NEED.sell &&
          category === one.category &&
          cityOf(agent) === city &&
          object.status > OBJECT.moderation &&
          object !== one.object,
      );
      const typical = one.object ?? dice.pick(alike).object;
      const asLarge = alike.filter(({ object }) => roomsOf(object.area) === roomsOf(typical.area));
      const chosen = [...new Set(Array.from({ length: dice.number(1, 9) }, () => dice.pick(asLarge)))];
      const [dearest] = chosen.map(({ object }) => object).sort((a, b) => b.price - a.price);
      const { address, area, price } = one.object ?? dearest!;
      // Every second market analysis uses listings of other sites.
      const isExternal = index % 6 === 2;
      const ids = isExternal
        ? listings
            .filter((row) => isIn(city, row))
            .slice(0, 8)
            .map(({ id }) => id)
        : chosen.map(({ object }) => object.id);
      yield {
        status_id: dice.pick([1500, 1500, 1501]),
        created_at: new Life(dice, Math.max(one.offered!, ...chosen.map(({ offered }) => offered))).next(),
        author_id: one.agent,
        title: isSelection
          ? `${kindOf(area)} до ${Math.ceil(price / 1e6)}\u00a0млн\u00a0₽, ${dice.pick(['у метро', 'первая подборка', 'рядом со школой'])}`
          : `${Math.round(area)}\u00a0м²: цены на похожие квартиры`,
        type: isSelection,
        count_elements: ids.length,
        agent: one.agent,
        bid: one.bid,
        show_price_history: dice.chance(0.5),
        active_link: true,
        address,
        realty_category_id: one.category.id,
        area,
        rooms: roomsOf(area),
        price,
        price_m2: Math.round(price / area),
        count_sellers: dice.number(1, 3),
        source: isExternal ? 2 : 1,
        selected_models: { value: ids },
        // Without a token there is no page to send to the client.
        url_token: index % 6 ? `t${1000 + index * 7}` : undefined,
      };
    }
  },
});
