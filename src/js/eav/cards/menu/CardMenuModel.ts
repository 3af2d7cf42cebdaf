import type { CardMenuItemModel } from './CardMenuItemModel';

/** The sections of a card, in their order. */
export class CardMenuModel {
  readonly items: readonly CardMenuItemModel[];

  constructor({ items }: { items: readonly CardMenuItemModel[] }) {
    this.items = items;
    this.init();
  }

  /** Reads the counts of all sections again. */
  init() {
    for (const item of this.items) item.init();
  }

  selectTab(key: string, componentId: string) {
    this.items.find((item) => item.key === key)?.toTabPage(componentId);
  }
}
