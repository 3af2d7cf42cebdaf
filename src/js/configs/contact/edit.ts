import { application } from '@/eav/applications';
import { contactAlias } from '@/eav/cards/headers';
import { showRows } from '@/eav/editing';
import type { BlocksOfFieldsProps } from '@/eav/forms';
import { editConfig } from '../editOptions';
import { getBlocksContact } from './blocks';
import { DefaultContactStore } from './DefaultContactStore';
import { defaultContactFields } from './fieldBlocks';

export const contactEditConfig = editConfig(defaultContactFields);

export class ContactEditStore extends DefaultContactStore {
  constructor(props: BlocksOfFieldsProps) {
    super(props);
    const rows = this.createCompositionFields({
      forms: getBlocksContact('edit'),
      templateBlock: 'edit',
      compositionComponent: 'ListItemCompositionCustomFormComponent',
    });
    showRows(this, rows);
  }
}

application(contactAlias, {
  edit: { config: contactEditConfig, store: (props) => new ContactEditStore(props) },
});
