export { MyDealsWidget } from './MyDealsWidget';
