export { AbstractInfoModel, type InfoBanner } from './AbstractInfoModel';
export { DefaultInfoBanner } from './DefaultInfoBanner';
export { InformationString } from './InformationString';
