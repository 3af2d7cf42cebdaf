export { CellWrapper } from './CellWrapper';
export { DefaultCell, type DefaultCellProps, type SideElement } from './DefaultCell';
export { DefaultOptionCell } from './DefaultOptionCell';
