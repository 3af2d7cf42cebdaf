import type { Account } from '../samples/accounts';
import type { Application, TemplateSpec } from './application';
import { platformDate } from './dates';
import { fieldTypes } from './fieldTypes';
import { CURRENCIES } from './fieldTypes/money';
import { PHONE_CODES } from './fieldTypes/phone';
import type { Reference } from './fieldTypes/relation';
import { rightsOf } from './rights';
import { first, type Row } from './row';
import type { Field } from './template';
import type { World } from './world';

// The form in which the platform sends templates, records and references.

export const applicationInfo = ({ entry: { id, alias, title, type } }: Application) => ({
  id,
  alias,
  title,
  type,
});

export const statusesOf = (application: Application) =>
  application.statuses.map(({ id }) => application.status(id));

const configOf = (application: Application, field: Field, required: boolean) => ({
  required,
  included_in_filter: Boolean(field.filter),
  filter_type_structure: field.filter || null,
  is_system_attribute: Boolean(field.system),
  disabled: Boolean(field.disabled || field.system),
  default_value: field.default ?? null,
  default_meta: field.possibleType ? { possible_type: field.possibleType } : null,
  data_source_url: field.dataSource ?? null,
  extra: field.extra ?? null,
  settings: {
    multiple: Boolean(field.multiple),
    asReference: Boolean(field.asReference),
    ...(field.options && { options: field.options }),
    ...(field.type === 'status' && { list: statusesOf(application) }),
    ...(field.refs && { reference_able_types: field.refs.map((alias) => ({ facade_application: alias })) }),
    ...(field.type === 'phone' && { possible_code_phones: PHONE_CODES }),
    ...(field.type === 'money' && { currencies: CURRENCIES }),
  },
});

/** The id of a field for other services. */
export const fieldId = (application: Application, field: Field) =>
  application.entry.id * 1000 + [...application.fields.keys()].indexOf(field.external_id) + 1;

const heads = new WeakMap<Field, Record<string, unknown>>();

const headOf = (application: Application, field: Field) => {
  const known = heads.get(field);
  if (known) return known;
  const field_id = fieldId(application, field);
  const head = {
    external_id: field.external_id,
    field_id,
    // Only relations have this second id. It is not needed for other fields.
    ...(field.type === 'relation' && { extended_field_id: field_id + 500_000 }),
    type: field.type,
    label: field.label,
    deleted: false,
  };
  heads.set(field, head);
  return head;
};

export const showTemplate = (application: Application, template: TemplateSpec) => ({
  id: template.id,
  alias: template.alias,
  title: template.title,
  application: applicationInfo(application),
  fields: application
    .fieldsOf(template)
    .map((field) => template.describe?.(field) ?? field)
    .map((field) => ({
      ...headOf(application, field),
      config: configOf(application, field, isRequired(field, template)),
    })),
  statuses: statusesOf(application),
  rights: ['access', 'view', 'edit', 'create', 'comment', 'subscribe', 'add_file', 'remove_file'],
});

export const isRequired = (field: Field, template: TemplateSpec) =>
  Boolean(field.required || template.required?.includes(field.external_id));

const valuesOf = (row: Row, field: Field, world: World) =>
  (row.values[field.external_id] ?? []).map((kept) => fieldTypes[field.type].show(kept, field, world));

/** The text of a field for titles and searches. */
export const textOf = (application: Application, row: Row, world: World) => (external_id: string) => {
  const field = application.fields.get(external_id);
  if (!field) throw new Error(`${application.alias} has no field ${external_id}`);
  const { text } = fieldTypes[field.type];
  return (row.values[external_id] ?? []).map((kept) => text?.(kept, field, world) ?? '').join(', ');
};

export const numberOf = ({ entry }: Application, { id }: Pick<Row, 'id'>) => `${entry.title} № ${id}`;

export const titleOf = (application: Application, row: Row, world: World) =>
  application.spec.title(textOf(application, row, world), row) || numberOf(application, row);

export const summaryOf = (application: Application, row: Row, world: World) =>
  application.spec.summary?.(textOf(application, row, world), row);

interface How {
  user: Account;
  /** Whether the fields contain their configuration. Cards need it; lists have it in the template. */
  withConfig?: boolean;
  /** The rights to send instead of the user's real ones. */
  rights?: { view: number; edit: number };
}

export const showRecord = (
  application: Application,
  row: Row,
  world: World,
  { user, withConfig, ...how }: How,
) => {
  const template = application.template(row.template);
  const rights = how.rights ?? rightsOf(world, application, row, user);
  const fields = rights.view ? application.fieldsOf(template) : [];
  const price = first<{ value: string }>(row, 'price')?.value;
  return {
    id: row.id,
    item_id: row.id,
    alias: application.spec.namedByTemplate ? template.alias : application.alias,
    title: rights.view ? titleOf(application, row, world) : numberOf(application, row),
    application: applicationInfo(application),
    fields: fields.map((field) => ({
      ...headOf(application, field),
      ...(withConfig && { config: configOf(application, field, isRequired(field, template)) }),
      values: valuesOf(row, field, world),
    })),
    statuses: withConfig ? statusesOf(application) : [],
    status: application.status(first<number>(row, 'status_id')),
    created_at: platformDate(first<number>(row, 'created_at')!),
    updated_at: platformDate(first<number>(row, 'updated_at')!),
    model_rights: rights,
    short_info_param_text: rights.view ? summaryOf(application, row, world) : undefined,
    created_by: world.author(first<Reference>(row, 'author_id')?.id ?? 0),
    ...(rights.view && price !== undefined && { price }),
    ...(rights.view && application.spec.members?.(row, world)),
  };
};

/** A position is sent as a relation, even if its field is a category. */
const asPosition = (option: unknown) => {
  const { id, text } = option as { id: number; text: string };
  return { value: { id, title: text } };
};

/** A record as others refer to it. */
export const showReference = (application: Application, row: Row, world: World, alias: string) => ({
  value: {
    id: row.id,
    title: titleOf(application, row, world),
    app: { ...applicationInfo(application), alias },
    link: `/${application.alias}/${row.id}`,
    status: application.status(first<number>(row, 'status_id')) ?? undefined,
    short_info_param_text: summaryOf(application, row, world),
    ...('address' in row.values && { full_address_text: textOf(application, row, world)('address') }),
    ...(row.values.images?.length && {
      images: valuesOf(row, application.fields.get('images')!, world).slice(0, 1),
    }),
    created_at: platformDate(first<number>(row, 'created_at')!),
    updated_at: platformDate(first<number>(row, 'updated_at')!),
  },
  relationship_badge: {
    fields: (application.spec.badge ?? []).map((one) => {
      const [external_id, name] = typeof one === 'string' ? [one, one] : one;
      const field = application.fields.get(name)!;
      const values = valuesOf(row, field, world);
      return {
        ...headOf(application, field),
        external_id,
        values: external_id === 'position_id' && field.type === 'category' ? values.map(asPosition) : values,
      };
    }),
  },
});
