import type { IconName } from '@/base/icons';
import {
  type BlockConfigItem,
  BlockForFormsStore,
  type CompositionConfigItem,
  type EavBlocksConfig,
} from '@/eav/forms';
import { stacked } from './blockEntries';
import { creationOptions } from './creationOptions';

/** The fields and groups of an edit page, as one block; the page's store makes rows of them. */
export const editConfig = (fields: readonly BlockConfigItem[]): EavBlocksConfig<BlockForFormsStore> => ({
  ...creationOptions,
  defaultSectionItems: [],
  blocks: [{ key: '0', controller: ({ forms }) => new BlockForFormsStore(forms), fields: [...fields] }],
});

/** A row of an edit page, with the fields that stand in it by themselves. */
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
