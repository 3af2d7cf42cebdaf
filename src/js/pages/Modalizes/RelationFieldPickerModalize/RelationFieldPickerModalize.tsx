import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { convertRelationSectionToFormSectionProps, RelationChips } from '@/eav/fields/relation';
import type { RelationValue } from '@/eav/model';
import { type AutocompleteHit, type SpecialItem, useRelationItemSections } from '@/eav/relations';
import { type RelationFieldPickerInputs, SearchablePicker } from '@/eav/sheets';
import { PickerCard } from '../picker/PickerCard';
import { RelationRow } from './RelationRow';

export type RelationRecord = RelationValue | SpecialItem | (AutocompleteHit & { link?: string });

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    RelationFieldPickerModalize: RelationFieldPickerInputs<RelationRecord>;
  }
}

/** Picks related records in the platform's format. Each choice changes the given store at once. */
export default observer(function RelationFieldPickerModalize(
  props: RelationFieldPickerInputs<RelationRecord>,
) {
  const { store, appearance, fieldOptions, formOptions } = props;
  const { loading, fetchNewSections } = useRelationItemSections(fieldOptions);
  const [picker] = useState(
    () =>
      new SearchablePicker<RelationRecord>({
        itemsStore: store,
        multiple: formOptions.multiple,
        placeholder: appearance.placeholder,
        search: async (text) => (await fetchNewSections(text)).map(convertRelationSectionToFormSectionProps),
      }),
  );
  return (
    <PickerCard
      picker={picker}
      loading={loading}
      autoFocus
      zoomsIn
      required={formOptions.needToCheckBeforeEditRequiredBeforeUpdate}
      renderChip={(record) => (
        <RelationChips
          key={store.getKey(record)}
          title={store.getTitle?.(record)}
          url={'data' in record ? record.data?.avatar : undefined}
        />
      )}
      renderRow={({ item, section, selected, onPress }) => (
        <RelationRow
          record={item}
          title={store.getTitle?.(item)}
          isCheckBox={section.key.includes('special_')}
          selected={selected}
          onPress={onPress}
        />
      )}
      onNewSelectedItems={props.onNewSelectedItems}
    />
  );
});
