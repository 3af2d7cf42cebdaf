import { computed, makeObservable } from 'mobx';
import { ALWAYS_VISIBLE_MODEL_FIELDS_SET } from '@/eav/cards/source';
import type { AbstractFilterFormController, BlockRecord, BlocksOfFieldsProps } from '@/eav/forms';
import { AbstractDealsBlockFieldsStore } from './AbstractDealsBlockFieldsStore';
import { DealTemplateAlias, EditFieldsAlias } from './fieldSets';

/** The fields of a deal's card, of which its template shows some. */
export class EditDealsBlockFieldsStore extends AbstractDealsBlockFieldsStore {
  constructor(props: BlocksOfFieldsProps) {
    super(props);
    makeObservable(this, { dealsBlocks: computed });
  }

  /** The blocks of the deal's template, without those that it leaves empty. */
  get dealsBlocks(): BlockRecord<{ forms: AbstractFilterFormController[] }>[] {
    const alias = this.currentOriginalTemplate?.alias ?? DealTemplateAlias.dealRegular;
    const isShown = ({ fieldOptions: { external_id } }: AbstractFilterFormController) =>
      ALWAYS_VISIBLE_MODEL_FIELDS_SET.has(external_id) ||
      EditFieldsAlias['-1']?.has(external_id) ||
      EditFieldsAlias[alias]?.has(external_id);
    // A template without fields of its own shows nothing at all.
    if (!EditFieldsAlias[alias]?.size) return [];
    return this.blocks
      .map(({ key, blocks }) => ({ key, blocks: { forms: blocks.forms.filter(isShown) } }))
      .filter(({ blocks }) => blocks.forms.length > 0);
  }
}
