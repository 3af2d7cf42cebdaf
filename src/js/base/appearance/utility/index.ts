export {
  Appearances,
  type ButtonSize,
  type UtilityAppearance,
  type UtilityAppearanceName,
} from './appearances';
export { AppearanceColorPalette } from './palette';
export { fontApply, mixStyles, recolor } from './styles';
export { type StyleRecord, tw } from './tw';
