import { application, type TemplateSpec } from '../engine/application';
import { platformDate, sampleMoment } from '../engine/dates';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { CASES, type Case, DEALS, isOpen, lifeIn, STAGE } from '../samples/cases';
import { isSale, NEED } from '../samples/contacts';
import { DICTIONARIES } from '../samples/dictionaries';
import { AGENT, cityOf } from '../samples/people';
import type { Dice } from '../samples/random';
import { feeOf, feePercent } from '../samples/realty';

const TYPES = [
  { id: 1, text: 'Договор услуг', code: 'contract_service' },
  { id: 2, text: 'Акт выполненных работ', code: 'acts_works_performed' },
  { id: 3, text: 'Дополнительное соглашение', code: 'addition_aggreement' },
  { id: 4, text: 'Обеспечение сделки', code: 'securing_the_transaction' },
];
const NAMES_BY_TYPE = {
  contract_service: [1, 2, 21, 35],
  acts_works_performed: [50],
  addition_aggreement: [13, 14],
  securing_the_transaction: [30, 31, 40, 41],
};
const NAME_OPTIONS = DICTIONARIES['document-name']!.map(({ id, title }) => ({
  id,
  text: title,
  type_alias: Object.entries(NAMES_BY_TYPE).find(([, ids]) => ids.includes(id))?.[0],
}));

/** The number of a document contains the year of its creation. */
export const documentNumber = (id: number, made: number) =>
  `${id + 100}/${platformDate(made).date.slice(2, 4)}`;

const OWN = {
  act: 'parentContract completeParent fullyPaid actAllowanceSum date_1c fee',
  'agreement-discontinued':
    'parentContract otherChanges objectRealty duration acceptedCashier acceptedDate returnedCashier returnedDate act successDate dateEnd',
  agreement: 'parentContract otherChanges price fee dateEnd',
  advance:
    'parentContract bid sum isAdvanced continueAdvertObject continueFid returnSum returnDesiredDate isReturned returnReason objectRealty duration acceptedCashier acceptedDate returnedCashier returnedDate act successDate dateEnd',
  contract:
    'bid isExpired price feePercent fee objectRealty duration contractDebtSum successDate durationInWork fixed dateEnd',
};
const template = (id: number, name: keyof typeof OWN, title: string): TemplateSpec => ({
  id,
  alias: `contract-${name}`,
  title,
  fields: OWN[name].split(' '),
});

/** The name of the contract for each need. */
const NAMES = { [NEED.sell]: 1, [NEED.let]: 21, [NEED.buy]: 2, [NEED.rent]: 2 };

const service = (dice: Dice, one: Case) => {
  const start = lifeIn(dice, one).next();
  const price = one.object?.price;
  return {
    template: 'contract-contract',
    documentType: 1,
    documentName: NAMES[one.need],
    status_id: { [STAGE.done]: 1303, [STAGE.lost]: 1304 }[one.stage] ?? dice.number(1300, 1302),
    created_at: start,
    dateEnd: Math.ceil(start) + 180,
    bid: one.bid,
    objectRealty: one.object?.id,
    ...(price && { price, feePercent: feePercent(isSale(one.need)), fee: feeOf(price, isSale(one.need)) }),
    [one.stage === STAGE.lost ? 'failDate' : 'successDate']: one.closed,
  };
};

const act = (one: Case, parentContract: number) => ({
  template: 'contract-act',
  documentType: 2,
  documentName: 50,
  status_id: 1303,
  created_at: one.closed,
  parentContract,
  fullyPaid: true,
});

const advance = (dice: Dice, one: Case) => ({
  template: 'contract-advance',
  documentType: 4,
  documentName: 30,
  status_id: dice.number(1300, 1302),
  created_at: one.agreed,
  dateEnd: Math.max(DEALS[one.deal! - 1]!.day, 1),
  bid: one.bid,
  objectRealty: one.object!.id,
  sum: dice.number(5, 20) * 10_000,
});

export default application({
  templates: [
    template(2001, 'act', 'Акт'),
    template(2002, 'agreement-discontinued', 'Соглашение о расторжении'),
    template(2003, 'agreement', 'Дополнительное соглашение'),
    template(2004, 'advance', 'Аванс'),
    template(2005, 'contract', 'Договор'),
  ],
  namedByTemplate: true,
  statuses: [
    status(1300, 'contract_issued', 'Выдан', 5),
    status(1301, 'contract_signed', 'Подписан', 7),
    status(1302, 'contract_accepted', 'Принят юристом', 1),
    status(1303, 'contract_done', 'Исполнен', 3, { closed: true }),
    status(1304, 'contract_fail', 'Срыв', 2, { closed: true }),
  ],
  fields: [
    f.string('number', 'Номер', { system: true }),
    f.category('documentType', 'Вид документа', TYPES, { required: true }),
    f.relation('documentName', 'Название документа', 'document-name', {
      required: true,
      options: NAME_OPTIONS,
    }),
    f.relation('agent', 'Агент', 'users'),
    f.relation('bid', 'Заявка', 'bid'),
    f.relation('parentContract', 'Основной договор', 'contract'),
    f.date('dateStart', 'Дата начала'),
    f.date('dateEnd', 'Дата окончания'),
    f.yesNo('isExpired', 'Просрочен', { system: true }),
    f.money('price', 'Цена объекта'),
    f.decimal('feePercent', 'Комиссия, %'),
    f.money('fee', 'Комиссия'),
    f.money('sum', 'Сумма'),
    f.yesNo('isAdvanced', 'Аванс внесён'),
    f.text('otherChanges', 'Прочие изменения'),
    f.yesNo('completeParent', 'Завершить основной договор'),
    f.yesNo('fullyPaid', 'Оплачен полностью'),
    f.yesNo('continueAdvertObject', 'Продолжить рекламу объекта'),
    f.relation('continueFid', 'Площадки', 'ad-channel', { multiple: true }),
    f.money('returnSum', 'Сумма возврата'),
    f.date('returnDesiredDate', 'Желаемая дата возврата'),
    f.text('returnReason', 'Причина возврата'),
    f.yesNo('lawAccepted', 'Принят юристом'),
    f.yesNo('failAction', 'Срыв'),
    f.relation('formsAcceptedUser', 'Бланк получил', 'users'),
    f.relation('legalEntity', 'Юридическое лицо', 'legal-entity'),
    f.relation('formsIssuedUser', 'Бланк выдал', 'users', { system: true }),
    f.date('formsIssuedDate', 'Дата выдачи бланка', { system: true }),
    f.relation('signedUser', 'Подписал', 'users'),
    f.date('signedDate', 'Дата подписания'),
    f.relation('objectRealty', 'Объект', 'object-realty'),
    f.integer('duration', 'Срок, дней'),
    f.relation('acceptedCashier', 'Принял кассир', 'users'),
    f.date('acceptedDate', 'Дата приёма'),
    f.relation('returnedCashier', 'Вернул кассир', 'users'),
    f.yesNo('isReturned', 'Возвращён'),
    f.date('returnedDate', 'Дата возврата'),
    f.date('successDate', 'Дата исполнения'),
    f.relation('act', 'Акт', 'contract'),
    f.relation('lawAcceptedUser', 'Юрист', 'users'),
    f.date('lawAcceptedDate', 'Дата приёма юристом'),
    f.date('failDate', 'Дата срыва'),
    f.text('failReason', 'Причина срыва'),
    f.integer('durationInWork', 'Дней в работе', { system: true }),
    f.money('actAllowanceSum', 'Сумма по акту'),
    f.money('contractDebtSum', 'Задолженность', { system: true }),
    f.relation('company', 'Компания', 'company'),
    f.date('date_1c', 'Дата в 1С', { system: true }),
    f.yesNo('fixed', 'Исправлен'),
  ],
  owners: ['agent', 'formsAcceptedUser'],
  editors: ['Lawyer'],
  title: (text, row) => `№ ${text('number') || row.id}: ${text('documentName').toLowerCase() || 'документ'}`,
  badge: ['dateStart', 'dateEnd'],
  *samples(dice, world) {
    const taken = new Set<Case>();
    const take = (fits: (one: Case) => boolean) => {
      const one = dice.find(CASES, (one) => !taken.has(one) && one.met !== undefined && fits(one));
      taken.add(one);
      return one;
    };
    let id = 0;
    const of = ({ agent }: Case, told: { created_at?: number }) => ({
      ...told,
      number: documentNumber(++id, sampleMoment(told.created_at!, world.started)),
      dateStart: told.created_at,
      author_id: agent,
      agent,
      formsAcceptedUser: agent,
      legalEntity: cityOf(agent) + 1,
      company: world.person(agent)!.companyId,
    });
    while (id < 80) {
      for (const one of [take((one) => one.agent === AGENT && isOpen(one)), take(() => true)]) {
        yield of(one, service(dice, one));
      }
      const done = take(({ stage }) => stage === STAGE.done);
      yield of(done, service(dice, done));
      yield of(done, act(done, id));
      const agreed = take(({ stage, need }) => stage === STAGE.agreed && need === NEED.sell);
      yield of(agreed, advance(dice, agreed));
    }
  },
});
