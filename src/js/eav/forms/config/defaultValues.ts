import type { FieldRecord } from '@/eav/model';
import { AbstractFieldBooleanFormController } from '../controllers/AbstractFieldBooleanFormController';

const no = () => AbstractFieldBooleanFormController.getDefaultValues().no;

/** The option that the template gives a boolean field of a new record, if it names one. */
function defaultOption({ external_id, config }: FieldRecord) {
  const position = external_id === 'activation' ? 1 : config?.default_value;
  return config?.settings?.options?.[position as number];
}

/** What a field starts with on a form of one page: a boolean one is never empty there. */
export const getOnePageDefaultValues = (field: FieldRecord): unknown[] | undefined =>
  field.type === 'boolean' ? [defaultOption(field) ?? no()] : undefined;

/** A field's initial values in a creation by steps. Without a default only yes-or-no questions have any. */
export function getDefaultValuesFromField({ field }: { field: FieldRecord }): unknown[] | undefined {
  const { default_value, settings: { options = [] } = {} } = field.config ?? {};
  if (field.type === 'category') {
    return Array.isArray(default_value) ? options.filter(({ id }) => default_value.includes(id)) : [];
  }
  if (field.type !== 'boolean') return undefined;
  const [first] = options;
  if (default_value === null && first?.text !== 'Нет' && first?.text !== 'Да') return [];
  return [defaultOption(field) ?? (first?.text ? { ...first } : no())];
}
