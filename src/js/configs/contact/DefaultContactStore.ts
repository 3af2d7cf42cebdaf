import { type AbstractFilterFormController, BlocksOfFieldsStore, type FieldViewName } from '@/eav/forms';
import {
  contactBlockNameInfo,
  EContactBlockName,
  type EContactBlockNameTemplate,
  type getBlocksContact,
} from './blocks';

interface Blocks {
  forms: ReturnType<typeof getBlocksContact>;
  /** The blocks to create; by default all. */
  contactBlockNameInfoKeys?: readonly EContactBlockName[];
  /** The view that shows each block. */
  compositionComponent: FieldViewName;
  templateBlock: `${EContactBlockNameTemplate}`;
}

/** Shows a read-only group without its title. */
function showAsInformation(group: AbstractFilterFormController) {
  group.setTitle('');
  group.Component = 'CompositionInformationContainerComponent';
}

/** The fields of a contact, which can be folded into titled blocks. */
export class DefaultContactStore extends BlocksOfFieldsStore {
  createCompositionFields({
    forms,
    contactBlockNameInfoKeys = Object.values(EContactBlockName),
    compositionComponent,
    templateBlock,
  }: Blocks) {
    return this.createCompositionsFields({
      forms,
      compositionComponent,
      blockNameInfoKeys: contactBlockNameInfoKeys,
      blockNameInfo: contactBlockNameInfo,
      setFieldProperties: templateBlock === 'detail' ? showAsInformation : undefined,
    });
  }
}
