import type { Account } from '../samples/accounts';
import type { Application } from './application';
import { fieldTypes } from './fieldTypes';
import { type Keeping, Wrong } from './fieldTypes/fieldType';
import { mustEdit } from './find';
import { type Errors, invalid, REQUIRED } from './refusal';
import type { Row } from './row';
import { isRequired } from './show';
import type { Field } from './template';
import type { World } from './world';

const isEmpty = (sent: unknown) => sent === null || sent === '' || (Array.isArray(sent) && !sent.length);

/** Reads the values that a request sends for a field. Returns them in the stored form, or the error. */
const read = (
  field: Field,
  sent: unknown,
  keeping: Keeping,
): { kept: unknown[] } | { error: Errors[string] } => {
  const type = fieldTypes[field.type];
  if (isEmpty(sent)) return { kept: [] };
  if (
    field.multiple !== Array.isArray(sent) &&
    (field.multiple || Array.isArray(sent)) &&
    field.type !== 'json'
  ) {
    return { error: [field.multiple ? 'Ожидается список значений.' : 'Поле принимает одно значение.'] };
  }
  const rows: Record<string, string[]> = {};
  const kept: unknown[] = [];
  for (const [index, one] of (field.multiple ? (sent as unknown[]) : [sent]).entries()) {
    if (isEmpty(one)) continue;
    try {
      kept.push(type.keep(one, field, keeping));
    } catch (error) {
      if (!(error instanceof Wrong)) throw error;
      rows[index] = [error.message];
    }
  }
  if (!Object.keys(rows).length) return { kept };
  return { error: field.multiple ? rows : rows[0]! };
};

/** If the application has a field for the template, a changed one is sent as a relation. */
const templateId = (sent: unknown) => (sent as { relation_id?: unknown } | null)?.relation_id ?? sent;

/** Keys of a body that are not fields. */
const KNOWN = new Set(['_return_model', 'template_id']);

const NO_TEMPLATE = new Set<unknown>([undefined, null, -1, '']);

/**
 * Creates or changes a record by the body of a request. If anything is wrong, nothing is stored, and the
 * answer is a 422 with the errors by field.
 */
export const save = (
  world: World,
  application: Application,
  row: Row | null,
  body: Record<string, unknown>,
  user: Account,
) => {
  if (row) mustEdit(world, { application, row }, user);
  const errors: Errors = {};
  const changes: Record<string, unknown[]> = {};
  const template = application.templates.find(({ id }) => id === templateId(body.template_id));
  if (!NO_TEMPLATE.has(body.template_id) && !template) errors.template_id = ['Неизвестный шаблон.'];
  const used = template ?? application.template(row?.template);

  for (const [external_id, sent] of Object.entries(body)) {
    if (KNOWN.has(external_id) || application.spec.ignores?.includes(external_id)) continue;
    const field = application.fields.get(external_id);
    if (!field) errors[external_id] = ['Неизвестное поле.'];
    else if (field.system) errors[external_id] = ['Поле заполняется автоматически.'];
    else {
      const result = read(field, sent, { world, user, before: row?.values[external_id] ?? [] });
      if ('error' in result) errors[external_id] = result.error;
      else changes[external_id] = result.kept;
    }
  }
  for (const field of application.fieldsOf(used)) {
    const after = changes[field.external_id] ?? row?.values[field.external_id];
    const asked = !row || field.external_id in changes;
    if (asked && isRequired(field, used) && !after?.length) errors[field.external_id] ??= [REQUIRED];
  }
  const changed = new Set(Object.keys(changes));
  if (row) {
    const after = { ...row, template: used.id, values: { ...row.values, ...changes } };
    const objections = application.spec.objections?.(after, changed, application.fieldsOf(used));
    for (const [external_id, objection] of Object.entries(objections ?? {}))
      errors[external_id] ??= objection;
  }
  if (Object.keys(errors).length) throw invalid(errors);
  for (const [external_id, values] of Object.entries(changes)) {
    const type = fieldTypes[application.fields.get(external_id)!.type];
    for (const kept of values) type.accept?.(kept, world);
  }

  const at = world.now().getTime();
  const before = row ? { ...row, values: { ...row.values } } : undefined;
  const saved =
    row ??
    application.make({ id: application.newId(), template: used.id, author_id: user.id, created_at: 0 });
  Object.assign(saved.values, changes, { updated_at: [at] });
  application.setTemplate(saved, used);
  if (!row) {
    saved.values.created_at = [at];
    application.rows.set(saved.id, saved);
  }
  application.spec.changed?.(saved, changed, { world, user }, before);
  // A value that is sent again unchanged is no change.
  const differs = ([external_id, kept]: [string, unknown[]]) =>
    JSON.stringify(kept) !== JSON.stringify(before?.values[external_id] ?? []);
  return { row: saved, changes: Object.fromEntries(Object.entries(changes).filter(differs)) };
};
