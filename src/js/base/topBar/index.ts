export { TopBar, type TopBarProps, type TopBarSearchProps } from './TopBar';
