import '@/eav/filters/kinds';
import {
  convertInitDataToSectionsFilterFormController,
  FilterBlocksOfFilterFieldsStore,
} from '@/eav/filters/store';
import { BlockForFormsStore, type FormGeneratorConfig } from '@/eav/forms';
import { EAVInitApplicationData, EavInitService } from '@/eav/model';
import { getDefaultFilterSpecialItems } from '@/eav/relations';
import { plainForm } from './plainForm';

const config: FormGeneratorConfig = {
  ...plainForm,
  defaultSectionItems: [{ key: 'special_default', data: getDefaultFilterSpecialItems() }],
  editableOptions: { check: true },
};

/** The filter of an application when its list is opened: with all fields and the user's saved values. */
export async function openFilter(alias: string) {
  const initData = new EAVInitApplicationData(await new EavInitService(alias).fetchEavInit());
  const { filterSections, extraFields } = convertInitDataToSectionsFilterFormController({
    initApplicationData: initData,
    config,
  });
  const blocks = filterSections.map((forms, key) => ({
    key: String(key),
    blocks: new BlockForFormsStore(forms),
  }));
  return new FilterBlocksOfFilterFieldsStore({ blocks, extraFields, chipsFields: [], initData });
}
