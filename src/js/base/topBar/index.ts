export { TopBar, type TopBarProps, type TopBarSearchProps } from './TopBar';
export { useBackHandler } from './useBackHandler';
