import { application } from '../engine/application';
import * as f from '../engine/template';
import { DICTIONARIES } from '../samples/dictionaries';
import { EMPLOYEES } from '../samples/people';
import { PORTRAITS } from '../samples/pictures';

const ROLES = DICTIONARIES.role!;
const MARITAL = ['Не женат / не замужем', 'Женат / замужем', 'В разводе'];

export default application({
  fields: [
    f.string('lastName', 'Фамилия', { required: true }),
    f.string('firstName', 'Имя', { required: true }),
    f.string('middleName', 'Отчество'),
    f.phone('phone', 'Телефон', { required: true }),
    f.email('email', 'Электронная почта', { required: true }),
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
    f.money('score', 'Баллы', { system: true }),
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
    f.integer('place_department', 'Место в отделе', { system: true }),
    f.integer('place_office', 'Место в офисе', { system: true }),
    f.integer('place_company', 'Место в компании', { system: true }),
    f.integer('place_global', 'Место в сети', { system: true }),
  ],
  owners: ({ id }) => [{ alias: 'users', id }],
  editors: ['Head_company'],
  title: (text) => [text('lastName'), text('firstName'), text('middleName')].filter(Boolean).join(' '),
  badge: [['position_id', 'position'], ['photo_id', 'photo'], ['main_phone', 'phone'], 'phone'],
  *samples(dice) {
    for (const one of EMPLOYEES) {
      const place = dice.number(1, 12);
      yield {
        id: one.id,
        author_id: 4,
        created_at: -dice.number(40, 2000),
        lastName: one.lastname,
        firstName: one.firstname,
        middleName: one.secondname || undefined,
        phone: one.phone,
        email: one.email,
        birthday: `${dice.number(1960, 2003)}-0${dice.number(1, 9)}-1${dice.number(0, 9)}T00:00:00+03:00`,
        gender: one.gender === 'male' ? 'Мужской' : 'Женский',
        date_start_career: -dice.number(300, 6000),
        company: one.companyId,
        office: one.officeId,
        department: one.departmentId,
        position: one.positionId,
        active: true,
        roles: [ROLES.find(({ title }) => title === one.roleTitle)!.id],
        balance: dice.number(0, 900) * 100,
        score: dice.number(0, 5000),
        marital_status: dice.pick(MARITAL),
        education: dice.number(1, 6),
        timezone: 2,
        greeting_text: dice.chance(0.6)
          ? '<p>Здравствуйте! Помогу <b>купить, продать или снять</b> квартиру. Звоните с 9 до 21.</p>'
          : undefined,
        photo: one.id % 5 ? PORTRAITS + one.id : undefined,
        place_department: place,
        place_office: place * 3 - 1,
        place_company: place * 6 + 2,
        place_global: place * 90 + 7,
      };
    }
  },
});
