export { AddressEavModelFieldComponent } from './AddressEavModelFieldComponent';
export { MapEavListModelComponent } from './MapEavListModelComponent';
export { type MapCardProps, mapCardStyles, PriceRow, RecordPhotos, smallTextField } from './parts';
export { StationCell } from './StationCell';
