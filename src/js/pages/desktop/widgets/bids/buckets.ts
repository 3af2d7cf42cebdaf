import { EBidTypeDealValues as Need, TypeBidStatusValues as Statuses } from '@/configs/bid';
import type { SavedFilter } from '@/eav/filters/store';
import type { FilterEntry } from '@/eav/model';
import { range, terms } from '@/eav/model';
import { E_BID_WIDGET_ANALYTICS_EVENTS as EVENTS } from '@/services/analytics';
import { ColorTheme } from '@/theme';

/** When the next contact is due. The searches and the cards have this order. */
export enum EFiltersType {
  OVERDUE = 'OVERDUE',
  TODAY = 'TODAY',
  TOMORROW = 'TOMORROW',
  LATER = 'LATER',
}

/** Named after the people whom the client is looking for: `BUYERS` are the bids of sellers and landlords. */
export enum EPrefiltersKey {
  BUYERS = 'BUYERS',
  SELLERS = 'SELLERS',
}

export const MY_BID_WIDGET_TEXT_MAP = {
  SELLERS: 'Покупатели',
  BUYERS: 'Продавцы',
  OVERDUE: 'Просроченные',
  TODAY: 'Сегодня',
  TOMORROW: 'Завтра',
  LATER: 'Позже',
  MY_BIDS: 'Мои заявки',
} as const;

/** The range of each bucket in days from today, in the platform's format. Null means an open end. */
const MY_BID_WIDGET_DATE_FILTER_MAP = {
  OVERDUE: { from: null, to: '-1dr' },
  TODAY: { from: '-0dr', to: '-0dr' },
  TOMORROW: { from: '+1dr', to: '+1dr' },
  LATER: { from: '+2dr', to: null },
} as const;

export const MY_BID_WIDGET_COLOR_MAP = {
  OVERDUE: ColorTheme.Red_600P,
  TODAY: ColorTheme.YELLOW_700,
  TOMORROW: ColorTheme.Green_600,
  LATER: ColorTheme.BLUE_600P,
} as const;

export const BUCKET_EVENTS = {
  OVERDUE: EVENTS.expired,
  TODAY: EVENTS.today,
  TOMORROW: EVENTS.tomorrow,
  LATER: EVENTS.late,
} as const;

export const NEEDS = { BUYERS: [Need.Rent, Need.Sale], SELLERS: [Need.Take, Need.Buy] } as const;

const OPEN = [
  Statuses.firstContact,
  Statuses.objectSelectionCreated,
  Statuses.thereWereShows,
  Statuses.attached,
];
const isOpen = terms('status_id', OPEN);

export const allMyOpenBidsPrefilter = {
  value: [{ ...isOpen, invert: false }],
  view_state: { status_id: { value: OPEN, invert: false } },
  sort_value: { active: 'date_next_contact', direction: 'asc' },
} satisfies SavedFilter;

/** The open bids of a bucket, for counting. */
export const makeRequestFilter = (timezone: string, bucket: EFiltersType): FilterEntry[] => [
  range('date_next_contact', { ...MY_BID_WIDGET_DATE_FILTER_MAP[bucket], timezone }),
  isOpen,
];

/** The open bids of a bucket that belong to one group, for the list. */
export function makePrefilter(timezone: string, bucket: EFiltersType, group: EPrefiltersKey): SavedFilter {
  const needs = NEEDS[group];
  const entries: FilterEntry[] = [
    ...makeRequestFilter(timezone, bucket),
    terms(
      'need',
      needs.map((id) => ({ id, type: 'need' })),
    ),
  ];
  return {
    ...allMyOpenBidsPrefilter,
    value: entries.map((entry) => ({ ...entry, invert: false })),
    view_state: {
      ...allMyOpenBidsPrefilter.view_state,
      date_next_contact: MY_BID_WIDGET_DATE_FILTER_MAP[bucket],
      need: { value: needs, invert: false },
    },
  };
}
