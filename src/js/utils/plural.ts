/** Word forms of a noun: after 1, after 2 to 4, after 5 and more, and the plural that stands without a number. */
export type PluralForms = readonly [one: string, few: string, many: string, plural: string];

export const PLURAL_FORMS = {
  LEADS: ['заявка', 'заявки', 'заявок', 'заявки'],
  GENITIVE_SMA: ['подбор', 'подбора', 'подборов', 'пододоров'],
  DEALS: ['сделка', 'сделки', 'сделок', 'сделки'],
  GENITIVE_ORDER_DEVELOPMENT: ['заказ', 'заказа', 'заказов', 'заказы'],
  GENITIVE_TASK: ['задачу', 'задачи', 'задач', 'задачи'],
  GENITIVE_CONTRACT: ['документ', 'документа', 'документов', 'документы'],
  GENITIVE_DEALS: ['сделку', 'сделки', 'сделок', 'сделки'],
  GENITIVE_NEWS: ['новость', 'новости', 'новостей', 'новости'],
  GENITIVE_NEW_BUILDINGS: ['новостройку', 'новостройки', 'новостроек', 'новостройки'],
  GENITIVE_MODERATION: ['модерацию', 'модерации', 'модераций', 'модерации'],
  GENITIVE_USER: ['пользователя', 'пользователей', 'пользователей', 'пользователи'],
  GENITIVE_EXPERTISE: ['экспертизу', 'экспертизы', 'экспертиз', 'экспертизы'],
  GENITIVE_COMMUNICATIONS: ['коммуникацию', 'коммуникации', 'коммуникаций', 'коммуникации'],
  'GENITIVE_MORTAGE-LEAD': ['заявку', 'заявки', 'заявок', 'заявки'],
  GENITIVE_APPRAISAL: ['оценку', 'оценки', 'оценок', 'оценки'],
  GENITIVE_INSURANCE: ['страховку', 'страховки', 'страховок', 'страховки'],
  GENITIVE_CONTACTS: ['контакт', 'контакта', 'контактов', 'контакты'],
  FOUND: ['найден', 'найдено', 'найдено', 'найдены'],
  GENITIVE_LEADS: ['заявку', 'заявки', 'заявок', 'заявки'],
  OBJECT: ['объект', 'объекта', 'объектов', 'объекты'],
  ACTION: ['действие', 'действия', 'действий', 'действия'],
  PARTICIPANTS: ['участник', 'участника', 'участников', 'участники'],
} as const satisfies Record<string, PluralForms>;

export const PLURAL_FORMS_CONSTANTS = {
  years: ['год', 'года', 'лет', 'лет'],
} as const satisfies Record<string, PluralForms>;

const formsByAlias: Partial<Record<string, PluralForms>> = {
  appraisal: PLURAL_FORMS.GENITIVE_APPRAISAL,
  bid: PLURAL_FORMS.GENITIVE_LEADS,
  communications: PLURAL_FORMS.GENITIVE_COMMUNICATIONS,
  contact: PLURAL_FORMS.GENITIVE_CONTACTS,
  deal: PLURAL_FORMS.DEALS,
  expertise: PLURAL_FORMS.GENITIVE_EXPERTISE,
  'external-object': PLURAL_FORMS.OBJECT,
  insurance: PLURAL_FORMS.GENITIVE_INSURANCE,
  moderation: PLURAL_FORMS.GENITIVE_MODERATION,
  'mortgage-lead': PLURAL_FORMS['GENITIVE_MORTAGE-LEAD'],
  'new-buildings': PLURAL_FORMS.GENITIVE_NEW_BUILDINGS,
  news: PLURAL_FORMS.GENITIVE_NEWS,
  'object-realty': PLURAL_FORMS.OBJECT,
  'order-development': PLURAL_FORMS.GENITIVE_ORDER_DEVELOPMENT,
  user: PLURAL_FORMS.GENITIVE_USER,
  contract: PLURAL_FORMS.GENITIVE_CONTRACT,
};

/** The word for the records of an application; none where the app counts no such records. */
export const pluralTitleByAlias = (alias: string): PluralForms | undefined =>
  Object.hasOwn(formsByAlias, alias) ? formsByAlias[alias] : undefined;

/** The form that a noun takes after `count`: 1 год, 2 года, 5 лет. */
export function pluralForm(count: number, forms: PluralForms): string {
  const ten = count % 10;
  const hundred = count % 100;
  if (ten === 1 && hundred !== 11) return forms[0];
  if (ten >= 2 && ten <= 4 && (hundred < 10 || hundred >= 20)) return forms[1];
  return forms[2];
}
