const titled = (...titles: string[]) => titles.map((title, index) => ({ id: index + 1, title }));
const coded = (items: Record<string, string>) =>
  Object.entries(items).map(([code, title], index) => ({ id: index + 1, title, code }));

export const MORTGAGE_DICTIONARIES = {
  loan_type: titled('Ипотека', 'Рефинансирование'),
  lending_program: titled('Стандартная', 'Семейная'),
  property_type: [
    ...titled(
      'Квартира',
      'Комната',
      'Апартаменты',
      'Загородный дом',
      'Таунхаус',
      'Таунхаус с участком',
      'Гараж',
      'Коммерческая недвижимость',
    ),
    { id: 10, title: 'Строительство дома своими силами' },
    { id: 11, title: 'Строительство дома с подрядчиком' },
    { id: 12, title: 'Готовый дом' },
    { id: 13, title: 'Земельный участок' },
  ],
  seller_type: titled('Физическое лицо', 'Застройщик', 'Юридическое лицо'),
  employment_type: coded({
    HIRING: 'Работа по найму',
    BUSINESS: 'Собственный бизнес',
    INDIVIDUAL_ENTREPRENEUR: 'Индивидуальный предприниматель',
    SELF_EMPLOYED: 'Самозанятый',
    NOT_EMPLOYED: 'Не работает',
  }),
  proof_of_income: coded({
    PROOF_BY_FULL_PACKAGE_OF_DOCUMENT: 'Полный пакет документов',
    WITHOUT_PROOF: 'Без подтверждения',
  }),
  marital_status: titled('В браке', 'Не в браке'),
  citizenship: titled('Россия', 'Другая страна'),
};

export const DISCOUNT_LABELS = {
  preference_zemlar: 'Клиент агентства',
  electronic_registration: 'Электронная регистрация',
  payroll_project: 'Зарплатный проект',
  current_bank_deposit: 'Вклад в банке',
  title_insurance: 'Страхование титула',
  life_insurance: 'Страхование жизни',
  priority_employer: 'Работодатель-партнёр',
};

export type Discount = keyof typeof DISCOUNT_LABELS;

/** The discounts that a bank always gives. */
export const GIVEN_DISCOUNTS: readonly Discount[] = ['preference_zemlar', 'life_insurance'];

export interface Programme {
  /** The id of the bank in its dictionary. That of the programme is `lendingProgram`. */
  bank: number;
  lendingProgram: number;
  title: string;
  rate: number;
  years: number;
  largestCredit: number;
  /** The greatest age of the client at the end of the credit. */
  lastAge: number;
  /** The least down payment in percent of the credit, for an employed client with all documents. */
  leastDown: number;
  takesCapital: boolean;
  discounts: Partial<Record<Discount, number>>;
  /** The discounts by the percentage of the price that the down payment must exceed. */
  downDiscounts: Record<number, number>;
}

const usual = {
  lendingProgram: 1,
  years: 30,
  largestCredit: 50e6,
  lastAge: 75,
  leastDown: 15,
  takesCapital: true,
};
const family = { ...usual, lendingProgram: 2, title: 'Семейная ипотека', largestCredit: 12e6, leastDown: 20 };

export const PROGRAMMES: readonly Programme[] = [
  {
    ...usual,
    bank: 1,
    title: 'Готовое жильё',
    rate: 16.4,
    discounts: { life_insurance: 0.5, electronic_registration: 0.3, payroll_project: 0.4 },
    downDiscounts: { 20: 0.3, 30: 0.5, 50: 0.8 },
  },
  {
    ...usual,
    bank: 2,
    title: 'Вторичное жильё',
    rate: 16.9,
    leastDown: 20,
    discounts: {},
    downDiscounts: {},
  },
  {
    ...usual,
    bank: 3,
    title: 'Своя квартира',
    rate: 17.2,
    lastAge: 70,
    discounts: { preference_zemlar: 0.5, title_insurance: 0.2 },
    downDiscounts: { 10: 0.3, 20: 0.5 },
  },
  {
    ...usual,
    bank: 4,
    title: 'Базовая',
    rate: 17.5,
    years: 25,
    leastDown: 10,
    discounts: { life_insurance: 0.7, priority_employer: 0.3 },
    downDiscounts: { 40: 0.4 },
  },
  {
    ...usual,
    bank: 5,
    title: 'Ипотека для всех',
    rate: 18.1,
    leastDown: 10,
    takesCapital: false,
    discounts: { current_bank_deposit: 0.5 },
    downDiscounts: { 25: 0.25 },
  },
  { ...family, bank: 1, rate: 6, discounts: { electronic_registration: 0.3 }, downDiscounts: {} },
  {
    ...family,
    bank: 6,
    rate: 5.9,
    years: 25,
    discounts: { life_insurance: 0.2 },
    downDiscounts: { 30: 0.1 },
  },
];
