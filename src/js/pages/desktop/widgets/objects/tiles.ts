import { EObjectRealtyStatuses as Statuses } from '@/configs/object-realty';
import type { SavedFilter } from '@/eav/filters/store';
import { terms } from '@/eav/model';
import { type SpecialItem, SpecialItems } from '@/eav/relations';
import { Color, ColorTheme } from '@/theme';
import { joinFilters } from '../../widget';

export enum EMyObjectsWidgetStatusKeys {
  ALL = 'ALL',
  DRAFT = 'DRAFT',
  MODERATION = 'MODERATION',
  STOP_LIST = 'STOP_LIST',
  ACTIVE = 'ACTIVE',
  FIXING = 'FIXING',
}

export interface Tile {
  key: EMyObjectsWidgetStatusKeys;
  title: string;
  emptyText: string;
  backgroundColor: { active: string; inactive: string };
  /** Absent if the tile counts all open statuses. */
  status?: Statuses;
}

const { ALL, DRAFT, MODERATION, STOP_LIST, ACTIVE, FIXING } = EMyObjectsWidgetStatusKeys;

const white = { active: ColorTheme.WHITE, inactive: ColorTheme.WHITE_0_80 };
const tinted = (tint: 'accent' | 'unknown' | 'success' | 'warning') => ({
  active: Color.neutral_layer[`${tint}_pressed`],
  inactive: Color.neutral_layer[`${tint}_pressed_085`],
});

export const MY_OBJECT_STATUSES_LIST: readonly Tile[] = [
  { key: ALL, title: 'Все', emptyText: 'Нет объектов', backgroundColor: white },
  {
    key: DRAFT,
    title: 'Черновик',
    emptyText: 'Нет объектов в черновике',
    backgroundColor: tinted('accent'),
    status: Statuses.draft,
  },
  {
    key: MODERATION,
    title: 'Модерация',
    emptyText: 'Нет объектов на модерации',
    backgroundColor: tinted('unknown'),
    status: Statuses.moderation,
  },
  { key: STOP_LIST, title: 'Стоп-лист', emptyText: 'Нет объектов в стоп-листе', backgroundColor: white },
  {
    key: ACTIVE,
    title: 'Активный',
    emptyText: 'Нет активных объектов',
    backgroundColor: tinted('success'),
    status: Statuses.active,
  },
  {
    key: FIXING,
    title: 'Закрепление',
    emptyText: 'Нет объектов в закреплении',
    backgroundColor: tinted('warning'),
    status: Statuses.anchoring,
  },
];

export const getFiltersByKey = (status: Statuses | SpecialItem): SavedFilter => ({
  value: [terms('status_id', [typeof status === 'number' ? status : status.id])],
  view_state: { status_id: { invert: false, value: [status] } },
  sort_value: { active: 'date_refresh', direction: 'desc' },
});

const isStopped: SavedFilter = {
  value: [terms('stop_fid', [SpecialItems.is_set.id])],
  view_state: { stop_fid: { invert: false, value: [SpecialItems.is_set.id] } },
};

/**
 * A tile's list may hold more than the tile counts: objects stopped on any channel, not only on Avito, and
 * those from the module for new buildings.
 */
export function listFilterOf({ key, status }: Tile): SavedFilter {
  const filter = getFiltersByKey(status ?? SpecialItems.open);
  return key === STOP_LIST ? joinFilters(filter, isStopped) : filter;
}
