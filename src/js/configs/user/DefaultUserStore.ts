import { BlocksOfFieldsStore, type FieldViewName } from '@/eav/forms';
import { EUserBlockName, type EUserBlockNameTemplate, type getBlocksUser, userBlockNameInfo } from './blocks';

interface Blocks {
  forms: ReturnType<typeof getBlocksUser>;
  /** The blocks to create; by default all. */
  userBlockNameInfoKeys?: readonly EUserBlockName[];
  /** The view that shows each block. */
  compositionComponent: FieldViewName;
  templateBlock: `${EUserBlockNameTemplate}`;
}

/** The fields of an employee, which can be folded into titled blocks. */
export class DefaultUserStore extends BlocksOfFieldsStore {
  createCompositionFields({
    forms,
    userBlockNameInfoKeys = Object.values(EUserBlockName),
    compositionComponent,
    templateBlock,
  }: Blocks) {
    return this.createCompositionsFields({
      forms,
      compositionComponent,
      blockNameInfoKeys: userBlockNameInfoKeys,
      blockNameInfo: userBlockNameInfo,
      setFieldProperties: templateBlock === 'detail' ? (group) => group.setTitle('') : undefined,
    });
  }
}
