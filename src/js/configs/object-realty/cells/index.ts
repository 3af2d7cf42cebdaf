export { ObjectRealtyListDesktopView } from './ObjectRealtyListDesktopView';
export { ObjectRealtyListView } from './ObjectRealtyListView';
export { ObjectRealtyChangedPrice, ObjectRealtyPriceIcon } from './priceChange';
