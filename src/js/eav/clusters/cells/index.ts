export { AddressEavModelFieldComponent } from './AddressEavModelFieldComponent';
export { MapEavListModelComponent } from './MapEavListModelComponent';
export { PriceChangeBox, type PriceChangeProps } from './PriceChangeBox';
export { type MapCardProps, mapCardStyles, PriceRow, RecordPhotos, smallTextField } from './parts';
