export { FormNumberComponent } from './FormNumberComponent';
