import { computed, makeObservable } from 'mobx';
import type { StackSectionsItemsStore } from '@/components/selection';
import type { CardDetailStoreProps } from '@/eav/cards/source';
import { type AbstractFilterFormController, BlocksOfFieldsStore, type ChoiceItem } from '@/eav/forms';

/** The indexes of the blocks that describe the wanted object. */
const HIDDEN = new Set([3, 4, 5]);

/** The card of a selection. The objects come from a filter or, if "type" is yes, were picked by hand. */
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
