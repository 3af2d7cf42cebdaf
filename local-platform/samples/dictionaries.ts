import { COMPANIES, DEPARTMENTS, OFFICES, POSITIONS } from './organization';

const numbered = (titles: string[]) => titles.map((title, index) => ({ id: index + 1, title }));

/** The people who get the clients recommended to each city. The last city has none. */
const RESPONSIBLE = [[2, 7], [14, 21], [8], [9], [13]];

interface Entry {
  id: number;
  title: string;
  /** People who are sent with a reference to the option, by the name of the badge's field. */
  people?: Record<string, readonly number[]>;
}

/** Short lists of options for relations. The options have no cards. */
export const DICTIONARIES: Record<string, readonly Entry[]> = {
  position: POSITIONS,
  company: COMPANIES,
  office: OFFICES,
  department: DEPARTMENTS,
  role: numbered([
    'Руководитель отдела',
    'Руководитель офиса',
    'Агент',
    'Руководитель компании',
    'Юрист',
    'Маркетолог',
    'Ипотечный брокер',
  ]),
  bank: numbered([
    'Сбербанк',
    'ВТБ',
    'Альфа-Банк',
    'Банк ДОМ.РФ',
    'Россельхозбанк',
    'Газпромбанк',
    'Промсвязьбанк',
    'Т-Банк',
  ]),
  'ad-channel': numbered([
    'Циан',
    'Авито',
    'Яндекс Недвижимость',
    'Сайт агентства',
    'Рекомендация',
    'Наружная реклама',
    'Повторное обращение',
  ]),
  /** The boards with the agency's adverts. 'ad-channel' is how a client has found the agency. */
  ad_channels: numbered([
    'Авито',
    'Яндекс Недвижимость',
    'Циан',
    'HyperHH',
    'ДомКлик',
    'Юла',
    'Прочие',
    'Сайт компании',
    'AFY',
  ]),
  source: [
    ...numbered(['Мобильное приложение', 'Сайт', 'Колл-центр', 'Импорт']),
    { id: 118, title: 'Межрегиональная рекомендация' },
  ],
  city: numbered(['Москва', 'Санкт-Петербург', 'Екатеринбург', 'Казань', 'Сочи', 'Калининград']).map(
    (city, index) => {
      const people = RESPONSIBLE[index];
      return people ? { ...city, people: { interregion_responsible: people } } : city;
    },
  ),
  country: numbered(['Россия', 'Беларусь', 'Казахстан', 'Армения']),
  education: numbered([
    'Среднее',
    'Среднее специальное',
    'Неоконченное высшее',
    'Высшее',
    'Два и более высших',
    'Учёная степень',
  ]),
  'insurance-company': numbered(['СОГАЗ', 'Ингосстрах', 'РЕСО-Гарантия', 'АльфаСтрахование']),
  developer: numbered([
    'ПИК',
    'Самолёт',
    'Группа ЛСР',
    'Брусника',
    'Эталон',
    'Донстрой',
    'Setl Group',
    'Атомстройкомплекс',
  ]),
  'residential-complex': numbered([
    'Символ',
    'Зиларт',
    'Новая Голландия',
    'Цивилизация на Неве',
    'Шишимская горка',
    'Солнечный',
  ]),
  project: numbered(['Приложение', 'Сайт', 'Учёт']),
  document: numbered([
    'Паспорт',
    'Выписка ЕГРН',
    'Справка о регистрации',
    'Согласие супруга',
    'Договор-основание',
    'Технический паспорт',
  ]),
  'document-name': [
    { id: 1, title: 'Эксклюзивный договор на продажу' },
    { id: 2, title: 'Договор на подбор' },
    { id: 13, title: 'Дополнительное соглашение' },
    { id: 14, title: 'Соглашение о расторжении' },
    { id: 21, title: 'Договор на юридические услуги' },
    { id: 30, title: 'Безопасная сделка' },
    { id: 31, title: 'Безопасная сделка и подбор' },
    { id: 35, title: 'Договор сопровождения' },
    { id: 40, title: 'Гарантийный сертификат' },
    { id: 41, title: 'Гарантийный сертификат и подбор' },
    { id: 50, title: 'Акт выполненных работ' },
  ],
  'contract-type': numbered(['Эксклюзивный', 'Обычный', 'Без договора']),
  'legal-entity': numbered(['ООО «Столица»', 'ООО «Северная столица»', 'ИП Громов С. В.']),
  timezone: numbered([
    'Europe/Kaliningrad',
    'Europe/Moscow',
    'Asia/Yekaterinburg',
    'Asia/Novosibirsk',
    'Asia/Vladivostok',
  ]),
};
