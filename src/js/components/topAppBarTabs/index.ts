export { TopAppBarTabs } from './TopAppBarTabs';
