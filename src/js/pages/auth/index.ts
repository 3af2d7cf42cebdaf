export { TEXT_MAP as SIGN_IN_TEXT_MAP } from './texts';
