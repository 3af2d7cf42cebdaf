import type { FieldEntity, FieldOptions, FormOptions } from '@/eav/forms';
import { RelationItemModel } from '@/eav/relations';
import type { TimeRange } from '@/utils/time';

/** A chosen item as the platform sends it: a related record, a found one, an option or a special value. */
interface Chosen {
  id?: unknown;
  isSpecial?: boolean;
  value?: { id: number; app: { alias: string } };
  facade_alias?: string | null;
  type?: string;
}

interface Props {
  /** A choice of items, a range of dates or a text. */
  store: { sections?: unknown; selectedItems?: readonly unknown[]; timeRange?: TimeRange; value?: string };
  formOptions: Pick<FormOptions, 'type' | 'multiple' | 'facadeApplication'>;
  fieldOptions: Pick<FieldOptions, 'external_id'>;
  mainUserId?: number;
}

/** A filter's choice as the value of a new record's field. Undefined for most kinds of fields. */
export function getEntityForCreate(props: Props): FieldEntity | undefined {
  const value = chosenValue(props);
  if (value === undefined || (Array.isArray(value) && value.length === 0)) return undefined;
  return { type: props.fieldOptions.external_id, value };
}

function chosenValue({ store, formOptions, mainUserId }: Props): unknown {
  const { type, multiple, facadeApplication } = formOptions;
  const selected = store.sections ? (store.selectedItems ?? []) : [];
  const items = selected.map(
    (item) => (item instanceof RelationItemModel ? item.initialData : item) as Chosen,
  );
  const oneOrAll = (values: unknown[]) => (multiple ? values : values[0]);

  if (type === 'relation') {
    return oneOrAll(
      items.map(({ id, isSpecial, value, facade_alias, type: found }) => {
        // In a record every special value stands for the user, whatever its meaning in the filter.
        if (isSpecial) return { relation_alias: 'users', relation_id: mainUserId };
        if (value?.app) return { relation_alias: value.app.alias, relation_id: value.id };
        return { relation_alias: facadeApplication ?? (facade_alias || found), relation_id: id };
      }),
    );
  }
  if (type === 'category') return oneOrAll(items.map(({ id }) => id));
  if (type === 'date') return store.timeRange?.start?.format('YYYY-MM-DDTHH:mm:ss.SSSZ');
  if (type === 'text' && store.value !== undefined) return store.value || null;
  return undefined;
}
