import { application } from '../engine/application';
import { DAY, PLATFORM_ZONE, startOfMonth } from '../engine/dates';
import type { Reference } from '../engine/fieldTypes/relation';
import { first } from '../engine/row';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import type { World } from '../engine/world';
import { ACCOUNTS } from '../samples/accounts';
import { reachOf } from '../samples/organization';
import { EMPLOYEES, type Employee } from '../samples/people';
import { Dice } from '../samples/random';

const [RUNNING, FINISHED] = [172, 173];

const PERIODS = [
  { id: 1390, text: 'Месяц', months: 1 },
  { id: 1391, text: 'Квартал', months: 3 },
  { id: 1392, text: 'Полугодие', months: 6 },
];

/** The counters, and the number that an agent is expected to reach in a month. */
const COUNTERS = [
  { name: 'activation', label: 'Активации', monthly: 8 },
  { name: 'exclusive', label: 'Эксклюзивы', monthly: 5 },
  { name: 'decline', label: 'Снижение', monthly: 6 },
  { name: 'cstContract', label: 'Договоры с покупателями', monthly: 4 },
];

/**
 * The roles with plans, each for the people whom the role leads. The narrowest comes first: a search returns
 * the newest plans first, so heads find the plan of their own unit before those of its members.
 */
const PLANNED = ['Agent', 'Head_department', 'Head_office', 'Head_company'];

const percent = (fact: number, plan: number) => Math.round((100 * fact) / plan);

/**
 * The number that an agent has reached in a month. The number of a unit is the sum for its people. `share` is
 * the part of the month that has passed.
 */
const made = (agent: number, month: number, counter: number, share: number) => {
  const { monthly } = COUNTERS[counter]!;
  const inFull = monthly * new Dice((agent * 12 + month) * COUNTERS.length + counter).number(25, 120);
  return Math.round((inFull * share) / 100);
};

/** The fees from these people's deals whose date in the field `date` lies between two moments. */
function turnover(world: World, people: readonly Employee[], date: string, from: number, until: number) {
  let sum = 0;
  for (const row of world.application('access-to-accounting')!.rows.values()) {
    const at = first<number>(row, date) ?? Number.NaN;
    const agent = first<Reference>(row, 'agent')!.id;
    if (at >= from && at < until && people.some(({ id }) => id === agent))
      sum += Number(first<{ value: string }>(row, 'val')!.value);
  }
  return sum;
}

export default application({
  statuses: [
    status(RUNNING, 'plan_running', 'Выполняется', 5),
    status(FINISHED, 'plan_finished', 'Завершён', 3, { closed: true }),
  ],
  fields: [
    f.relation('user', 'Сотрудник', 'users', { required: true }),
    f.category('type', 'Вид плана', [{ id: 1394, text: 'План продаж' }]),
    f.category(
      'planningPeriod',
      'Период',
      PERIODS.map(({ id, text }) => ({ id, text })),
    ),
    f.category('finishReason', 'Причина завершения', [
      { id: 1396, text: 'Истёк срок' },
      { id: 1397, text: 'Отменён' },
    ]),
    f.date('startDate', 'Начало'),
    f.date('stopDate', 'Окончание'),
    ...COUNTERS.flatMap(({ name, label }) => [
      f.integer(`${name}Plan`, `${label}: план`),
      f.integer(`${name}Fact`, `${label}: факт`),
      f.integer(`${name}PerformPercent`, `${label}: выполнение, %`),
    ]),
    f.money('valPlanMoney', 'Вал: план'),
    f.money('valFactMoney', 'Вал: факт'),
    f.money('valPredictMoney', 'Вал: прогноз'),
    f.integer('valPerformPercent', 'Вал: выполнение, %'),
    f.integer('valPredictPercent', 'Вал: прогноз выполнения, %'),
  ],
  owners: ['user'],
  title: (text) => `План: ${text('user')}`,
  *samples(_, world) {
    const now = world.started.getTime();
    const month = (by: number) => startOfMonth(now, by, PLATFORM_ZONE);
    const passed = (now - month(0)) / (month(1) - month(0));
    for (const user of PLANNED.map((role) => ACCOUNTS.find((account) => account.role === role)!)) {
      const reach = reachOf(user.role);
      const people = EMPLOYEES.filter((one) => one[reach] === user[reach]);
      const agents = people.filter((one) => one.role === 'Agent');
      for (const { id, months } of PERIODS) {
        for (const back of [months, 0]) {
          const [from, until] = [month(1 - months - back), month(1 - back)];
          const counters = COUNTERS.flatMap(({ name, monthly }, counter) => {
            const plan = monthly * months * agents.length;
            const facts = agents.flatMap((one) =>
              Array.from({ length: months }, (_, ago) =>
                made(one.id, back + ago, counter, back + ago ? 1 : passed),
              ),
            );
            const fact = facts.reduce((sum, one) => sum + one, 0);
            return Object.entries({ Plan: plan, Fact: fact, PerformPercent: percent(fact, plan) }).map(
              ([ending, value]) => [name + ending, value],
            );
          });
          const plan = months * (700_000 + 300_000 * agents.length);
          const fact = turnover(world, people, 'date_completed', from, until);
          // Deals in accounting count as earned.
          const forecast = Math.max(fact, back ? 0 : turnover(world, people, 'created_at', from, until));
          yield {
            status_id: back ? FINISHED : RUNNING,
            finishReason: back ? 1396 : undefined,
            created_at: new Date(from - DAY / 2),
            author_id: 4,
            user: user.id,
            type: 1394,
            planningPeriod: id,
            // Noon, which is on the same day in all zones of the agency.
            startDate: new Date(from + DAY / 2),
            stopDate: new Date(until - DAY / 2),
            ...Object.fromEntries(counters),
            valPlanMoney: plan,
            valFactMoney: fact,
            valPredictMoney: forecast,
            valPerformPercent: percent(fact, plan),
            valPredictPercent: percent(forecast, plan),
          };
        }
      }
    }
  },
});
