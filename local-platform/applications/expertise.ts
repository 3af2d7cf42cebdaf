import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';

const CHECKS = {
  lawIsPassportFail: 'Паспорт недействителен',
  lawIsFinancialMonitoring: 'Финансовый мониторинг',
  lawIsProhibition: 'Запрет на сделки',
  lawIsOwnerBankrupt: 'Собственник банкрот',
  lawIsEnforcement: 'Исполнительное производство',
  lawIsOwnerSuing: 'Судебные споры собственника',
  lawNotaryAttorneyProblems: 'Вопросы к доверенности',
};
const documents = (external_id: string, label: string) =>
  f.relation(external_id, label, 'document', { multiple: true });

export default application({
  statuses: [
    status(2300, 'expertise_new', 'Новая', 5),
    status(2301, 'expertise_work', 'В работе', 6),
    status(2302, 'expertise_success', 'Пройдена', 3, { closed: true }),
    status(2303, 'expertise_fail', 'Не пройдена', 2, { closed: true }),
  ],
  fields: [
    f.relation('object', 'Объект', 'object-realty', { required: true }),
    f.relation('lawyer', 'Юрист', 'users'),
    f.relation('agent', 'Агент', 'users'),
    f.relation('contracts', 'Документы', 'contract', { multiple: true }),
    f.relation('lead', 'Заявка', 'bid'),
    f.date('startWorkDate', 'Взята в работу'),
    f.string('lawAddress', 'Адрес'),
    ...Object.entries(CHECKS).map(([external_id, label]) => f.yesNo(external_id, label)),
    f.text('lawTaxation', 'Налогообложение'),
    f.text('lawMarriage', 'Семейное положение'),
    f.text('lawOtherConditions', 'Прочие условия'),
    f.yesNo('isNotEnoughDocs', 'Не хватает документов'),
    f.date('isNotEnoughDocsDate', 'Запрошены документы'),
    f.yesNo('isSuccess', 'Экспертиза пройдена'),
    f.date('isSuccessDate', 'Дата окончания'),
    f.integer('durationDays', 'Дней в работе', { system: true }),
    f.text('failReason', 'Причина отказа'),
    f.date('failDate', 'Дата отказа'),
    documents('lawDocsMustHave', 'Документы'),
    documents('lawDocsAvailable', 'В наличии'),
    documents('lawDocsTakeForDeal', 'Взять на сделку'),
    documents('lawDocsSubmitMFC', 'Сдать в МФЦ'),
  ],
  owners: ['agent', 'lawyer'],
  editors: ['Lawyer'],
  title: (text, row) => text('object') || `Экспертиза № ${row.id}`,
  *samples(dice) {
    for (let index = 0; index < 25; index++) {
      yield {
        status_id: 2300 + (index % 4),
        created_at: -dice.number(1, 200),
        object: dice.number(1, 300),
        lawyer: 5,
        agent: dice.chance(0.5) ? 1 : dice.number(1, 40),
        lead: dice.number(1, 1000),
        startWorkDate: -dice.number(0, 20),
        lawDocsMustHave: [1, 2, 4],
        lawDocsAvailable: [1],
        isNotEnoughDocs: dice.chance(0.4),
      };
    }
  },
});
