import { ALWAYS_VISIBLE_MODEL_FIELDS_SET, type CardDetailStoreProps } from '@/eav/cards/source';
import { type NarrowedBlock, narrowBlocks } from '@/eav/forms';
import { DefaultContractStore } from './DefaultContractStore';
import { contractFieldSets } from './fieldSets';

/** The fields of a document's card. */
export class ContractModelBlockFieldsStore extends DefaultContractStore {
  /** The blocks of the template that the record came with: another type shows others only once it is saved. */
  readonly contractBlocks: NarrowedBlock[];

  constructor(props: CardDetailStoreProps) {
    super(props);
    // A record may go by the alias of its application instead of its template's.
    const shown =
      contractFieldSets.get(props.model.alias) ?? contractFieldSets.get(this.currentTemplateAlias ?? '');
    this.contractBlocks = shown ? narrowBlocks(this.blocks, ALWAYS_VISIBLE_MODEL_FIELDS_SET, shown) : [];
  }
}
