import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { ColorTheme, FontSizeStyles } from '@/theme';
import { FilterFieldCell } from './FilterFieldCell';
import { ItemsWrapper } from './SelectableChips';
import type { ChoiceController } from './useChipTitle';
import { useSelectableWrapperItems } from './useSelectableWrapperItems';

/** A filter field that shows all of its choices. */
export const WrapSelectableChips = observer(function WrapSelectableChips<T>({
  controller,
}: {
  controller: ChoiceController<T>;
}) {
  const { items, renderItem, clear } = useSelectableWrapperItems(controller);
  const { required, editable } = controller.formOptions;
  const { header } = controller.appearance;
  return (
    <FilterFieldCell
      header={{ title: { text: header?.title?.text, style: styles.title }, clear }}
      showHeader
      editable={editable}
      required={required}
      pressable={false}
    >
      <ItemsWrapper items={items} renderItem={renderItem} />
    </FilterFieldCell>
  );
});

const styles = StyleSheet.create({ title: { ...FontSizeStyles['14_20'], color: ColorTheme.BLACK } });
