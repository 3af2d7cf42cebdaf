import { StyleSheet } from 'react-native';
import type { AbstractFieldRelationFormController } from '@/eav/forms';
import type { RelationItemModel } from '@/eav/relations';
import type { PickerItemProps } from '@/eav/sheets';
import { ModalizeRelationCell } from './ModalizeRelationCell';
import { RelationChips } from './RelationChips';
import { RelationListItemCell } from './RelationListItemCell';

export const renderRelationModalizeItem = ({
  item,
  selected,
  onPress,
  choice,
}: Pick<PickerItemProps<RelationItemModel>, 'item' | 'selected' | 'onPress' | 'choice'>) => (
  <ModalizeRelationCell item={item} selected={selected} onPress={onPress} choice={choice} />
);

/** The chip of a chosen record. Plain options have none here. */
export const renderModalizeSelectedItems = (item: { key?: string; title?: string }) =>
  'isSpecial' in item || 'relationship_badge' in item ? (
    <RelationChips key={item.key} title={item.title} />
  ) : null;

/** How a sheet shows all values of a card's field. */
export const getRenderFucntionForModalize = ({
  type,
  item,
  controller,
}: {
  type: 'view';
  item: RelationItemModel;
  controller: AbstractFieldRelationFormController;
}) =>
  type === 'view' ? (
    <RelationListItemCell value={item} controller={controller} styleMode="default" style={styles.wide} />
  ) : null;

const styles = StyleSheet.create({ wide: { width: '100%' } });
