import { action, makeObservable, observable } from 'mobx';
import type { SvgImageName } from '@/base/illustrations';
import { AbstractFilterFormController, type FieldViewName, ownField } from '@/eav/forms';

export interface GradientBanner {
  key: string;
  label: string;
  description: string;
  /** Drawn at the right. */
  svgImage?: SvgImageName;
  gradient: readonly [string, string, ...string[]];
  Component: FieldViewName;
  onPress: () => void;
}

/** Advertises an action among a card's fields until it is closed. */
export class GradientBannerModel extends AbstractFilterFormController<undefined> {
  readonly banner: Omit<GradientBanner, 'key' | 'Component'>;
  showBanner = true;

  constructor({ key, Component, ...banner }: GradientBanner) {
    super(ownField(key, ''));
    this.Component = Component;
    this.banner = banner;
    makeObservable(this, { showBanner: observable, closeBanner: action.bound });
  }

  closeBanner() {
    this.showBanner = false;
  }
}
