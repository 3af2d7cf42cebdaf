import type { Account } from './accounts';

export const POSITIONS = [
  { id: 1, title: 'Ведущий специалист по недвижимости' },
  { id: 2, title: 'Руководитель отдела продаж' },
  { id: 3, title: 'Директор офиса' },
  { id: 4, title: 'Генеральный директор' },
  { id: 5, title: 'Юрист по сопровождению сделок с недвижимостью' },
  { id: 6, title: 'Маркетолог' },
  { id: 7, title: 'Специалист по недвижимости' },
  { id: 8, title: 'Стажёр' },
  { id: 9, title: 'Ипотечный брокер' },
];

export const REALM = { id: 41, title: 'Единая сеть' };

/** Each company works in one city. They have the same order as the cities of the map. */
export const COMPANIES = [
  { id: 31, title: 'Столица', site_url: 'https://stolica.example.ru' },
  { id: 32, title: 'Северная столица', site_url: 'https://sever.example.ru' },
];

export const OFFICES = [
  { id: 21, title: 'Офис на Мясницкой', company: 31 },
  { id: 22, title: 'Офис на Ленинском проспекте', company: 31 },
  { id: 23, title: 'Офис на Невском проспекте', company: 32 },
];

export const DEPARTMENTS = [
  { id: 11, title: 'Отдел городской недвижимости № 1', office: 21 },
  { id: 12, title: 'Отдел городской недвижимости № 2', office: 21 },
  { id: 13, title: 'Юридический отдел', office: 21 },
  { id: 14, title: 'Отдел загородной недвижимости и земельных участков', office: 22 },
  { id: 15, title: 'Отдел маркетинга', office: 23 },
  { id: 16, title: 'Отдел продаж', office: 23 },
];

/** The kinds of units, with the member of a person that holds the id of the unit. */
export const UNITS = { department: 'departmentId', office: 'officeId', company: 'companyId' } as const;
export type UnitName = keyof typeof UNITS;

/** The unit led by a role. All others in the unit report to that person. */
export const unitLedBy = (role: string) =>
  (Object.keys(UNITS) as UnitName[]).find((name) => role === `Head_${name}`);

/** The field that the head of a unit shares with the unit's people. For all others it is their own `id`. */
export const reachOf = (role: string) => {
  const unit = unitLedBy(role);
  return unit ? UNITS[unit] : 'id';
};

const unit = <T extends { id: number }>(units: readonly T[], id: number) =>
  units.find((one) => one.id === id) ?? null;

export const organizationOf = (person: Pick<Account, 'companyId' | 'departmentId' | 'officeId'>) => ({
  realm: REALM,
  company: unit(COMPANIES, person.companyId),
  office: unit(OFFICES, person.officeId),
  department: unit(DEPARTMENTS, person.departmentId),
});

export const positionOf = (id: number) => unit(POSITIONS, id);
