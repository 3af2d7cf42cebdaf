import { application } from '@/eav/applications';
import { contactAlias } from '@/eav/cards/headers';
import type { FormGeneratorConfig } from '@/eav/forms';
import {
  asInformation,
  asNote,
  asUsers,
  cardBlocks,
  cardFields,
  cardGroup,
  cardOptions,
} from '../cardOptions';
import { ContactDetailStore } from './ContactDetailStore';
import { aboutIncomeBlock, personalDataBlock, registerBlock, workBlock } from './fieldBlocks';

export const contactDetailConfig: FormGeneratorConfig = {
  ...cardOptions(),
  fields: cardBlocks([
    ...registerBlock,
    ...personalDataBlock,
    ...workBlock,
    ...aboutIncomeBlock,
    cardGroup(
      'main_info_composition',
      'first_name last_name third_name main_phone main_email type_client phone email',
      asInformation,
    ),
    ...cardFields('note', asNote),
    cardGroup('composition_answerable', 'customer lawyer', { ...asUsers, appearanceType: 'text' }),
  ]),
};

application(contactAlias, {
  card: { config: contactDetailConfig, store: (props) => new ContactDetailStore(props) },
});
