export { TextInputWithItems } from './TextInputWithItems';
