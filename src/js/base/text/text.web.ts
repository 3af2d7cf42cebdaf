// A browser scales the whole page, never the texts alone, and its texts are black.
export { Text, TextInput } from 'react-native';
