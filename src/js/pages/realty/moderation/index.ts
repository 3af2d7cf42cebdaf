export { AbstractCustomObjectRealtyModerationInfoBanner } from './AbstractCustomObjectRealtyModerationInfoBanner';
export { BannerSkeleton, useModerationRecord, useOwnObjectCard } from './cardBanners';
