import { application, type TemplateSpec } from '../engine/application';
import type { Reference } from '../engine/fieldTypes/relation';
import { first, type Row } from '../engine/row';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { agentNear } from '../samples/people';
import { bidOfObject } from '../samples/realty';

const TYPES = [
  { id: 1, text: 'Сделка на вторичном рынке', code: 'deal-regular' },
  { id: 2, text: 'Сделка с застройщиком', code: 'deal-developer' },
  { id: 3, text: 'Аренда', code: 'deal-rent' },
];
const DEVELOPER =
  'developersManager subAgentSN orderStatus realDeveloper residentialComplex newBuilder flatNumber rooms square floor priceM2 feeManager endDate receiptDate bookingConditions';
const REGULAR =
  'registered registeredCount registeredOffPlanStr registeredReleasePlanStr registeredFio dealInChain isEmploymentContract dealIsAdvancedFl advanceSumFl dealIsDeposited depositSum isIllegalLayout withFurniture transactionCosts withFurnitureNote lawAddress lawIsPassportFail lawIsFinancialMonitoring lawIsProhibition lawIsOwnerBankrupt lawIsEnforcement lawIsOwnerSuing lawNotaryAttorneyProblems check_screenshot lawTaxation lawMarriage lawOtherConditions continueAdvertObject continueFid';

const template = (
  id: number,
  alias: string,
  title: string,
  fields = '',
  required: string[] = [],
): TemplateSpec => ({
  id,
  alias,
  title,
  fields: fields.split(' ').filter(Boolean),
  required,
});

const yes = (names: Record<string, string>) => Object.entries(names).map(([id, label]) => f.yesNo(id, label));

const OF_WHAT: Record<number, string> = {
  1: 'квартиры',
  2: 'комнаты',
  3: 'дома',
  5: 'участка',
  8: 'помещения',
  9: 'гаража',
};

export default application({
  templates: [
    template(1901, 'deal-regular', 'Сделка на вторичном рынке', REGULAR, ['object']),
    template(1902, 'deal-developer', 'Сделка с застройщиком', DEVELOPER, ['newBuilder']),
    template(1903, 'deal-rent', 'Аренда'),
  ],
  statuses: [
    status(1000, 'deal_new', 'Новая сделка', 5),
    status(1001, 'deal_documents', 'Сбор документов', 6),
    status(1002, 'deal_registration', 'На регистрации', 7),
    status(1003, 'deal_done', 'Завершена', 3, { closed: true }),
    status(1004, 'deal_fail', 'Срыв', 2, { closed: true }),
  ],
  fields: [
    f.string('name', 'Название'),
    f.category('type', 'Тип сделки', TYPES, { required: true }),
    f.relation('lawyer', 'Юрист', 'users'),
    f.relation('object', 'Объект', 'object-realty'),
    f.relation('bid', 'Заявка', 'bid'),
    f.relation('leads', 'Заявки', 'bid', { multiple: true }),
    f.relation('contracts', 'Документы', 'contract', { multiple: true }),
    f.relation('agents', 'Агенты', 'users', { multiple: true }),
    f.relation('broker', 'Ипотечный брокер', 'users'),
    f.relation('contact', 'Клиент', 'contact'),
    f.relation('developersManager', 'Менеджер застройщика', 'contact'),
    f.relation('subAgentSN', 'Субагент', 'users'),
    f.category('orderStatus', 'Статус брони', ['Не отправлена', 'На подтверждении', 'Подтверждена']),
    f.relation('realDeveloper', 'Застройщик', 'developer'),
    f.relation('residentialComplex', 'Жилой комплекс', 'residential-complex'),
    f.relation('newBuilder', 'Новостройка', 'new-buildings'),
    f.string('flatNumber', 'Номер квартиры'),
    f.integer('rooms', 'Комнат'),
    f.decimal('square', 'Площадь, м²'),
    f.integer('floor', 'Этаж'),
    f.money('priceM2', 'Цена за м²'),
    f.money('feeManager', 'Вознаграждение менеджера'),
    f.date('endDate', 'Окончание брони'),
    f.date('receiptDate', 'Получение вознаграждения'),
    f.text('bookingConditions', 'Условия бронирования'),
    f.money('feePlan', 'Планируемая комиссия'),
    f.money('feePlanForAgent', 'Планируемая комиссия агента'),
    f.date('dateDeal', 'Дата сделки', { required: true }),
    f.category('transactionForm', 'Форма сделки', ['Простая письменная', 'Нотариальная']),
    f.money('costObject', 'Стоимость объекта'),
    f.money('costContract', 'Стоимость по договору'),
    f.yesNo('priceMatch', 'Цена совпадает с договором'),
    f.yesNo('underFinancing', 'С привлечением финансирования'),
    f.integer('countSellers', 'Количество продавцов'),
    f.date('dateEndPdkp', 'Предварительный договор до'),
    f.yesNo('isPledged', 'Объект в залоге'),
    f.yesNo('isSaleByAgreement', 'Продажа по доверенности'),
    f.yesNo('eRegistration', 'Электронная регистрация'),
    f.relation('bankPledged', 'Банк залогодержатель', 'bank'),
    f.money('sumPledged', 'Сумма залога'),
    f.money('financeMortgageSum', 'Сумма ипотеки'),
    f.relation('financeBank', 'Банк', 'bank'),
    f.category('financeTypeOfMortTrans', 'Передача кредитных средств', [
      'Аккредитив',
      'Ячейка',
      'Счёт эскроу',
    ]),
    f.money('financeSelfMoneySum', 'Собственные средства'),
    f.category('financeTypeOfSelfTrans', 'Передача собственных средств', [
      'Аккредитив',
      'Ячейка',
      'Наличные',
    ]),
    f.money('financeLoanSum', 'Сумма займа'),
    f.string('financeLoanSource', 'Источник займа'),
    f.money('financeCertificate', 'Сумма сертификата'),
    f.category('financeCertificateType', 'Вид сертификата', [
      'Материнский капитал',
      'Военная ипотека',
      'Молодая семья',
    ]),
    f.yesNo('financeBurdenToSeller', 'Обременение в пользу продавца'),
    f.text('financeNote', 'Примечание к расчётам'),
    f.integer('customerCount', 'Количество покупателей'),
    f.category('customerOwnershipForm', 'Форма собственности', ['Индивидуальная', 'Совместная', 'Долевая']),
    f.string('customerOwnershipSize', 'Размер долей'),
    f.yesNo('dealIsAdvanced', 'Внесён аванс'),
    f.money('advanceSum', 'Сумма аванса'),
    f.integer('registeredCount', 'Количество зарегистрированных'),
    f.string('registeredFio', 'ФИО зарегистрированных'),
    f.string('registeredOffPlanStr', 'Срок снятия с регистрации'),
    f.string('registeredReleasePlanStr', 'Срок освобождения'),
    f.money('advanceSumFl', 'Аванс физическому лицу'),
    f.money('depositSum', 'Сумма задатка'),
    f.string('transactionCosts', 'Расходы по сделке'),
    f.string('withFurnitureNote', 'Что остаётся из мебели'),
    f.address('lawAddress', 'Адрес проведения сделки'),
    ...yes({
      registered: 'Есть зарегистрированные',
      dealInChain: 'Сделка в цепочке',
      isEmploymentContract: 'Договор найма',
      dealIsAdvancedFl: 'Аванс передан физическому лицу',
      dealIsDeposited: 'Внесён задаток',
      isIllegalLayout: 'Неузаконенная перепланировка',
      withFurniture: 'С мебелью',
      lawIsPassportFail: 'Паспорт недействителен',
      lawIsFinancialMonitoring: 'Финансовый мониторинг',
      lawIsProhibition: 'Запрет на сделки',
      lawIsOwnerBankrupt: 'Собственник банкрот',
      lawIsEnforcement: 'Исполнительное производство',
      lawIsOwnerSuing: 'Судебные споры собственника',
      lawNotaryAttorneyProblems: 'Вопросы к доверенности',
      continueAdvertObject: 'Продолжить рекламу объекта',
      allowance: 'Допуск к сделке',
      accessToAccounting: 'Допуск в бухгалтерию',
      fail: 'Срыв сделки',
    }),
    f.image('check_screenshot', 'Снимки проверок'),
    f.text('lawTaxation', 'Налогообложение'),
    f.text('lawMarriage', 'Семейное положение сторон'),
    f.text('lawOtherConditions', 'Прочие условия'),
    f.choice(
      'continueFid',
      'Площадки для рекламы',
      [
        { id: 1, text: 'Циан', code: 'cian' },
        { id: 2, text: 'Авито', code: 'avito' },
        { id: 3, text: 'ДомКлик', code: 'domclick' },
      ],
      { multiple: true },
    ),
    f.date('allowanceDate', 'Дата допуска'),
    f.date('dateDealFact', 'Фактическая дата сделки'),
    f.date('actDate', 'Дата акта'),
    f.date('accessToAccountingDate', 'Дата допуска в бухгалтерию'),
    f.date('accountingDate', 'Дата проведения в бухгалтерии', { system: true }),
    f.date('failDate', 'Дата срыва'),
    f.text('failReason', 'Причина срыва'),
  ],
  owners: ['agents', 'lawyer', 'broker'],
  editors: ['Lawyer'],
  title: (text, row) => text('name') || `Сделка № ${row.id}`,
  badge: ['costObject', 'feePlan'],
  changed(row, changed) {
    if (changed.has('fail')) row.values.status_id = [row.values.fail?.[0] ? 1004 : 1001];
  },
  *samples(dice, world) {
    const sold = [...world.application('object-realty')!.rows.values()];
    const bids = world.application('bid')!.rows;
    const isSold = (row: Row) => first<Reference>(row, 'type_deal')?.id === 1;
    for (let index = 0; index < 160; index++) {
      const type = [1, 2, 1, 3, 2, 1][index % 6]!;
      const object = dice.pick(sold.filter((row) => isSold(row) === (type !== 3)));
      const cost = Number(first<{ value: string }>(object, 'price')!.value);
      const bid = bidOfObject(object.id);
      const status_id = 1000 + ((index + 4) % 5);
      yield {
        template: TYPES[type - 1]!.code,
        status_id,
        created_at: -dice.number(2, 300),
        author_id: dice.number(1, 20),
        marker_id: dice.chance(0.3) ? dice.number(1, 7) : undefined,
        name: `${type === 3 ? 'Аренда' : 'Продажа'} ${OF_WHAT[first<Reference>(object, 'category_realty')!.id]} № ${index + 1}`,
        type,
        lawyer: dice.pick([5, 10, 15]),
        object: object.id,
        bid,
        leads: [bid, dice.number(901, 1150)],
        agents: index % 8 < 4 ? [1, agentNear(dice.number(7, 60))] : [agentNear(dice.number(1, 60))],
        contact: first<Reference>(bids.get(bid)!, 'client')?.id ?? dice.number(1, 400),
        feePlan: Math.round(cost * (type === 3 ? 0.5 : 0.03)),
        feePlanForAgent: Math.round(cost * (type === 3 ? 0.2 : 0.012)),
        dateDeal: status_id < 1003 ? dice.number(1, 60) : -dice.number(2, 90),
        transactionForm: dice.number(1, 2),
        costObject: cost,
        costContract: cost,
        priceMatch: true,
        countSellers: dice.number(1, 3),
        eRegistration: dice.chance(0.6),
        isPledged: dice.chance(0.2),
        customerCount: dice.number(1, 2),
        customerOwnershipForm: dice.number(1, 3),
        ...(type === 2 && {
          newBuilder: dice.number(1, 24),
          flatNumber: String(dice.number(1, 400)),
          rooms: dice.number(1, 4),
          square: dice.number(280, 1200) / 10,
          floor: dice.number(2, 25),
        }),
        ...(type === 1 && {
          registered: dice.chance(0.3),
          withFurniture: dice.chance(0.4),
          lawTaxation: 'Налог не возникает: объект в собственности более пяти лет.',
        }),
      };
    }
  },
});
