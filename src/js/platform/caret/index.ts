export { type Caret, caretOf } from './caret';
