import { DefaultOptionCell } from '@/base/cells';
import { type ChoiceItem, choiceKey } from '@/eav/forms';
import type { PickerItemProps } from '@/eav/sheets';
import { RelationChips } from '../relation/RelationChips';

const titleOf = ({ isSpecial, title, text }: ChoiceItem) => (isSpecial ? title : (text ?? title));

export const renderCategoryModalizeItem = ({
  item,
  selected,
  onPress,
}: Pick<PickerItemProps<ChoiceItem>, 'item' | 'selected' | 'onPress'>) => (
  <DefaultOptionCell
    Text={{ title: titleOf(item) }}
    state={selected ? 'focused' : undefined}
    couldDelete={selected}
    onIconPress={onPress}
    onPress={onPress}
  />
);

export const renderCategoryModalizeSelectedItem = (item: ChoiceItem) => (
  <RelationChips key={choiceKey(item)} title={titleOf(item)} />
);
