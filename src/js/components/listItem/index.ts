export { ListItem, type ListItemProps, type ListItemSide, stylesModes } from './ListItem';
