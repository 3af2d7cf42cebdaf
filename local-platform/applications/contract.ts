import { application, type TemplateSpec } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';

const TYPES = [
  { id: 1, text: 'Договор услуг', code: 'contract_service' },
  { id: 2, text: 'Акт выполненных работ', code: 'acts_works_performed' },
  { id: 3, text: 'Дополнительное соглашение', code: 'addition_aggreement' },
  { id: 4, text: 'Обеспечение сделки', code: 'securing_the_transaction' },
];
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
    status(1302, 'contract_accepted', 'Принят юристом', 4),
    status(1303, 'contract_done', 'Исполнен', 3, { closed: true }),
    status(1304, 'contract_fail', 'Срыв', 2, { closed: true }),
  ],
  fields: [
    f.string('number', 'Номер', { system: true }),
    f.category('documentType', 'Вид документа', TYPES, { required: true }),
    f.relation('documentName', 'Название документа', 'document-name', { required: true }),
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
  title: (text, row) => `${text('documentName') || 'Документ'} № ${text('number') || row.id}`,
  badge: ['dateStart', 'dateEnd'],
  *samples(dice, world) {
    const year = world.now().getFullYear() % 100;
    for (let index = 0; index < 80; index++) {
      const type = dice.pick([1, 1, 1, 2, 4]);
      yield {
        template: { 1: 'contract-contract', 2: 'contract-act', 4: 'contract-advance' }[type],
        status_id: 1300 + (index % 5),
        created_at: -dice.number(1, 300),
        number: `${index + 101}/${year}`,
        documentType: type,
        documentName: type === 1 ? dice.pick([1, 2, 21]) : type === 2 ? 50 : 30,
        agent: dice.chance(0.5) ? 1 : dice.number(1, 50),
        dateStart: -dice.number(1, 90),
        formsAcceptedUser: 1,
        legalEntity: 1,
        company: 31,
        ...(type !== 2 && {
          bid: dice.number(1, 1000),
          dateEnd: dice.number(5, 200),
          objectRealty: dice.number(1, 300),
        }),
        ...(type === 1 && {
          price: dice.number(30, 300) * 100_000,
          feePercent: 3,
          fee: dice.number(9, 90) * 10_000,
        }),
        ...(type === 4 && { sum: dice.number(5, 20) * 10_000 }),
      };
    }
  },
});
