export { AbstractSwiper, ReanimatedNonScrollSwiperModel } from './AbstractSwiper';
export { ModelPagerView } from './ModelPagerView';
