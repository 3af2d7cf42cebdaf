import { ColorTheme } from '@/theme';
import { type ScreenName, NAVIGATION_COMPONENTS as screens } from '../names';

type ScreenKey = keyof typeof screens;

const screen = <K extends ScreenKey>(key: K) => ({ componentName: screens[key].name });

const editable = { supported: true } as const;

/** Every application of the platform that the app can show, in the order in which it is listed. */
const routes = {
  'object-realty': {
    title: 'Объекты',
    icon: 'Building',
    listDetail: screen('ObjectRealityList'),
    cardDetail: screen('ObjectRealtyCardDetail'),
    creationPage: screen('ObjectRealtyCreation'),
    editPage: editable,
    bannerDetail: {
      label: 'Создайте объект',
      description: 'Пройдите модерацию, чтобы объект начал рекламироваться.',
      actionLabel: 'Создать',
      backgroundColor: ColorTheme.Green_Dark,
    },
  },
  'order-lawyer': {
    title: 'Заказ юристам',
    icon: 'OrderLawyer',
    listDetail: screen('OrderLawyerList'),
    cardDetail: screen('EavModelDetailPage'),
    creationPage: screen('EavStepCreationPage'),
    editPage: editable,
  },
  bid: {
    title: 'Заявки',
    icon: 'Leads',
    listDetail: screen('BidList'),
    cardDetail: screen('BidCardDetail'),
    creationPage: screen('BidPageCreation'),
    editPage: editable,
  },
  moderation: {
    title: 'Модерация',
    icon: 'Moderation',
    listDetail: screen('ModerationPageList'),
    cardDetail: screen('ModerationModelDetail'),
  },
  contact: {
    title: 'Контакты',
    icon: 'Contacts',
    listDetail: screen('ContactPageList'),
    cardDetail: screen('EavModelDetailPage'),
    creationPage: screen('ContactPageCreation'),
    editPage: editable,
  },
  insurance: {
    title: 'Страховки',
    icon: 'Insurance',
    listDetail: screen('InsurancePageList'),
    cardDetail: screen('InsuranceModelDetail'),
  },
  appraisal: {
    title: 'Оценка',
    icon: 'Evaluation',
    listDetail: screen('AppraisalPageList'),
    cardDetail: screen('AppraisalModelDetail'),
  },
  'mortgage-lead': {
    title: 'Заявки на ипотеку',
    icon: 'MortageLead',
    listDetail: screen('MortageLeadPageList'),
    cardDetail: screen('MortageLeadModelDetail'),
  },
  egrn: {
    title: 'Выписки ЕГРН',
    icon: 'MortageLead',
    listDetail: screen('EgrnPageList'),
    cardDetail: screen('EavModelDetailPage'),
    creationPage: screen('EavStepCreationPage'),
  },
  communications: {
    title: 'Коммуникации',
    icon: 'Communucation',
    listDetail: screen('CommunicationsPageList'),
    cardDetail: screen('CommunicationsModelDetail'),
  },
  expertise: {
    title: 'Первичные экспертизы',
    icon: 'Expertise',
    listDetail: screen('ExpertisePageList'),
    cardDetail: screen('ExpertiseModelDetail'),
  },
  user: {
    title: 'Пользователи',
    icon: 'Group',
    listDetail: screen('UserPageList'),
    cardDetail: screen('EavModelDetailPage'),
    creationPage: screen('EavStepCreationPage'),
    editPage: editable,
  },
  news: {
    title: 'Новости',
    icon: 'News',
    listDetail: screen('NewsPageList'),
    cardDetail: screen('NewsPageModelDetail'),
  },
  'order-development': {
    title: 'Заказ в разработку',
    icon: 'OrderDevelopment',
    listDetail: screen('OrderDevelopmentModelList'),
    cardDetail: screen('OrderDevelopmentModelDetail'),
  },
  'order-marketing': {
    title: 'Заказ в маркетинг',
    icon: 'OrderMarketing',
    listDetail: screen('OrderMarketingModelList'),
    cardDetail: screen('EavModelDetailPage'),
    creationPage: screen('EavStepCreationPage'),
    editPage: editable,
  },
  favorite: {
    title: 'Избранное',
    icon: 'Favorite',
    listDetail: screen('FavoritePageList'),
  },
  'new-buildings': {
    title: 'Новостройки',
    icon: 'NewBuildings',
    listDetail: screen('NewBuildingPageList'),
    cardDetail: screen('NewBuildingModeDetail'),
  },
  'external-object': {
    title: 'Парсер',
    icon: 'Parser',
    listDetail: screen('ExternalObjectPageList'),
    // Lists open these records in the generic card too, so notifications and links must find the same one.
    cardDetail: screen('EavModelDetailPage'),
  },
  deal: {
    title: 'Сделки',
    icon: 'Deals',
    listDetail: screen('DealsPageList'),
    cardDetail: screen('DealsModelDetail'),
    creationPage: screen('DealsPageCreation'),
  },
  contract: {
    title: 'Документы',
    icon: 'Docs',
    listDetail: screen('ContractPageList'),
    cardDetail: screen('ContractModelDetail'),
    creationPage: screen('ContractPageCreation'),
  },
  sma: {
    title: 'Подборы / СМА',
    icon: 'SMA',
    listDetail: screen('SmaPageList'),
    cardDetail: screen('SmaPageDetail'),
  },
  task: {
    title: 'Задачи',
    icon: 'CheckboxDone',
    listDetail: screen('TaskList'),
    cardDetail: screen('EavModelDetailPage'),
    editPage: editable,
  },
} as const;

/** An application that the app has screens for. */
export type AppAlias = keyof typeof routes;

type ScreensOf<Part extends string> = {
  [Alias in AppAlias]: (typeof routes)[Alias] extends {
    [P in Part]: { componentName: infer Name extends string };
  }
    ? Name
    : never;
}[AppAlias];

export type ListScreenName = ScreensOf<'listDetail'>;
export type CardScreenName = ScreensOf<'cardDetail'>;

/** Names of icons, literal, so that a drawing which does not exist fails to compile where it is shown. */
export type AppRouteIcon = (typeof routes)[AppAlias]['icon'];

export interface ApplicationInfo {
  title: string;
  alias: string;
}

interface RouteScreen<Name extends ScreenName = ScreenName> {
  componentName: Name;
}

/** Placed among a card's fields, it offers to create a record of this application. */
export interface AppRouteBanner {
  label: string;
  description: string;
  actionLabel: string;
  backgroundColor: string;
}

export interface AppRouteEntry {
  applicationInfo: ApplicationInfo & { alias: AppAlias };
  icon: AppRouteIcon;
  listDetail: RouteScreen<ListScreenName>;
  /** Absent when the records have no card in the app. */
  cardDetail?: RouteScreen<CardScreenName>;
  /** Absent when the app creates no such record there. */
  creationPage?: RouteScreen;
  /** Present for records with the generic edit page. Its configuration is in the application's folder. */
  editPage?: { supported: true };
  bannerDetail?: AppRouteBanner;
}

export const AppRoutesDictionary: ReadonlyMap<string, AppRouteEntry> = new Map(
  Object.entries(routes).map(([alias, { title, ...entry }]) => [
    alias,
    { ...entry, applicationInfo: { title, alias: alias as AppAlias } },
  ]),
);
