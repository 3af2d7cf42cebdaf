import { objectRealtyAlias } from '@/configs/object-realty';
import { ObjectRealtyListView } from '@/configs/object-realty/cells';
import { ObjectRealtyFilterConfig } from '@/configs/object-realty/list';
import { HybridListPage, MapListFilterStore } from '@/eav/clusters';
import type { EavListOptions } from '@/eav/lists';
import type { EavModel } from '@/eav/model';
import { NAVIGATION_COMPONENTS as SCREENS } from '@/services/navigation';
import { PLURAL_FORMS } from '@/utils/plural';

class ObjectRealtyPageListStore extends MapListFilterStore {}

const options: EavListOptions<EavModel> = {
  formGeneratorConfig: ObjectRealtyFilterConfig,
  application: { alias: objectRealtyAlias, title: 'Объекты' },
  actionsConfig: { creationAction: { enabled: true, componentName: SCREENS.ObjectRealtyCreation.name } },
  cardDetailConfig: { componentName: SCREENS.ObjectRealtyCardDetail.name },
  applyTitlePluralForms: PLURAL_FORMS.OBJECT,
  parseFilterStore: (props) => new ObjectRealtyPageListStore(props),
};

/** The agency's objects on the map. The desktop opens it with a `currentFilter` and a `customBound`. */
export default function ObjectRealityList(inputs: Partial<EavListOptions<EavModel>>) {
  return <HybridListPage options={{ ...options, ...inputs }} Card={ObjectRealtyListView} />;
}
