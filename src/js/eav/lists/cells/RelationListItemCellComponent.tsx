import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { ListItem, type ListItemSide } from '@/components/listItem';
import { type EAVFieldsWithValues, formatEavField, type RelationValue } from '@/eav/model';
import { useRelationRoute } from '@/eav/navigation';
import { AppRoutesDictionary } from '@/services/navigation';
import { BorderRadius, ColorTheme } from '@/theme';
import { readPerson } from './person';
import type { FieldRowProps } from './types';

type GetSubtitle = (field: EAVFieldsWithValues) => string | null | undefined;

/** The object of a bid, which its list adds to the record's own fields. */
export const OBJECT_FIELD = 'object-realty-custom';

const icon = (
  name: NonNullable<Extract<ListItemSide, { type: 'icon' }>['iconProps']['name']>,
): ListItemSide => ({
  type: 'icon',
  iconProps: { name, Stroke: ColorTheme.ICON_ACCENT },
});

function leftOf(field: EAVFieldsWithValues, record: RelationValue | undefined): ListItemSide | undefined {
  if (field.external_id === 'responsible') {
    return { type: 'avatar', avatarProps: { url: readPerson(record).avatar } };
  }
  if (field.external_id === OBJECT_FIELD) return icon('Building');
  const route = AppRoutesDictionary.get(record?.value?.app?.alias ?? '');
  return route && icon(route.icon);
}

function subtitleOf(field: EAVFieldsWithValues, getSubtitle?: GetSubtitle) {
  if (field.external_id === 'responsible') return readPerson(field.getMainValue<'relation'>()).position;
  if (field.external_id !== OBJECT_FIELD) return getSubtitle?.(field);
  const texts = field.getValues<'relation'>().map(({ value }) => value.short_info_param_text?.trim());
  return texts.filter(Boolean).join(', ');
}

/** The record to which a field refers, as a row that opens it. */
export const RelationListItemCellComponent = observer(function RelationListItemCellComponent({
  field,
  getSubtitle,
}: FieldRowProps & { getSubtitle?: GetSubtitle }) {
  const { checkRelationItem } = useRelationRoute();
  const record = field.getMainValue<'relation'>();
  const title = formatEavField({ inputData: { field } })?.trim();
  if (!title || !record) return null;
  return (
    <ListItem
      title={{ text: title }}
      subTitle={{ text: subtitleOf(field, getSubtitle) ?? undefined }}
      left={leftOf(field, record)}
      styleMode="gray"
      style={styles.row}
      onPress={() => checkRelationItem({ item: record, onChange: () => undefined, couldEdit: false })}
    />
  );
});

const styles = StyleSheet.create({ row: { borderRadius: BorderRadius.Default } });
