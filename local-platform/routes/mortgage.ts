import { jsonBody, routes } from '../engine/api';
import { type Errors, invalid } from '../engine/refusal';
import { DICTIONARIES } from '../samples/dictionaries';
import {
  DISCOUNT_LABELS,
  type Discount,
  GIVEN_DISCOUNTS,
  MORTGAGE_DICTIONARIES,
  PROGRAMMES,
  type Programme,
} from '../samples/mortgage';

type Payload = Record<string, unknown>;

interface Question {
  application?: Payload;
  page_request?: { limit?: number; sort?: { data?: { type?: string }[] } };
}

const CHOICES = {
  loan_type: 'loan_type',
  lending_program_id: 'lending_program',
  property_type_id: 'property_type',
  employment_type: 'employment_type',
  proof_of_income: 'proof_of_income',
  marital_status: 'marital_status',
  citizenship: 'citizenship',
} as const;

/** The fields of the least down payment: all documents, the same with capital, two documents, the same with capital. */
const HIRED = ['full_package_pv', 'full_package_mat_pv', 'two_doc_pv', 'two_doc_mat_pv'];
const BUSINESS = [
  'ip_ooo_full_package_pv',
  'ip_ooo_full_package_mat_pv',
  'two_doc_ip_ooo_pv',
  'ip_ooo_two_doc_mat_pv',
];
const SELF_EMPLOYED = HIRED.map((key) => `self_employed_${key}`);
const BY_EMPLOYMENT: Record<string, string[]> = {
  BUSINESS,
  INDIVIDUAL_ENTREPRENEUR: BUSINESS,
  SELF_EMPLOYED,
};

/** Banks ask more of business owners and the self-employed, and of clients with only two documents. */
const leastDowns = ({ leastDown }: Programme) =>
  new Map(
    [HIRED, BUSINESS, SELF_EMPLOYED].flatMap((keys, kind) =>
      keys.map((key, place) => [key, leastDown + (kind ? 5 : 0) + (place > 1 ? 10 : 0)] as const),
    ),
  );

/** Reads an amount, which is sent as a text. */
const amount = (sent: unknown) => (typeof sent === 'string' && sent !== '' ? Number(sent) : Number.NaN);

function readClient(sent: Payload) {
  const errors: Errors = {};
  const check = (key: string, holds: boolean, message: string) => {
    if (!holds) errors[key] = [message];
  };
  for (const [key, list] of Object.entries(CHOICES)) {
    check(
      key,
      MORTGAGE_DICTIONARIES[list].some(({ id }) => id === sent[key]),
      'Выберите значение из списка.',
    );
  }
  const withCapital = sent.use_maternal_capital === true;
  const price = amount(sent.property_price);
  const down = withCapital
    ? amount(sent.own_funds ?? '0') + amount(sent.maternal_capital_sum ?? '0')
    : amount(sent.initial_payment);
  const { loan_term_years: years, client_age: age } = sent as Record<string, number>;
  check('property_price', price > 0, 'Стоимость должна быть больше нуля.');
  check(
    'initial_payment',
    !(price > 0) || (down >= 0 && down < price),
    'Взнос должен быть меньше стоимости недвижимости.',
  );
  check(
    'property_location',
    Boolean((sent.property_location as Payload | undefined)?.location_id),
    'Укажите город.',
  );
  check(
    'loan_term_years',
    Number.isInteger(years) && years! >= 1 && years! <= 35,
    'Срок кредита — от 1 года до 35 лет.',
  );
  check(
    'client_age',
    Number.isInteger(age) && age! >= 18 && age! <= 75,
    'Возраст клиента — от 18 до 75 лет.',
  );
  if (Object.keys(errors).length > 0) throw invalid(errors);

  const codeOf = (list: 'employment_type' | 'proof_of_income') =>
    MORTGAGE_DICTIONARIES[list].find(({ id }) => id === sent[list])!.code;
  const keys = BY_EMPLOYMENT[codeOf('employment_type')] ?? HIRED;
  const downKey = keys[(codeOf('proof_of_income') === 'WITHOUT_PROOF' ? 2 : 0) + Number(withCapital)]!;
  return {
    program: sent.lending_program_id,
    price,
    down,
    credit: price - down,
    years: years!,
    age: age!,
    withCapital,
    downKey,
  };
}

type Client = ReturnType<typeof readClient>;

const takes = (programme: Programme, client: Client) =>
  programme.lendingProgram === client.program &&
  client.years <= programme.years &&
  client.age + client.years <= programme.lastAge &&
  client.credit <= programme.largestCredit &&
  (programme.takesCapital || !client.withCapital) &&
  client.down >= (client.credit * leastDowns(programme).get(client.downKey)!) / 100;

function fieldsOf(programme: Programme) {
  const field = (external_id: string, value: unknown, label = external_id) => ({
    external_id,
    label,
    values: [{ value }],
  });
  const { id, title } = DICTIONARIES.bank!.find((bank) => bank.id === programme.bank)!;
  return [
    { external_id: 'program', label: 'Программа', values: [{ text: programme.title }] },
    field('bank', { id, title }, 'Банк'),
    field('base_interest_rate', programme.rate, 'Базовая ставка'),
    field('age_credit', programme.years, 'Срок кредита'),
    field('sum_credit', programme.largestCredit, 'Сумма кредита'),
    field('maternal_capital_available', programme.takesCapital, 'Материнский капитал'),
    field('self_money_mat_rate', 5, 'Доля собственных средств'),
    ...Object.entries(programme.discounts).map(([key, rate]) =>
      field(key, rate, DISCOUNT_LABELS[key as Discount]),
    ),
    ...Object.entries(programme.downDiscounts).map(([percent, rate]) => field(`pv_${percent}_percent`, rate)),
    ...[...leastDowns(programme)].map(([key, percent]) => field(key, percent)),
  ];
}

function offerOf(programme: Programme, { price, down, credit, years }: Client) {
  const given = GIVEN_DISCOUNTS.flatMap((key) =>
    key in programme.discounts ? [[key, programme.discounts[key]!] as const] : [],
  );
  const earned = Object.entries(programme.downDiscounts)
    .filter(([percent]) => down > (price * Number(percent)) / 100)
    .slice(-1)
    .map(([percent, rate]) => [`pv_${percent}_percent`, rate] as const);
  const applied = [...given, ...earned];
  const rate = Number(applied.reduce((left, [, off]) => left - off, programme.rate).toFixed(2));
  const monthly = rate / 1200;
  return {
    mortgage_program: { data: { fields: fieldsOf(programme) } },
    credit_sum: Number(credit.toFixed(2)),
    initial_payment: down,
    loan_term_years: years,
    monthly_payment: Number(((credit * monthly) / (1 - (1 + monthly) ** (-12 * years))).toFixed(2)),
    rate_in_percent_after_discounts: rate,
    applied_ratios: applied.map(([key]) => key),
  };
}

export default routes((api) => {
  api.get('/eav/mortgage-program/dictionaries', (c) => c.json(MORTGAGE_DICTIONARIES));

  api.post('/eav/mortgage-program/pre-calculate', async (c) => {
    const { application, page_request: page } = await jsonBody<Question>(c);
    const client = readClient(application ?? {});
    const direction = page?.sort?.data?.[0]?.type === 'desc' ? -1 : 1;
    const offers = PROGRAMMES.filter((programme) => takes(programme, client))
      .map((programme) => offerOf(programme, client))
      .sort((a, b) => direction * (a.rate_in_percent_after_discounts - b.rate_in_percent_after_discounts));
    return c.json({ values: offers.slice(0, page?.limit) });
  });
});
