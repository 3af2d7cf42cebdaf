import type { GradientBanner } from '@/eav/cards/banners';
import { Color } from '@/theme';

/** Advertises the mortgage calculator to buyers. */
export const MPPreCalculateBannerConstructorProps: Omit<GradientBanner, 'onPress'> = {
  key: 'mortgageCalculatorBanner',
  label: 'Калькулятор ипотеки',
  description: 'Выбор лучших условий и подача заявки',
  svgImage: 'OnlinePayment',
  gradient: Color.gradient.purple,
  Component: 'GradientBannerInfo',
};
