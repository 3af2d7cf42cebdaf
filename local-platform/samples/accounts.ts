/** The users who can sign in at the local platform. Each has another role, and so other rights. */
export interface Account {
  id: number;
  email: string;
  password: string;
  role: string;
  roleTitle: string;
  lastname: string;
  firstname: string;
  secondname: string;
  gender: 'male' | 'female';
  positionId: number;
  departmentId: number;
  officeId: number;
  companyId: number;
  phone: string;
  timezone: string | null;
  /** The region in which the user's maps start. */
  locality: ReturnType<typeof place> | null;
}

const place = (id: number, name: string, [south, west, north, east]: [number, number, number, number]) => ({
  id,
  parentId: null,
  name,
  boundedBy: { lowerCorner: { lat: south, lng: west }, upperCorner: { lat: north, lng: east } },
});

// Fits closely around the sample objects: on the map of a whole region they would be one cluster.
const MOSCOW = place(7, 'Москва', [55.6, 37.4, 55.9, 37.82]);
const PETERSBURG = place(2, 'Санкт-Петербург', [59.81, 30.12, 60.08, 30.52]);

export const SAMPLE_PASSWORD = 'parol123';

const account = (
  id: number,
  name: string,
  role: string,
  roleTitle: string,
  person: string,
  rest: Partial<Account> = {},
): Account => {
  const [lastname = '', firstname = '', secondname = ''] = person.split(' ');
  return {
    id,
    email: `${name}@example.ru`,
    password: SAMPLE_PASSWORD,
    role,
    roleTitle,
    lastname,
    firstname,
    secondname,
    gender: /а$/.test(lastname) ? 'female' : 'male',
    positionId: id,
    departmentId: 11,
    officeId: 21,
    companyId: 31,
    phone: `900000000${id}`,
    timezone: 'Europe/Moscow',
    locality: MOSCOW,
    ...rest,
  };
};

export const ACCOUNTS: readonly Account[] = [
  account(1, 'agent', 'Agent', 'Агент', 'Кузнецова Анна Сергеевна'),
  account(2, 'department', 'Head_department', 'Руководитель отдела', 'Воронцов Михаил Андреевич'),
  account(3, 'office', 'Head_office', 'Руководитель офиса', 'Белова Екатерина Дмитриевна', {
    departmentId: 12,
  }),
  account(4, 'company', 'Head_company', 'Руководитель компании', 'Громов Сергей Викторович', {
    departmentId: 14,
    officeId: 22,
    timezone: null,
  }),
  account(5, 'lawyer', 'Lawyer', 'Юрист', 'Соколова Мария Александровна', { departmentId: 13 }),
  account(6, 'marketer', 'Marketing', 'Маркетолог', 'Лебедев Иван Павлович', {
    departmentId: 15,
    officeId: 23,
    companyId: 32,
    locality: PETERSBURG,
  }),
];
