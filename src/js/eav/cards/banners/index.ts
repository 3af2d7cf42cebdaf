export { AbstractCustomFormLink } from './AbstractCustomFormLink';
export { AbstractInfoModel, type InfoBanner } from './AbstractInfoModel';
export { BannerBuilder } from './BannerBuilder';
export { DefaultInfoBanner } from './DefaultInfoBanner';
export { type GradientBanner, GradientBannerModel } from './GradientBannerModel';
export { ResultInfoBannerComponent } from './ResultInfoBannerComponent';
export {
  insertStatusBanner,
  ResultInfoBannerComponentModel,
  resultBanners,
} from './ResultInfoBannerComponentModel';
