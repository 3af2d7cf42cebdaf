export { OldNewValueWithLineThrough } from './OldNewValueWithLineThrough';
