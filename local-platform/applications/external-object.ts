import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { placeById } from '../geo/places';
import { daysAgo, Life } from '../samples/life';
import { aPhone } from '../samples/people';
import { photosOf } from '../samples/pictures';
import { anOffer, CATEGORIES, categoryOf, DESCRIPTIONS, roomsOf, TYPES_OF_DEAL } from '../samples/realty';

const titled = (options: readonly { id: number; text: string }[]) =>
  options.map((option) => ({ ...option, title: option.text }));
const BUILDINGS = titled([
  { id: 1, text: 'панельный' },
  { id: 2, text: 'кирпичный' },
  { id: 3, text: 'монолитный' },
]);

/** Realty that other sites offer. */
export default application({
  statuses: [
    status(1400, 'external_objects_active', 'Активно', 3),
    status(1401, 'external_objects_inactive', 'Снято', 1, { closed: true }),
  ],
  fields: [
    f.category('category_realty', 'Категория', titled(CATEGORIES)),
    f.category('type_deal', 'Тип сделки', titled(TYPES_OF_DEAL)),
    f.category('agent_category', 'Кто продаёт', ['Собственник', 'Агент']),
    f.address('address', 'Адрес'),
    f.money('price', 'Цена'),
    f.money('price_per_sqm', 'Цена за м²'),
    f.money('price_per_are', 'Цена за сотку'),
    f.decimal('percent_changed_price', 'Цена изменена на, %'),
    f.text('description', 'Описание'),
    f.string('url', 'Объявление'),
    f.string('images', 'Фотографии', { multiple: true, filter: false, isPath: true }),
    f.phone('contact_phone', 'Телефон', { multiple: true }),
    f.string('contact_name', 'Контакт'),
    f.integer('rooms_total', 'Комнат'),
    f.integer('rooms_deal', 'Комнат в сделке'),
    f.integer('floor', 'Этаж'),
    f.integer('floors_total', 'Этажей'),
    f.decimal('total_area', 'Общая площадь'),
    f.decimal('living_area', 'Жилая площадь'),
    f.decimal('kitchen_area', 'Площадь кухни'),
    f.decimal('plot_area', 'Площадь участка'),
    f.category('building_type', 'Вид здания', BUILDINGS),
    f.category('house_type', 'Вид дома', ['Дом', 'Дача']),
    f.category('property_type', 'Вид недвижимости', ['Жилая', 'Коммерческая']),
    f.category('balcony', 'Балкон', ['Балкон', 'Лоджия']),
    f.category('bathroom_type', 'Санузел', ['Раздельный', 'Совмещённый']),
    f.string('feed_id', 'Номер объявления'),
    f.string('feed_internal_id', 'Номер на площадке'),
    f.string('address_text', 'Адрес в объявлении'),
    f.date('last_update_time', 'Обновлено'),
    f.string('agent_org', 'Агентство'),
    f.string('agent_phone', 'Телефоны продавца'),
    f.date('creation_time', 'Размещено'),
    f.date('date_deal', 'Снято с продажи'),
    f.yesNo('manually_added', 'Добавлено вручную'),
    f.string('newobject_id', 'Номер новостройки'),
    f.yesNo('is_studio', 'Студия'),
  ],
  title: (text) => `${text('category_realty')}, ${text('address').replace(/^Россия, /, '')}`,
  summary: (text) =>
    [text('category_realty'), text('total_area') && `${text('total_area')} м²`].filter(Boolean).join(', '),
  *samples(dice) {
    for (let index = 0; index < 120; index++) {
      const category = categoryOf(dice.pick([1, 1, 1, 2, 3]));
      const isSale = dice.pick([true, true, false]);
      const { address, area, price } = anOffer(dice, dice.pick([0, 0, 0, 0, 1, 1, 2]), category, isSale);
      const isOwner = dice.chance(0.5);
      const isGone = dice.chance(0.33);
      const placed = daysAgo(dice, 2, 120);
      const life = new Life(dice, placed);
      const phone = dice.chance(0.9) ? aPhone(dice) : undefined;
      yield {
        status_id: isGone ? 1401 : 1400,
        created_at: placed,
        creation_time: placed,
        last_update_time: life.next(),
        date_deal: life.nextIf(isGone),
        category_realty: category.id,
        type_deal: isSale ? 1 : 2,
        agent_category: isOwner ? 1 : 2,
        address,
        price,
        price_per_sqm: Math.round(price / area),
        description: dice.pick(DESCRIPTIONS[category.code]!),
        url: `https://example.ru/offers/${1000 + index}`,
        images: dice.chance(0.8)
          ? photosOf(category.code, 400 + index, 3).map((id) => `/api/upload/${id}`)
          : undefined,
        contact_phone: phone && [phone],
        contact_name: dice.pick(['Анна', 'Ольга Ивановна', 'Сергей Петрович']),
        rooms_total: Math.max(1, roomsOf(area) - 1045),
        ...(category.code === 'house'
          ? { floors_total: dice.number(1, 3), building_type: 2, plot_area: dice.number(4, 20) }
          : {
              floor: dice.number(1, 12),
              floors_total: dice.number(12, 25),
              building_type: dice.number(1, 3),
            }),
        total_area: area,
        living_area: Math.round(area * 0.6),
        kitchen_area: Math.max(6, Math.round(area * 0.2)),
        feed_id: String(70_000 + index),
        feed_internal_id: String(280_000_000 + index * 31),
        address_text: placeById(address)!.text.replace(/^Россия, /, ''),
        agent_org: isOwner ? undefined : 'Агентство «Новый адрес»',
        agent_phone: dice.chance(0.8) ? '+7 (900) 000-0001, +7 (900) 000-0002' : undefined,
        manually_added: false,
        percent_changed_price: [-2, undefined, 3.5, undefined, -5][index % 5],
      };
    }
  },
});
