import { type CardDetailStoreProps, GroupsBlocksFieldsStore } from '@/eav/cards/source';
import { BlockForFormsStore } from '@/eav/forms';
import { AbstractFieldDocumentPluginFormController } from './checklist/AbstractFieldDocumentPluginFormController';
import { type DocumentEntry, readHeldDocuments } from './checklist/documents';

/** The checklist follows the legal checks. */
const CHECKLIST_POSITION = 7;

/** The fields of an expertise's card. A record that lacks one of the checklist's fields shows none. */
export function makeExpertiseStore(props: CardDetailStoreProps, documentList: readonly DocumentEntry[]) {
  const held = readHeldDocuments(props.model);
  if (!held) return new GroupsBlocksFieldsStore(props);
  const checklist = new AbstractFieldDocumentPluginFormController({ documentList, held });
  // Among the blocks from the start: a block that is added later is shown, but never sent.
  const blocks = [...props.blocks];
  blocks.splice(CHECKLIST_POSITION, 0, { key: '-1', blocks: new BlockForFormsStore([checklist]) });
  return new GroupsBlocksFieldsStore({ ...props, blocks });
}
