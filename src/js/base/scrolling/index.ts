export { FlatList, ScrollView } from './scrolling';
