export { ShaftWidget } from './ShaftWidget';
