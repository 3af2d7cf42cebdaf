import { EContactFields } from '@/eav/cards/headers';
import type { CardDetailStoreProps } from '@/eav/cards/source';
import {
  AbstractCompositionCustomForm,
  type AbstractFilterFormController,
  BlockForFormsStore,
} from '@/eav/forms';
import { getBlocksContact } from './blocks';
import { DefaultContactStore } from './DefaultContactStore';

/** The card of a contact: name, note, tiles with further data, and the people involved. */
export class ContactDetailStore extends DefaultContactStore {
  /** The fields that the card's top bar shows as tags. */
  readonly topBarFields: AbstractFilterFormController[];

  constructor(props: CardDetailStoreProps) {
    super(props);
    const type = this.mapFields.get(EContactFields.type_client);
    this.topBarFields = type?.selected ? [type] : [];
    this.blocks = [{ key: '0', blocks: new BlockForFormsStore(this.makeFields()) }];
  }

  override getSpecialTopBarFields() {
    return this.topBarFields;
  }

  private makeFields() {
    const { mapFields } = this;
    const main = mapFields.get('main_info_composition');
    main?.setTitle('');
    const tiles = new AbstractCompositionCustomForm({
      key: '0',
      component: 'ActionsCompositionComponent',
      forms:
        this.createCompositionFields({
          forms: getBlocksContact('detail'),
          compositionComponent: 'ListItemCompositionCustomFormComponent',
          templateBlock: 'detail',
        }) ?? [],
    });
    // A template may lack some of these fields.
    return [main, mapFields.get('note'), tiles, mapFields.get('composition_answerable')].filter(
      (field) => field !== undefined,
    );
  }
}
