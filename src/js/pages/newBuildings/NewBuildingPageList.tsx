import { NewBuildingsModel } from '@/configs/new-buildings';
import { NewBuildingFilterConfig } from '@/configs/new-buildings/list';
import { HybridListPage, MapListFilterStore } from '@/eav/clusters';
import type { EavListOptions } from '@/eav/lists';
import { NAVIGATION_COMPONENTS as SCREENS } from '@/services/navigation';
import { PLURAL_FORMS } from '@/utils/plural';
import { NewBuildingsListView } from './NewBuildingsListView';

class NewBuildingsPageListStore extends MapListFilterStore {}

const options: EavListOptions<NewBuildingsModel> = {
  formGeneratorConfig: NewBuildingFilterConfig,
  application: { alias: 'new-buildings', title: 'Новостройки' },
  actionsConfig: { creationAction: { enabled: true, componentName: SCREENS.NewBuildingPageCreation.name } },
  cardDetailConfig: { componentName: SCREENS.NewBuildingModeDetail.name },
  applyTitlePluralForms: PLURAL_FORMS.GENITIVE_NEW_BUILDINGS,
  parsedModel: (record) => new NewBuildingsModel(record),
  parseFilterStore: (props) => new NewBuildingsPageListStore(props),
};

export default function NewBuildingPageList() {
  return <HybridListPage options={options} Card={NewBuildingsListView} />;
}
