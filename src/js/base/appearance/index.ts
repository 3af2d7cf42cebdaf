export { AppearancePressable, type AppearancePressableProps } from './AppearancePressable';
export { type AppearanceName, Appearances } from './appearances';
export { type CellAppearanceName, DefaultCellAppearances } from './defaultCellAppearances';
export { mergeDeep } from './mergeDeep';
export { RowPress } from './RowPress';
export { type CellSizeGroup, DefaultCellSizeAppearances, PressableSizeAppearances, sizeEntry } from './sizes';
export {
  completeStates,
  drawAppearanceComponent,
  getAppearancePropsForState,
  getLocalStateForAppearanceComponent,
} from './states';
export { buttonRole, HitArea, switchedOff } from './touch';
export type {
  CellAppearance,
  CellSizeTable,
  DrawnState,
  ForcedAppearance,
  IconProps,
  IconSlot,
  PressableAppearance,
  SizeName,
  SizeTable,
  StateName,
  StateTable,
  TextSlot,
} from './types';
