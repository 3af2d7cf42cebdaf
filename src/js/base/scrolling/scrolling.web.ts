export { FlatList, ScrollView } from 'react-native';
