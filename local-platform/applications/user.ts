import { application } from '../engine/application';
import type { Reference } from '../engine/fieldTypes/relation';
import { first } from '../engine/row';
import { textOf } from '../engine/show';
import * as f from '../engine/template';
import { DICTIONARIES } from '../samples/dictionaries';
import { UNITS, type UnitName } from '../samples/organization';
import { AGENTS, EMPLOYEES, type Employee } from '../samples/people';
import { PORTRAITS } from '../samples/pictures';

const roleId = (wanted: string) => DICTIONARIES.role!.find(({ title }) => title === wanted)!.id;
const MARITAL = ['Не женат / не замужем', 'Женат / замужем', 'В разводе'];

/** Agents are ranked in each of their units and in the whole network. */
const RATINGS = {
  department: 'Место в отделе',
  office: 'Место в офисе',
  company: 'Место в компании',
  global: 'Место в сети',
};

/** The range of points for each position, in hundredths. */
const SCORES: Record<number, readonly [number, number]> = { 1: [12_000, 30_000], 8: [1000, 5000] };
const USUAL_SCORES = [5000, 20_000] as const;

/** A score and the places for it. `ending` is the end of the fields' names for an earlier rating. */
const rated = (one: Employee, scores: ReadonlyMap<Employee, number>, ending = '') => {
  const score = scores.get(one);
  if (score === undefined) return {};
  const places = Object.keys(RATINGS).map((name) => {
    const unit = name === 'global' ? undefined : UNITS[name as UnitName];
    const isAhead = ([other, its]: [Employee, number]) => its > score && (!unit || other[unit] === one[unit]);
    return [`place_${name}${ending}`, 1 + [...scores].filter(isAhead).length];
  });
  return { [`score${ending}`]: score, ...Object.fromEntries(places) };
};

export default application({
  fields: [
    f.string('lastName', 'Фамилия', { required: true }),
    f.string('firstName', 'Имя', { required: true }),
    f.string('middleName', 'Отчество'),
    f.phone('phone', 'Телефон', { required: true }),
    f.string('email', 'Электронная почта', { required: true, isEmail: true }),
    f.date('birthday', 'Дата рождения'),
    f.category('gender', 'Пол', ['Мужской', 'Женский']),
    f.date('wds', 'Дата выхода на работу'),
    f.date('date_start_career', 'Начало карьеры в недвижимости'),
    f.relation('company', 'Компания', 'company'),
    f.relation('office', 'Офис', 'office'),
    f.relation('department', 'Отдел', 'department'),
    f.relation('position', 'Должность', 'position'),
    f.yesNo('active', 'Работает'),
    f.relation('roles', 'Роли', 'role', { multiple: true }),
    f.money('balance', 'Баланс', { system: true }),
    f.decimal('score', 'Баллы', { system: true }),
    f.category('marital_status', 'Семейное положение', MARITAL),
    f.date('children_birthdays', 'Дни рождения детей', { multiple: true }),
    f.phone('phone_personal', 'Личный телефон'),
    f.email('email_personal', 'Личная почта'),
    f.relation('education', 'Образование', 'education'),
    f.relation('timezone', 'Часовой пояс', 'timezone'),
    f.text('about_text', 'О себе'),
    f.text('greeting_text', 'Приветствие'),
    f.image('photo', 'Фото', { multiple: false }),
    f.image('photo_profile', 'Фото для сайта', { multiple: false }),
    f.image('photo_additional', 'Дополнительные фото'),
    ...Object.entries(RATINGS).flatMap(([name, label]) => [
      f.integer(`place_${name}`, label, { system: true }),
      f.integer(`place_${name}_old`, `${label} две недели назад`, { system: true }),
    ]),
    f.decimal('score_old', 'Баллы две недели назад', { system: true }),
  ],
  owners: ({ id }) => [{ alias: 'users', id }],
  editors: ['Head_company'],
  isKnownToAll: true,
  title: (text) => [text('lastName'), text('firstName'), text('middleName')].filter(Boolean).join(' '),
  badge: [['position_id', 'position'], ['photo_id', 'photo'], ['main_phone', 'phone'], 'phone'],
  /** The session, the chats and the rights go by the person, not by the record. */
  changed(row, _, { world }) {
    const text = textOf(world.application('user')!, row, world);
    const unit = (external_id: string) => first<Reference>(row, external_id)?.id ?? 0;
    Object.assign(world.person(row.id) ?? {}, {
      lastname: text('lastName'),
      firstname: text('firstName'),
      secondname: text('middleName'),
      email: text('email'),
      phone: first<{ value: string }>(row, 'phone')?.value,
      timezone: text('timezone') || null,
      companyId: unit('company'),
      officeId: unit('office'),
      departmentId: unit('department'),
      positionId: unit('position'),
    });
  },
  *samples(dice) {
    const scores = new Map(
      AGENTS.map((one) => [one, dice.number(...(SCORES[one.positionId] ?? USUAL_SCORES)) / 100]),
    );
    const before = new Map(
      [...scores].map(([one, score]) => [one, Math.round(score * dice.number(75, 115)) / 100]),
    );
    for (const one of EMPLOYEES) {
      const hired = -dice.number(950, 2000);
      yield {
        id: one.id,
        author_id: 4,
        created_at: hired,
        lastName: one.lastname,
        firstName: one.firstname,
        middleName: one.secondname || undefined,
        phone: one.phone,
        email: one.email,
        birthday: `${dice.number(1960, 1995)}-0${dice.number(1, 9)}-1${dice.number(0, 9)}T00:00:00+03:00`,
        gender: one.gender === 'male' ? 'Мужской' : 'Женский',
        date_start_career: hired - dice.number(0, 1500),
        wds: hired + 1,
        company: one.companyId,
        office: one.officeId,
        department: one.departmentId,
        position: one.positionId,
        active: true,
        // Heads with clients also have the role of an agent, since the rating contains only agents.
        roles: [...new Set([one.roleTitle, ...(scores.has(one) ? ['Агент'] : [])])].map(roleId),
        balance: dice.number(0, 900) * 100,
        marital_status: dice.pick(MARITAL),
        education: dice.number(1, 6),
        timezone: 2,
        greeting_text:
          scores.has(one) && (one.id === 1 || dice.chance(0.6))
            ? '<p>Здравствуйте! Помогу <b>купить, продать или снять</b> квартиру. Звоните с 9 до 21.</p>'
            : undefined,
        photo: one.id % 5 ? PORTRAITS + one.id : undefined,
        ...rated(one, scores),
        ...rated(one, before, '_old'),
      };
    }
  },
});
