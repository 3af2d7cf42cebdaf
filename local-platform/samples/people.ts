import { ACCOUNTS, type Account } from './accounts';
import { COMPANIES, DEPARTMENTS, OFFICES } from './organization';
import { Dice } from './random';

const WOMEN = {
  first: [
    'Анна',
    'Мария',
    'Елена',
    'Ольга',
    'Наталья',
    'Ирина',
    'Светлана',
    'Татьяна',
    'Юлия',
    'Екатерина',
    'Ксения',
    'Александра',
    'Дарья',
    'Полина',
    'Людмила',
    'Алла',
  ],
  second: [
    'Сергеевна',
    'Александровна',
    'Викторовна',
    'Дмитриевна',
    'Владимировна',
    'Павловна',
    'Игоревна',
    'Олеговна',
    'Андреевна',
    'Вячеславовна',
  ],
};
const MEN = {
  first: [
    'Александр',
    'Дмитрий',
    'Сергей',
    'Андрей',
    'Алексей',
    'Иван',
    'Михаил',
    'Владимир',
    'Николай',
    'Павел',
    'Константин',
    'Максим',
    'Игорь',
    'Олег',
    'Лев',
    'Вячеслав',
  ],
  second: [
    'Сергеевич',
    'Александрович',
    'Викторович',
    'Дмитриевич',
    'Владимирович',
    'Павлович',
    'Игоревич',
    'Олегович',
    'Андреевич',
    'Вячеславович',
  ],
};
/** Surnames without the feminine ending. */
const SURNAMES = [
  'Иванов',
  'Смирнов',
  'Кузнецов',
  'Попов',
  'Васильев',
  'Петров',
  'Соколов',
  'Михайлов',
  'Новиков',
  'Фёдоров',
  'Морозов',
  'Волков',
  'Алексеев',
  'Лебедев',
  'Семёнов',
  'Егоров',
  'Павлов',
  'Козлов',
  'Степанов',
  'Николаев',
  'Орлов',
  'Андреев',
  'Макаров',
  'Никитин',
  'Захаров',
  'Зайцев',
  'Соловьёв',
  'Борисов',
  'Яковлев',
  'Григорьев',
  'Романов',
  'Воробьёв',
  'Сергеев',
  'Кузьмин',
  'Фролов',
  'Александров',
  'Дмитриев',
  'Королёв',
  'Гусев',
  'Киселёв',
  'Ильин',
  'Максимов',
  'Поляков',
  'Сорокин',
  'Виноградов',
  'Ковалёв',
  'Белов',
  'Медведев',
  'Антонов',
  'Тарасов',
];

/** Very long real names, and a very short one, to test layouts. */
const LONGEST_NAMES = [
  ['Рождественская-Преображенская', 'Александра', 'Константиновна'],
  ['Христорождественский', 'Константин', 'Вячеславович'],
  ['Абдурахмангаджиева', 'Фатимат-Захра', 'Магомедсаидовна'],
  ['Ли', 'Ян', ''],
] as const;

export interface Name {
  lastname: string;
  firstname: string;
  secondname: string;
  gender: 'male' | 'female';
}

const anyName = (dice: Dice): Name => {
  if (dice.chance(0.03)) {
    const [lastname, firstname, secondname] = dice.pick(LONGEST_NAMES);
    return {
      lastname,
      firstname,
      secondname,
      gender: /а$/.test(lastname) || /ая$/.test(lastname) ? 'female' : 'male',
    };
  }
  const isWoman = dice.chance(0.55);
  const from = isWoman ? WOMEN : MEN;
  return {
    lastname: `${dice.pick(SURNAMES)}${isWoman ? 'а' : ''}`,
    firstname: dice.pick(from.first),
    secondname: dice.pick(from.second),
    gender: isWoman ? 'female' : 'male',
  };
};

/** A name that is not in `taken`. */
export const aName = (dice: Dice, taken = new Set<string>()): Name => {
  const name = anyName(dice);
  const known = `${name.lastname} ${name.firstname}`;
  if (taken.has(known)) return aName(dice, taken);
  taken.add(known);
  return name;
};

export const aPhone = (dice: Dice) => `9${dice.number(100_000_000, 999_999_999)}`;

export type Employee = Omit<Account, 'email' | 'password'> & { email: string; password?: string };

/** The departments for the people of each role, in turn. Most belong to the first company. */
const PLACES: Record<string, readonly number[]> = { Agent: [11, 12, 14, 11, 12, 14, 11, 16], Lawyer: [13] };

const TRAINEE = 8;
const agent = (positionId: number) => ({ role: 'Agent', roleTitle: 'Агент', positionId });

/** The roles of the colleagues, in turn. */
const ROLES = [
  agent(7),
  agent(1),
  agent(7),
  { role: 'Lawyer', roleTitle: 'Юрист', positionId: 5 },
  agent(TRAINEE),
  agent(7),
  agent(1),
  agent(7),
  { role: 'Broker', roleTitle: 'Ипотечный брокер', positionId: 9 },
];

const colleagues = (): Employee[] => {
  const dice = new Dice(7);
  const names = new Set(ACCOUNTS.map(({ lastname, firstname }) => `${lastname} ${firstname}`));
  return Array.from({ length: 54 }, (_, index) => {
    const id = ACCOUNTS.length + index + 1;
    const role = ROLES[index % ROLES.length]!;
    const places = PLACES[role.role] ?? [12, 14, 16];
    const turn = index + Math.floor(index / ROLES.length);
    const department = DEPARTMENTS.find(({ id: one }) => one === places[turn % places.length])!;
    const office = OFFICES.find((one) => one.id === department.office)!;
    return {
      ...aName(dice, names),
      ...role,
      id,
      email: `staff${id}@example.ru`,
      departmentId: department.id,
      officeId: office.id,
      companyId: office.company,
      phone: `90000010${String(id).padStart(2, '0')}`,
      timezone: null,
      locality: null,
    };
  });
};

/** All employees of the agency. The first six can sign in. */
export const EMPLOYEES: readonly Employee[] = [...ACCOUNTS, ...colleagues()];

/** The sample agent: the first account that the server prints for signing in. */
export const AGENT = 1;

/** The city of an employee, and so of the employee's clients and objects. */
export const cityOf = (id: number) =>
  COMPANIES.findIndex((company) => company.id === EMPLOYEES[id - 1]!.companyId);

/** Somebody with this role who works with the agent: of the same company if possible, never `AGENT`. */
export const aColleague = (dice: Dice, agent: number, role: string) => {
  const all = EMPLOYEES.filter((one) => one.role === role && one.id !== agent && one.id !== AGENT);
  const near = all.filter(({ id }) => cityOf(id) === cityOf(agent));
  // Accounts that can sign in are preferred, so that they have enough records.
  const known = near.find(({ password }) => password);
  return (known && dice.chance(0.4) ? known : dice.pick(near.length ? near : all)).id;
};

/** The employees who work with clients. */
export const AGENTS = EMPLOYEES.filter(({ role }) => /^(Agent|Head_)/.test(role));

/** Trainees have clients, but no deals. */
export const isTrainee = (id: number) => EMPLOYEES[id - 1]!.positionId === TRAINEE;

export const fullName = ({ lastname, firstname, secondname }: Name) =>
  [lastname, firstname, secondname].filter(Boolean).join(' ');
