import { application } from '../engine/application';
import { first, type Row } from '../engine/row';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { anObjectCase, lifeIn } from '../samples/cases';
import { NEED } from '../samples/contacts';
import { cityOf } from '../samples/people';

const STEP = { new: 2300, work: 2301, success: 2302, fail: 2303 };
const CHECKS = {
  lawIsPassportFail: 'Паспорт недействителен',
  lawIsFinancialMonitoring: 'Финансовый мониторинг',
  lawIsProhibition: 'Запрет на сделки',
  lawIsOwnerBankrupt: 'Собственник банкрот',
  lawIsEnforcement: 'Исполнительное производство',
  lawIsOwnerSuing: 'Судебные споры собственника',
  lawNotaryAttorneyProblems: 'Вопросы к доверенности',
};
/** The status follows from the progress that the lawyers have entered. */
const stepOf = (row: Row) => {
  if (first(row, 'isSuccess')) return STEP.success;
  if (first(row, 'failReason') ?? first(row, 'failDate')) return STEP.fail;
  return first(row, 'startWorkDate') ? STEP.work : STEP.new;
};
const documents = (external_id: string, label: string) =>
  f.relation(external_id, label, 'document', { multiple: true });

export default application({
  statuses: [
    status(STEP.new, 'expertise_new', 'Новая', 5),
    status(STEP.work, 'expertise_work', 'В работе', 7),
    status(STEP.success, 'expertise_success', 'Пройдена', 3, { closed: true }),
    status(STEP.fail, 'expertise_fail', 'Не пройдена', 2, { closed: true }),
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
    f.string('title', 'Название', { system: true }),
  ],
  owners: ['agent', 'lawyer'],
  editors: ['Lawyer'],
  title: (text, row) => text('object') || `Экспертиза № ${row.id}`,
  changed(row) {
    row.values.title ??= [{ value: `Экспертиза № ${row.id}` }];
    row.values.status_id = [stepOf(row)];
  },
  *samples(dice) {
    for (let index = 0; index < 25; index++) {
      const step = index % 4;
      // The last two belong to the second city, whose company sees only its own records.
      const one = anObjectCase(
        dice,
        ({ need, agent }) => need === NEED.sell && (index < 23 || cityOf(agent) === 1),
      );
      const life = lifeIn(dice, one, step ? 60 : 5);
      yield {
        status_id: STEP.new + step,
        created_at: life.next(),
        author_id: one.agent,
        title: `Экспертиза № ${index + 1}`,
        object: one.object.id,
        lead: one.bid,
        agent: one.agent,
        lawyer: 5,
        startWorkDate: life.nextIf(step > 0),
        lawDocsMustHave: [1, 2, 4],
        lawDocsAvailable: step === 2 ? [1, 2, 4] : [1],
        isNotEnoughDocs: step % 2 === 1,
        ...(step === 2 && { isSuccess: true, isSuccessDate: life.next() }),
        ...(step === 3 && { failReason: 'Нет согласия супруга на продажу.', failDate: life.next() }),
      };
    }
  },
});
