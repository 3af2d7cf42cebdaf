export { ListItem, type ListItemProps, type ListItemSide } from './ListItem';
