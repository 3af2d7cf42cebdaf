import type { IconName } from '@/base/icons';
import {
  type BlockConfigItem,
  BlockForFormsStore,
  type CompositionConfigItem,
  type EavBlocksConfig,
} from '@/eav/forms';
import { stacked } from './blockEntries';
import { creationOptions } from './creationOptions';

/** The fields and groups of an edit page in one block. The page's store creates the rows from it. */
export const editConfig = (fields: readonly BlockConfigItem[]): EavBlocksConfig<BlockForFormsStore> => ({
  ...creationOptions,
  defaultSectionItems: [],
  blocks: [{ key: '0', controller: ({ forms }) => new BlockForFormsStore(forms), fields: [...fields] }],
});

/** A row of an edit page. `members` are the fields in it that belong to no group. */
export const editRow = (
  external_id: string,
  { title, iconName }: { title: string; iconName: IconName },
  members = '',
): CompositionConfigItem => ({
  ...stacked(external_id, members, title),
  component: 'ListItemCompositionCustomFormComponent',
  iconName,
});

export const generalRow = (members?: string) =>
  editRow('general_info_composition', { title: 'Основное', iconName: 'REPORT' }, members);

export const participantsRow = (members: string) =>
  editRow('main_participants_composition', { title: 'Участники', iconName: 'Group' }, members);
