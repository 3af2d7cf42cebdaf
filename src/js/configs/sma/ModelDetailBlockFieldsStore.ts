import { computed, makeObservable } from 'mobx';
import type { StackSectionsItemsStore } from '@/components/selection';
import type { CardDetailStoreProps } from '@/eav/cards/source';
import { type AbstractFilterFormController, BlocksOfFieldsStore, type ChoiceItem } from '@/eav/forms';

/** The blocks that describe the wanted object; they count by their position. */
const HIDDEN = new Set([3, 4, 5]);

/** The card of a selection, which is made of a filter or, when its type says yes, picked by hand. */
export class ModelDetailBlockFieldsStore extends BlocksOfFieldsStore {
  readonly typeField: AbstractFilterFormController | undefined;

  constructor(props: CardDetailStoreProps) {
    super(props);
    this.typeField = this.getFields(['type']).get('type');
    this.templates = new Map([
      ['false', { id: 1, blocks: this.blocks }],
      ['true', { id: 1, blocks: this.blocks.filter((_, position) => !HIDDEN.has(position)) }],
    ]);
    makeObservable(this, { currentSelectedType: computed });
  }

  get currentSelectedType(): boolean {
    const choice = this.typeField?.store as StackSectionsItemsStore<ChoiceItem> | undefined;
    const id: unknown = choice?.selectedItems[0]?.id;
    return id === true;
  }

  override get currentTemplateId(): string {
    return String(this.currentSelectedType);
  }
}
