export { AppearancePressable, type AppearancePressableProps } from './AppearancePressable';
export { type AppearanceName, Appearances } from './appearances';
export { type CellAppearanceName, DefaultCellAppearances } from './defaultCellAppearances';
export { RowPress } from './RowPress';
export { type CellSizeGroup, DefaultCellSizeAppearances, PressableSizeAppearances, sizeEntry } from './sizes';
export { drawAppearanceComponent, getAppearancePropsForState } from './states';
export { buttonRole, HitArea, switchedOff } from './touch';
export type {
  CellAppearance,
  CellSizeTable,
  DrawnState,
  ForcedAppearance,
  IconSlot,
  PressableAppearance,
  SizeName,
  SizeTable,
  StateName,
  StateTable,
  TextSlot,
} from './types';
