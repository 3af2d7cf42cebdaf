import { observer } from 'mobx-react-lite';
import type { FieldViewProps } from '@/eav/forms';
import type { RelationItemModel } from '@/eav/relations';
import { ChoiceChip } from '../frame';
import type { AbstractFilterFieldRelationFormController } from './AbstractFilterFieldRelationFormController';
import { openRelationPicker } from './openRelationPicker';
import { useTitles } from './useTitles';

/** The most options that are listed without a search. */
const PLAIN_LIST = 10;

export const ChipsRelationFilterComponent = observer(function ChipsRelationFilterComponent(
  props: FieldViewProps<AbstractFilterFieldRelationFormController>,
) {
  const { controller } = props;
  const { store, fieldOptions, newItemsProps } = controller;
  useTitles(controller);
  const isSearched =
    newItemsProps || fieldOptions.needToDownloadNewItems || store.getSectionAsArray().length > PLAIN_LIST;
  const openPicker = (onNewSelectedItems: (items: RelationItemModel[]) => void) =>
    openRelationPicker(controller, onNewSelectedItems);
  return <ChoiceChip {...props} openPicker={isSearched ? openPicker : undefined} />;
});
