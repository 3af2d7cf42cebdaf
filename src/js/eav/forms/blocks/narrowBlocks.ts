import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import type { BlockRecord } from './DefaultBlocksOfFieldsStore';

export type NarrowedBlock = BlockRecord<{ forms: AbstractFilterFormController[] }>;

/** Copies of the blocks with only the given fields, which are not copied. Empty blocks are left out. */
export const narrowBlocks = (
  blocks: readonly NarrowedBlock[],
  ...kept: (ReadonlySet<string> | undefined)[]
): NarrowedBlock[] =>
  blocks.flatMap(({ key, blocks: block }) => {
    const forms = block.forms.filter(({ fieldOptions }) =>
      kept.some((ids) => ids?.has(fieldOptions.external_id)),
    );
    return forms.length > 0 ? { key, blocks: { forms } } : [];
  });
