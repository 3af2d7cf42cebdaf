export { CellWrapper, type CellWrapperProps, CellWrapperStyles } from './CellWrapper';
export { DefaultCell, type DefaultCellProps, type SideElement } from './DefaultCell';
export { DefaultOptionCell, type DefaultOptionCellProps } from './DefaultOptionCell';
