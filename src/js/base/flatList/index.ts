export { FlatList } from './FlatList';
