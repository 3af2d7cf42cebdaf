import { type CardDetailStoreProps, GroupsBlocksFieldsStore } from '@/eav/cards/source';
import { BlockForFormsStore } from '@/eav/forms';
import { AbstractFieldDocumentPluginFormController } from './checklist/AbstractFieldDocumentPluginFormController';
import { type DocumentEntry, readHeldDocuments } from './checklist/documents';

/** The checklist comes after the legal checks. */
const CHECKLIST_POSITION = 7;

/** The fields of an expertise's card. The checklist is left out if the record lacks one of its fields. */
export function makeExpertiseStore(props: CardDetailStoreProps, documentList: readonly DocumentEntry[]) {
  const held = readHeldDocuments(props.model);
  if (!held) return new GroupsBlocksFieldsStore(props);
  const checklist = new AbstractFieldDocumentPluginFormController({ documentList, held });
  // Added before the store is created: a later block would be shown, but not sent.
  const blocks = [...props.blocks];
  blocks.splice(CHECKLIST_POSITION, 0, { key: '-1', blocks: new BlockForFormsStore([checklist]) });
  return new GroupsBlocksFieldsStore({ ...props, blocks });
}
