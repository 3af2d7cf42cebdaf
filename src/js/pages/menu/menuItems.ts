import type { AppAlias } from '@/services/navigation';

export interface MenuEntry {
  /** The application's alias. */
  key: AppAlias;
  isNew: boolean;
}

const entry = (key: AppAlias, isNew = false): MenuEntry => ({ key, isNew });

export const MENU_ITEMS: readonly MenuEntry[] = [
  entry('object-realty'),
  entry('bid'),
  entry('task', true),
  entry('order-lawyer'),
  entry('deal'),
  entry('contact'),
  entry('external-object'),
  entry('moderation'),
  entry('contract'),
  entry('egrn'),
  entry('mortgage-lead'),
  entry('insurance'),
  entry('new-buildings'),
  entry('order-development', true),
  entry('order-marketing', true),
  entry('user'),
  entry('appraisal'),
  entry('communications'),
  entry('expertise'),
  entry('sma', true),
];

export const ADDITIONAL_MENU_ITEMS: readonly MenuEntry[] = [entry('favorite'), entry('news')];
