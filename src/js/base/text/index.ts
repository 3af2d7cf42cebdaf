export { Text, TextInput } from './text';
