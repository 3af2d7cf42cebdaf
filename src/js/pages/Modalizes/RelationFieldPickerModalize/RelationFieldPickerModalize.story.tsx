import { storyOf } from '@/base/story';
import { StackSectionsItemsStore } from '@/components/selection';
import { getUserSpecialItems, SpecialItems } from '@/eav/relations';
import type { RelationFieldPickerInputs } from '@/eav/sheets';
import { MODALIZE_NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import { ScaleY } from '@/services/sheets';
import { PickerStory } from '../picker/PickerStory';
import type { RelationRecord } from './RelationFieldPickerModalize';

const keyOf = (record: RelationRecord) =>
  'value' in record ? String(record.value.id) : JSON.stringify(record.id);
const titleOf = (record: RelationRecord) => ('value' in record ? record.value.title : record.title);

/** The agent of a bid. */
export default storyOf('Components', 'RelationFieldPickerModalize', () => (
  <PickerStory
    open={(print, formOptions) => {
      const passProps: RelationFieldPickerInputs<RelationRecord> = {
        store: new StackSectionsItemsStore<RelationRecord>({
          sections: [
            { key: 'special_default', data: [SpecialItems.not_selected], needSeparator: true },
            { key: 'special_users', title: 'Специальные значения', data: getUserSpecialItems() },
          ],
          selectedItems: [],
          getKey: keyOf,
          getTitle: titleOf,
        }),
        appearance: { placeholder: 'Агент' },
        fieldOptions: { application_name: 'bid', external_id: 'agent' },
        formOptions,
        onNewSelectedItems: (records) => print(records.map(titleOf)),
      };
      const { name } = MODALIZE_NAVIGATION_COMPONENTS.RelationFieldPickerModalize;
      void NavigationService.showModal({ name, passProps, options: ScaleY });
    }}
  />
));
