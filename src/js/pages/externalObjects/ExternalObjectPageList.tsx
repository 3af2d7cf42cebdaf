import { ExternalObjectModel, externalObjectAlias } from '@/configs/external-object';
import { ExternalObjectListView } from '@/configs/external-object/cells';
import { ExternalObjectFilterConfig } from '@/configs/external-object/list';
import { HybridListPage, MapListFilterStore } from '@/eav/clusters';
import type { EavListOptions } from '@/eav/lists';
import { NAVIGATION_COMPONENTS as SCREENS } from '@/services/navigation';
import { PLURAL_FORMS } from '@/utils/plural';

class ExternalObjectPageListStore extends MapListFilterStore {}

const options: EavListOptions<ExternalObjectModel> = {
  formGeneratorConfig: ExternalObjectFilterConfig,
  application: { alias: externalObjectAlias, title: 'Парсер' },
  // Has no effect: these records open in the generic card.
  cardDetailConfig: { componentName: SCREENS.Blank.name },
  applyTitlePluralForms: PLURAL_FORMS.OBJECT,
  parsedModel: (record) => new ExternalObjectModel(record),
  parseFilterStore: (props) => new ExternalObjectPageListStore(props),
};

/** The offers of other sites on the map. */
export default function ExternalObjectPageList() {
  return <HybridListPage options={options} Card={ExternalObjectListView} />;
}
