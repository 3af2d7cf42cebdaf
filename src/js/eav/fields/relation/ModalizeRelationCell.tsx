import { observer } from 'mobx-react-lite';
import { DefaultOptionCell } from '@/base/cells';
import type { RelationItemModel } from '@/eav/relations';

interface Props {
  item: RelationItemModel;
  selected: boolean;
  onPress: () => void;
}

/** One record in a picker. Whether it can be chosen at all turns out when it is pressed. */
export const ModalizeRelationCell = observer(function ModalizeRelationCell({
  item,
  selected,
  onPress,
}: Props) {
  const choose = async () => {
    if (item.hasErrorToLoadData) return;
    if (await item.prePressAction()) onPress();
    else console.warn('DefaultOptionRelationCell: вернулась пустота');
  };
  return (
    <DefaultOptionCell
      testID={`relation_${item.key}`}
      Text={{ title: item.title }}
      subTitle={{ text: item.subTitle }}
      avatar={item.avatar}
      state={item.hasErrorToLoadData ? 'error' : selected ? 'focused' : undefined}
      loading={item.loading}
      couldDelete={selected}
      onIconPress={onPress}
      onPress={choose}
    />
  );
});
