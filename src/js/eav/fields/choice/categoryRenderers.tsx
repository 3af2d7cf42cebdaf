import { DefaultOptionCell } from '@/base/cells';
import { type ChoiceItem, choiceKey } from '@/eav/forms';
import { isSpecialItem } from '@/eav/relations';
import type { PickerItemProps } from '@/eav/sheets';
import { RelationChips } from '../relation/RelationChips';
import { specialIcon } from '../relation/specialIcon';

const titleOf = ({ isSpecial, title, text }: ChoiceItem) => (isSpecial ? title : (text ?? title));

export const renderCategoryModalizeItem = ({
  item,
  selected,
  onPress,
}: Pick<PickerItemProps<ChoiceItem>, 'item' | 'selected' | 'onPress'>) => {
  const special = isSpecialItem(item) ? item : undefined;
  return (
    <DefaultOptionCell
      Text={{ title: titleOf(item) }}
      subTitle={{ text: special?.subTitle }}
      iconProps={specialIcon(special)}
      state={selected ? 'focused' : undefined}
      couldDelete={selected}
      onIconPress={onPress}
      onPress={onPress}
    />
  );
};

export const renderCategoryModalizeSelectedItem = (item: ChoiceItem) => (
  <RelationChips key={choiceKey(item)} title={titleOf(item)} />
);
