export {
  Appearances,
  type ButtonSize,
  type UtilityAppearance,
  type UtilityAppearanceName,
} from './appearances';
export { AppearanceColorPalette, type PaletteColor } from './palette';
export { fontApply, mixStyles, recolor } from './styles';
export { type StyleRecord, tailwind, tw } from './tw';
