export { DefaultCell, type DefaultCellProps, type SideElement } from './DefaultCell';
