import { application } from '../engine/application';
import * as f from '../engine/template';
import { CITIES } from '../geo/cities';
import { CASES } from '../samples/cases';
import { CONTACTS, isOwner, isSale, NEED } from '../samples/contacts';
import { daysAgo } from '../samples/life';
import { aPhone, cityOf } from '../samples/people';
import { OWNER_NOTES, SEEKER_NOTES } from '../samples/texts';

const CLIENT_TYPES = ['Собственник', 'Покупатель', 'Арендатор', 'Партнёр', 'Застройщик'];
/** The type of a client with each need. */
const TYPE_OF = { [NEED.sell]: 1, [NEED.let]: 1, [NEED.buy]: 2, [NEED.rent]: 3 };
const place = (prefix: string, of: string) => [
  f.string(`${prefix}location_country`, `Страна${of}`),
  f.string(`${prefix}location_region`, `Регион${of}`),
  f.string(`${prefix}location_district`, `Район${of}`),
  f.string(`${prefix}location_town`, `Населённый пункт${of}`),
  f.string(`${prefix}location_street`, `Улица${of}`),
  f.string(`${prefix}location_house`, `Дом${of}`),
  f.string(`${prefix}location_housing`, `Корпус${of}`),
  f.string(`${prefix}location_structure`, `Строение${of}`),
  f.string(`${prefix}location_flat`, `Квартира${of}`),
  f.string(`${prefix}postal_code`, `Индекс${of}`),
];

export default application({
  fields: [
    f.string('last_name', 'Фамилия'),
    f.string('first_name', 'Имя', { required: true }),
    f.string('third_name', 'Отчество'),
    f.phone('main_phone', 'Основной телефон', { required: true }),
    f.email('main_email', 'Основная почта'),
    f.phone('phone', 'Другие телефоны', { multiple: true }),
    f.email('email', 'Другие адреса почты', { multiple: true, possibleType: 'home' }),
    f.relation('answerable', 'Ответственный агент', 'users', { multiple: true, required: true }),
    f.category('type_client', 'Тип клиента', CLIENT_TYPES, { multiple: true }),
    f.choice('type_deal', 'Тип сделки', ['Продажа', 'Аренда']),
    f.text('note', 'Примечание'),
    f.yesNo('is_kicker', 'Рекомендатель'),
    f.json('dadata_address', 'Адрес регистрации', { dataSource: '/dadata/address' }),
    f.yesNo('f_dadata_address', 'Адрес фактического проживания совпадает с регистрацией'),
    ...place('', ''),
    ...place('f_', ' (факт.)'),
    f.yesNo('is_temp_registration', 'Временная регистрация'),
    f.date('job_employment_date', 'Дата трудоустройства'),
    f.integer('job_seniority', 'Общий стаж, лет'),
    f.relation('company', 'Компания', 'company'),
    f.string('position', 'Должность'),
    f.category('income_verification_doc', 'Подтверждение дохода', [
      '2-НДФЛ',
      'Справка по форме банка',
      'Выписка СФР',
    ]),
    f.category('job_income_type', 'Вид дохода', ['Найм', 'Свой бизнес', 'Пенсия']),
    f.money('proof_income', 'Подтверждённый доход'),
    f.money('additional_income', 'Дополнительный доход'),
    f.yesNo('is_pension_via_sber', 'Пенсия на карту'),
    f.yesNo('can_conf_add_income', 'Доп. доход подтвердит'),
    f.string('passport_series', 'Серия паспорта'),
    f.string('passport_number', 'Номер паспорта'),
    f.string('who_passport_output', 'Кем выдан'),
    f.date('date_output_passport', 'Дата выдачи'),
    f.string('passport_code', 'Код подразделения'),
    f.string('place_of_birth', 'Место рождения'),
    f.string('pre_passport_series', 'Прежняя серия'),
    f.string('pre_passport_number', 'Прежний номер'),
    f.date('pre_date_output_passport', 'Прежняя дата выдачи'),
    f.string('inn', 'ИНН'),
    f.string('snils', 'СНИЛС'),
    f.date('birthday', 'Дата рождения'),
    f.category('sex', 'Пол', ['Мужской', 'Женский']),
    f.relation('citizenship', 'Гражданство', 'country'),
    f.relation('education', 'Образование', 'education'),
    f.integer('education_course', 'Курс'),
    f.category('marital_status', 'Семейное положение', [
      'Холост / не замужем',
      'Женат / замужем',
      'В разводе',
    ]),
    f.date('children_birthdays', 'Дни рождения детей', { multiple: true }),
    f.yesNo('marriage_contract', 'Брачный договор'),
    f.yesNo('has_disabled_child', 'Есть ребёнок с инвалидностью'),
    f.relation('customer', 'Заказчик', 'users'),
    f.relation('lawyer', 'Юрист', 'users'),
  ],
  owners: ['answerable'],
  title: (text) => [text('last_name'), text('first_name'), text('third_name')].filter(Boolean).join(' '),
  // Without the patronymic, which the app would show after the last name. The client's type takes the place
  // of an employee's position.
  badge: ['first_name', 'last_name', 'main_phone', 'phone', ['position_id', 'type_client']],
  *samples(dice) {
    const firstCame = new Map<number | undefined, number>();
    for (const { client, came } of CASES)
      firstCame.set(client?.id, Math.min(came, firstCame.get(client?.id) ?? 0));
    for (const { id, need, agent, ...one } of CONTACTS) {
      yield {
        created_at: firstCame.get(id) ?? daysAgo(dice, 1, 900),
        author_id: agent,
        last_name: id % 10 ? one.lastname : undefined,
        first_name: one.firstname,
        third_name: one.secondname || undefined,
        main_phone: one.phone,
        phone: id % 3 === 1 ? [aPhone(dice)] : undefined,
        main_email: dice.chance(0.5) ? `client${id}@example.ru` : undefined,
        answerable: [agent],
        type_client: [need ? TYPE_OF[need] : dice.number(4, 5)],
        type_deal: need && (isSale(need) ? 'Продажа' : 'Аренда'),
        note: need && dice.chance(0.4) ? dice.pick(isOwner(need) ? OWNER_NOTES : SEEKER_NOTES) : undefined,
        is_kicker: !need,
        birthday: dice.chance(0.5) ? -dice.number(8000, 26_000) : undefined,
        sex: one.gender === 'male' ? 'Мужской' : 'Женский',
        citizenship: 1,
        ...(id % 3 === 1 && {
          passport_series: '4500',
          passport_number: String(dice.number(100_000, 999_999)),
        }),
        location_town: CITIES[cityOf(agent)]!.name,
        marital_status: dice.number(1, 3),
        proof_income: dice.chance(0.3) ? dice.number(60, 400) * 1000 : undefined,
      };
    }
  },
});
