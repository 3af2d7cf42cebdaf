import { memo } from 'react';
import type { SortField } from '@/eav/forms';
import { SelectedCell } from './SelectedCell';

interface Props {
  item: SortField;
  onPress: (item: SortField) => void;
  selected: boolean;
}

const getTitle = ({ title }: SortField) => title;
const getSubtitle = ({ subTitle }: SortField) => subTitle;

export const ListSortCell = memo(
  function ListSortCell(props: Props) {
    return <SelectedCell {...props} getTitle={getTitle} getSubtitle={getSubtitle} />;
  },
  (before, now) =>
    before.item.title === now.item.title &&
    before.item.direction === now.item.direction &&
    before.onPress === now.onPress &&
    before.selected === now.selected,
);
