/** Normalises the platform's replies to their types. One malformed record or value never discards the others. */
import { readEach } from '@/services/answers';
import { asId } from '@/utils/numbers';
import { holdsValue } from './fields';
import type {
  ApplicationReference,
  FieldRecord,
  InitData,
  RelationValue,
  TemplateRecord,
  ValueItems,
} from './types';

export function readApplication(application: ApplicationReference | null | undefined): ApplicationReference {
  if (!application?.alias) throw new Error('it names no application');
  return application;
}

export function readRelationValue(item: RelationValue): RelationValue {
  const { value, relationship_badge } = item;
  if (value?.id === undefined || value.id === null || !value.app?.alias)
    throw new Error('it names no record');
  return {
    ...item,
    value: { ...value, id: asId(value.id) },
    relationship_badge: { ...relationship_badge, fields: readFields(relationship_badge?.fields) },
  };
}

/** Removes the way to a metro station that no longer exists. */
function readAddress(address: ValueItems['address']): ValueItems['address'] {
  const stations = readEach('A metro station', address.stations, (way) => {
    if (!way.station) throw new Error('it is gone');
    return way;
  });
  return { ...address, stations };
}

/** A field's values; none where it came without a list of them, as the fields of a template do. */
export function readValues({ type, external_id, values }: FieldRecord): unknown[] | undefined {
  if (!Array.isArray(values)) return undefined;
  return readEach(`A value of ${type} "${external_id}"`, values, (item) => {
    if (!holdsValue(type, item)) throw new Error('it is empty');
    if (type === 'relation') return readRelationValue(item as RelationValue);
    return type === 'address' ? readAddress(item as ValueItems['address']) : item;
  });
}

const readFields = (fields: FieldRecord[] | null | undefined): FieldRecord[] =>
  readEach('A field', fields, (field) => ({ ...field, values: readValues(field) }));

/** An application is named by its init data and by each of its templates: one of them is enough. */
export function readInitData(data: InitData): InitData {
  const application = readApplication(
    data.application ?? (data.template ?? data.templates?.[0])?.application,
  );
  const readTemplate = (template: TemplateRecord): TemplateRecord => ({
    ...template,
    application: template.application ?? application,
    fields: readFields(template.fields),
  });
  return {
    ...data,
    application,
    template: data.template ? readTemplate(data.template) : undefined,
    templates: data.templates ? readEach('A template', data.templates, readTemplate) : undefined,
  };
}
