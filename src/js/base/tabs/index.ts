export { TelegramTabs } from './TelegramTabs';
export type { TabItem } from './types';
