import { action, makeObservable, observable } from 'mobx';
import { NavigationService, type ScreenName } from '@/services/navigation';
import { CardMenuItemModel, type MenuItem } from './CardMenuItemModel';

export interface ModelPageTab extends MenuItem {
  /** The section's screen, which gets the section itself as `model`. */
  Component: ScreenName;
}

/** A section of a card, which has a screen of its own. */
export class AbstractModelPageTab extends CardMenuItemModel {
  readonly Component: ScreenName;
  loading = false;
  didLooked = false;

  constructor({ Component, ...item }: ModelPageTab) {
    super(item);
    this.Component = Component;
    makeObservable(this, { loading: observable, didLooked: observable, setLoading: action });
  }

  setLoading(loading: boolean) {
    this.loading = loading;
  }

  override toTabPage(componentId: string) {
    void NavigationService.push(componentId, { name: this.Component, passProps: { model: this } });
  }

  firstInit(): void {}

  reload(): void {}

  setIsMainPage(_isMainPage: boolean): void {}
}
