export { Indicator } from './Indicator';
export { Tab, type TabHandle } from './Tab';
export { TelegramTabs, type TelegramTabsHandle, type TelegramTabsProps } from './TelegramTabs';
export type { TabItem } from './types';
