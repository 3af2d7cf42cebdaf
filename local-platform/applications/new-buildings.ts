import { application } from '../engine/application';
import * as f from '../engine/template';
import { housePlace } from '../geo/places';
import { photosOf } from '../samples/pictures';
import { NEW_BUILDINGS } from '../samples/realty';

const SIZES = { studio: 'студии', '1k': '1-к.', '2k': '2-к.', '3k': '3-к.', '4k_plus': '4-к.+' };

export default application({
  fields: [
    f.string('name', 'Название'),
    f.relation('head_module', 'Руководитель модуля', 'users'),
    f.relation('real_dev', 'Застройщик', 'developer', { required: true }),
    f.relation('jk', 'Жилой комплекс', 'residential-complex', { required: true }),
    f.string('corps', 'Корпус'),
    f.string('year_building', 'Год сдачи'),
    f.date('ddu_date', 'Срок передачи ключей'),
    f.yesNo('house_leased', 'Дом сдан'),
    f.decimal('percent_completed', 'Готовность, %'),
    f.text('desc_completed', 'О готовности'),
    f.text('desc_booking', 'Бронирование'),
    f.yesNo('selection_possible', 'Можно включать в подбор'),
    f.text('selection_condition', 'Условия подбора'),
    f.yesNo('stock', 'Есть акция'),
    f.text('desc_stock', 'Об акции'),
    f.yesNo('payment_term', 'Рассрочка'),
    f.text('payment_term_cond', 'Условия рассрочки'),
    f.yesNo('add_cost', 'Дополнительные расходы'),
    f.text('desc_cost', 'О дополнительных расходах'),
    f.yesNo('is_active', 'В продаже'),
    f.yesNo('is_schema_flat', 'Есть шахматка'),
    f.date('date_from', 'Старт продаж'),
    f.image('images', 'Фотографии'),
    f.address('address', 'Адрес'),
    f.category('building_material', 'Материал стен', ['Монолит', 'Панель', 'Монолит-кирпич']),
    f.category('floor_material', 'Перекрытия', ['Железобетонные']),
    f.category('heating', 'Отопление', ['Центральное', 'Индивидуальное']),
    f.category('parking', 'Парковка', ['Наземная', 'Подземная']),
    f.integer('number_storeys', 'Этажей'),
    f.integer('quality_entrances', 'Подъездов'),
    f.category('elevators', 'Лифты', ['Пассажирский', 'Пассажирский и грузовой']),
    f.text('description', 'Описание'),
    f.string('address_text', 'Строительный адрес'),
    ...['avito', 'cian', 'yandex', 'zemlar', 'nmarket', 'trend'].map((name) =>
      f.string(`${name}_id`, `Номер на площадке (${name})`),
    ),
    f.yesNo('is_advertise', 'В рекламе'),
    f.text('additional_description', 'Дополнительно'),
    f.money('min_price', 'Цена от', { system: true }),
    f.money('price_per_sqm', 'Цена за м²', { system: true }),
    ...Object.entries(SIZES).flatMap(([size, label]) => [
      f.integer(`cnt_active_${size}`, `В продаже: ${label}`, { system: true }),
      f.integer(`cnt_attach_${size}`, `Закреплено: ${label}`, { system: true }),
      f.decimal(`min_price_${size}`, `Цена от: ${label}`, { system: true }),
      f.decimal(`min_price_m2_${size}`, `Цена за м² от: ${label}`, { system: true }),
    ]),
  ],
  title: (text) =>
    [`ЖК «${text('jk')}»`, text('corps') && `корпус ${text('corps')}`].filter(Boolean).join(', '),
  badge: ['address', 'min_price'],
  *samples(dice, world) {
    for (const { id, complex, corps, developer, street, metre } of NEW_BUILDINGS) {
      const flats = Object.keys(SIZES).map((size, at) => {
        const count = dice.chance(0.75) ? dice.number(1, 60) : 0;
        const square = [24, 38, 57, 78, 104][at]!;
        return {
          [`cnt_active_${size}`]: count,
          [`cnt_attach_${size}`]: count ? dice.number(0, 9) : 0,
          // Some sizes are sold without a published price.
          [`min_price_${size}`]: count && dice.chance(0.9) ? metre * square : 0,
          [`min_price_m2_${size}`]: count ? metre : 0,
        };
      });
      yield {
        created_at: corps * 60 - 600,
        author_id: 6,
        jk: complex,
        real_dev: developer,
        corps: String(corps),
        // The buildings of a complex are finished one after the other.
        year_building: world.now().getFullYear() + corps - 2,
        percent_completed: corps === 1 ? 100 : 140 - corps * 30,
        house_leased: corps === 1,
        images: photosOf('building', 600 + id, 4),
        address: housePlace(street, corps * 2 - 1)!.id,
        building_material: dice.number(1, 3),
        heating: dice.number(1, 2),
        number_storeys: dice.number(9, 33),
        quality_entrances: dice.number(1, 6),
        description: 'Закрытый двор без машин, школа и детский сад в составе комплекса.',
        desc_booking: 'Бронь на три дня бесплатно, далее по договору с застройщиком.',
        desc_stock: dice.chance(0.5) ? 'Скидка 5 % при полной оплате до конца месяца.' : undefined,
        head_module: 6,
        payment_term: corps > 1,
        payment_term_cond:
          corps > 1 ? 'Первый взнос 30 %, остаток равными частями до сдачи дома.' : undefined,
        selection_possible: true,
        selection_condition: 'Клиент закрепляется за агентом на 60 дней после показа.',
        desc_completed: corps === 1 ? 'Дом сдан, идёт выдача ключей.' : 'Работы идут по графику.',
        add_cost: true,
        desc_cost: 'Регистрация договора оплачивается отдельно.',
        min_price: metre * 24,
        price_per_sqm: metre,
        ...Object.assign({}, ...flats),
      };
    }
  },
});
