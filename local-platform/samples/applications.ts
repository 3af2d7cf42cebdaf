import { ACCOUNTS } from './accounts';

export interface ApplicationEntry {
  id: number;
  alias: string;
  title: string;
  type: string;
  /** The roles without this application in their menu. */
  hiddenFrom?: string[];
}

const entry = (
  id: number,
  alias: string,
  title: string,
  model: string,
  hiddenFrom?: string[],
): ApplicationEntry => ({
  id,
  alias,
  title,
  type: `App\\Modules\\${model}\\Models\\${model}`,
  hiddenFrom,
});

const EVERYBODY = ACCOUNTS.map(({ role }) => role);

/** These are used only by the desktop's widgets. */
const FIGURES = [
  entry(40, 'plan', 'Планы', 'Plan', EVERYBODY),
  entry(41, 'access-to-accounting', 'Допуски в бухгалтерию', 'AccessToAccounting', EVERYBODY),
];

/** The applications of the agency, as the session's init data names them. */
export const APPLICATIONS: readonly ApplicationEntry[] = [
  entry(1, 'object-realty', 'Объекты', 'ObjectRealty'),
  entry(2, 'order-lawyer', 'Заказ юристам', 'OrderLawyer'),
  entry(3, 'bid', 'Заявки', 'Bid'),
  entry(4, 'moderation', 'Модерация', 'Moderation'),
  entry(5, 'contact', 'Контакты', 'Contact'),
  entry(6, 'insurance', 'Страховки', 'Insurance'),
  entry(7, 'appraisal', 'Оценка', 'Appraisal'),
  entry(8, 'mortgage-lead', 'Заявки на ипотеку', 'MortgageLead'),
  entry(9, 'egrn', 'Выписки ЕГРН', 'Egrn'),
  entry(10, 'communications', 'Коммуникации', 'Communications'),
  entry(11, 'expertise', 'Первичные экспертизы', 'Expertise'),
  entry(12, 'user', 'Пользователи', 'User'),
  entry(13, 'news', 'Новости', 'News'),
  entry(14, 'order-development', 'Заказ в разработку', 'OrderDevelopment', ['Agent']),
  entry(15, 'order-marketing', 'Заказ в маркетинг', 'OrderMarketing'),
  entry(16, 'favorite', 'Избранное', 'Favorite'),
  entry(17, 'new-buildings', 'Новостройки', 'NewBuildings'),
  entry(18, 'external-object', 'Парсер', 'ExternalObject', ['Lawyer', 'Marketing']),
  entry(19, 'deal', 'Сделки', 'Deal'),
  entry(20, 'contract', 'Документы', 'Contract'),
  entry(21, 'sma', 'Подборы / СМА', 'Sma'),
  entry(22, 'task', 'Задачи', 'Task'),
  // The app has no screen for these records, and opens them as web pages.
  entry(23, 'knowledge-base', 'База знаний', 'KnowledgeBase'),
  ...FIGURES,
];

/** The aliases of applications whose records have a screen in the app. */
export const KNOWN_TO_APP = new Set(
  APPLICATIONS.filter((one) => one.alias !== 'knowledge-base' && !FIGURES.includes(one)).map(
    ({ alias }) => alias,
  ),
);
