import { action, makeObservable, observable } from 'mobx';
import type { IconName } from '@/base/icons';

export interface MenuItem {
  title: string;
  iconName: IconName;
  key: string;
  count?: number;
  /** How the counter looks. */
  countAppearanceType: 'accent' | 'neutral';
}

/** One entry of a card's menu. */
export class CardMenuItemModel {
  readonly title: string;
  readonly iconName: IconName;
  readonly key: string;
  readonly countAppearanceType: MenuItem['countAppearanceType'];
  count: number | undefined = undefined;

  constructor({ title, iconName, key, count, countAppearanceType }: MenuItem) {
    this.title = title;
    this.iconName = iconName;
    this.key = key;
    this.count = count;
    this.countAppearanceType = countAppearanceType;
    makeObservable(this, { count: observable, setCount: action, addCount: action });
  }

  setCount(count: number | undefined) {
    this.count = count;
  }

  addCount() {
    this.count = (this.count ?? 0) + 1;
  }

  /** Opens the entry's screen over the screen with this id. */
  toTabPage(_componentId: string): void {}

  /** Loads what the counter counts; called when the menu is made, and again for each new state of the record. */
  init(): void {}
}
