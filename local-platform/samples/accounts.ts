/** Who can sign in at the local platform: one person for each role, so that what they may see differs. */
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
  locality: string | null;
}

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
    locality: 'moscow_mo',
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
    locality: null,
  }),
  account(5, 'lawyer', 'Lawyer', 'Юрист', 'Соколова Мария Александровна', { departmentId: 13 }),
  account(6, 'marketer', 'Marketing', 'Маркетолог', 'Лебедев Иван Павлович', {
    departmentId: 15,
    officeId: 23,
    companyId: 32,
    locality: 'spb_lo',
  }),
];
