export type { SvgImageName } from './drawings';
export { getImageAspectRatio, SvgImage, type SvgImageProps } from './SvgImage';
export { SvgImageHint } from './SvgImageHint';
