/*
 * Defines the fixed options that can be offered beside found records, such as "myself" or "not
 * set", and groups them into lists. Each is built by one function, which gives it the mark that
 * tells it from a record and an id made of its key. The lists at the end are new arrays at each
 * call, but they hold the same shared objects.
 */
import { ColorTheme } from '@/theme';

/** Options that stand for a condition. The platform evaluates it during a search. */
export enum ESpecialItemType {
  open = 'open',
  closed = 'closed',
  is_set = 'is_set',
  not_set = 'not_set',
  not_selected = 'not_selected',
  myself = 'myself',
  my_department = 'my_department',
  my_office = 'my_office',
  my_company = 'my_company',
  my_realm = 'my_realm',
}

export interface SpecialItem {
  title: string;
  subTitle?: string;
  /** Saved settings may hold the bare key. */
  id: { special: string } | string;
  leftIcon?: { name: 'FilledCross'; Stroke: string; fill: string; width?: number; height?: number };
  /**
   * Other code tests only whether this property is present, so an ordinary record must not have
   * it, not even as false.
   */
  isSpecial: true;
  facade_alias: string | null;
  facade_title: string | null;
  data?: { avatar: string | null };
  matches: unknown[];
}

/**
 * The order of the properties matters. `other` may replace the two null facades above it, but not
 * the id, the mark or the matches below it. For `myself`, `person` sets `facade_alias` to "users",
 * and the id is still { special: 'myself' }.
 */
const special = (
  key: ESpecialItemType,
  title: string,
  other: Partial<Omit<SpecialItem, 'title' | 'isSpecial' | 'matches'>> = {},
): SpecialItem & { id: { special: string } } => ({
  title,
  facade_alias: null,
  facade_title: null,
  ...other,
  id: { special: key },
  isSpecial: true,
  matches: [],
});

const common = { facade_title: 'Общие' };
/**
 * Spreading copies only the top level, so the five items made from this share one `data` object.
 */
const person = { facade_alias: 'users', facade_title: 'Сотрудник', data: { avatar: null } };

/** These objects are shared: copy an item before changing it. */
export const SpecialItems = {
  open: special(ESpecialItemType.open, 'Все открытые'),
  closed: special(ESpecialItemType.closed, 'Все завершенные'),
  is_set: special(ESpecialItemType.is_set, 'Имеет значение', common),
  not_set: special(ESpecialItemType.not_set, 'Не задано', common),
  not_selected: special(ESpecialItemType.not_selected, 'Не заполнено', {
    subTitle: 'Выберите, если хотите оставить поле пустым',
    leftIcon: { name: 'FilledCross', Stroke: ColorTheme.WHITE, fill: ColorTheme.LIGHT_GREY },
  }),
  myself: special(ESpecialItemType.myself, 'Я сам(а)', person),
  my_department: special(ESpecialItemType.my_department, 'Мой отдел', person),
  my_office: special(ESpecialItemType.my_office, 'Мой Офис', person),
  my_company: special(ESpecialItemType.my_company, 'Моя компания', person),
  my_realm: special(ESpecialItemType.my_realm, 'Моя сеть', person),
} satisfies Record<ESpecialItemType, SpecialItem>;

const { open, closed, is_set, not_set, myself, my_department, my_office, my_company, my_realm } =
  SpecialItems;

export const getDefaultFilterSpecialItems = (): SpecialItem[] => [is_set, not_set];
export const getStatusFilterSpecialItems = (): SpecialItem[] => [open, closed];
export const getFilterUserSpecialItems = (): SpecialItem[] => [
  myself,
  my_department,
  my_office,
  my_company,
  my_realm,
];
/**
 * A form's model saves any special value as a reference to the user, so "my_office" would mean the
 * same there as "myself".
 */
export const getUserSpecialItems = (): SpecialItem[] => [myself];
