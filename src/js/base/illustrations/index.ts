export type { SvgImageName } from './drawings';
export { SvgImage } from './SvgImage';
export { SvgImageHint } from './SvgImageHint';
