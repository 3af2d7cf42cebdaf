import type { ApplicationEntry } from '../samples/applications';
import { Dice } from '../samples/random';
import { MINUTE, plannedMoment, sampleMoment } from './dates';
import { fieldTypes } from './fieldTypes';
import type { Asking } from './fieldTypes/fieldType';
import type { Reference } from './fieldTypes/relation';
import type { Status, StatusField } from './fieldTypes/status';
import type { Errors } from './refusal';
import type { Row } from './row';
import { showStatus } from './statuses';
import { type Field, systemFields } from './template';
import type { World } from './world';

export interface TemplateSpec {
  id: number;
  alias: string;
  title: string;
  /** The fields that only the templates naming them have. All other fields belong to every template. */
  fields?: readonly string[];
  required?: readonly string[];
  /** Changes a field's description for this template. */
  describe?(field: Field): Field;
}

/** Values by external id in a short form: an option's text, a person's id, days from today. */
export type Plain = Record<string, unknown>;

export interface ApplicationSpec {
  fields: readonly Field[];
  templates?: readonly TemplateSpec[];
  statuses?: readonly Status[];
  /**
   * The people to whom a record belongs, or the fields that name them. If these are empty, it belongs to its
   * author. Without this setting the records belong to all users.
   */
  owners?: readonly string[] | ((row: Row) => Reference[]);
  /** Roles that may edit all records of their company. */
  editors?: readonly string[];
  /** Whether the whole network sees the records, not only the owners' company. */
  isKnownToAll?: boolean;
  /** Body keys that are accepted and ignored, though they are not fields. */
  ignores?: readonly string[];
  /** Fields for which only the last entry of a filter counts. For others all entries must fit. */
  lastEntryDecides?: readonly string[];
  /** Creates the record's title from the texts of its fields. */
  title(text: (external_id: string) => string, row: Row): string;
  summary?(text: (external_id: string) => string, row: Row): string;
  /** The fields that travel with a reference to a record. */
  badge?: readonly (string | readonly [as: string, field: string])[];
  /** Whether a record's alias is that of its template, not of the application. */
  namedByTemplate?: boolean;
  /** Members of the records besides their fields. */
  members?(row: Row, world: World): Record<string, unknown>;
  /** Additional validation of a change. `after` is the changed record without the refused values. */
  objections?(after: Row, changed: ReadonlySet<string>, fields: readonly Field[]): Errors;
  /** Updates other data after a change. `changed` names the sent fields. A new record has no `before`. */
  changed?(row: Row, changed: ReadonlySet<string>, asking: Asking, before?: Row): void;
  samples?(dice: Dice, world: World): Iterable<Plain>;
}

export const application = (spec: ApplicationSpec) => spec;

/** An application of the platform with its records. They are created when they are first needed. */
export class Application {
  readonly fields: ReadonlyMap<string, Field>;
  readonly templates: readonly TemplateSpec[];
  readonly statuses: readonly Status[];
  private kept?: Map<number, Row>;
  private lastSample = 0;

  constructor(
    readonly entry: ApplicationEntry,
    readonly spec: ApplicationSpec,
    private world: World,
  ) {
    this.statuses = spec.statuses ?? [];
    const system = systemFields(this.statuses.length > 0).map((field) =>
      field.type === 'status'
        ? ({ ...field, statuses: this.statuses, application: this } as StatusField)
        : field,
    );
    // An application can define a system field itself, e.g. with another title. The field keeps its place.
    this.fields = new Map([...system, ...spec.fields].map((field) => [field.external_id, field]));
    this.templates = spec.templates ?? [{ id: entry.id * 100, alias: entry.alias, title: entry.title }];
  }

  get alias() {
    return this.entry.alias;
  }

  /** A status as the platform sends it. */
  status(id: number | undefined) {
    const index = this.statuses.findIndex((one) => one.id === id);
    return index < 0
      ? null
      : showStatus(this.statuses[index]!, index + 1, this.entry.type, this.world.started);
  }

  get rows(): Map<number, Row> {
    if (!this.kept) {
      this.kept = new Map();
      for (const given of this.spec.samples?.(new Dice(this.entry.id), this.world) ?? []) {
        const plain = { created_at: -1, updated_at: this.lastDate(given), ...given };
        const row = this.make({ id: ++this.lastSample, ...plain });
        this.setWorkingHours(row, plain);
        this.kept.set(row.id, row);
      }
    }
    return this.kept;
  }

  /** Finds a sample record: only samples have a history. */
  sample(id: number) {
    const row = this.rows.get(id);
    return id <= this.lastSample ? row : undefined;
  }

  /** The date of a sample's last change is the latest past date in its fields. */
  private lastDate(plain: Plain) {
    let last = plain.created_at ?? -1;
    for (const [external_id, days] of Object.entries(plain)) {
      const isPast = typeof days === 'number' && days < 0 && days > (last as number);
      if (isPast && this.fields.get(external_id)?.type === 'date') last = days;
    }
    return last;
  }

  /** Creates a record from short values, without adding it to the others. */
  make({ id, template, ...plain }: Plain): Row {
    const values: Record<string, unknown[]> = {};
    const given: Plain = { created_at: -1, updated_at: plain.created_at ?? -1, author_id: 1, ...plain };
    if (this.statuses[0] && !('status_id' in given)) given.status_id = this.statuses[0].id;
    for (const [external_id, value] of Object.entries(given)) {
      const field = this.fields.get(external_id);
      if (!field) throw new Error(`${this.alias} has no field ${external_id}`);
      if (value === undefined || value === null) continue;
      const list = field.multiple && Array.isArray(value) ? value : [value];
      values[external_id] = list.map((one) => fieldTypes[field.type].sample(one, field, this.world));
    }
    values.id = [id];
    const row = { id: id as number, alias: this.alias, template: 0, values };
    this.setTemplate(row, this.template(template));
    return row;
  }

  /** Only for dates given as days from today: an explicit date is kept as it is. */
  private setWorkingHours(row: Row, plain: Plain) {
    const { started } = this.world;
    // A whole number of days has no time of day, so each record gets its own hour.
    const hour = (row.id * 0.618) % 1;
    for (const [external_id, days] of Object.entries(plain)) {
      const field = this.fields.get(external_id);
      if (field?.type !== 'date' || typeof days !== 'number') continue;
      const at = Number.isInteger(days) ? plannedMoment(days, hour, started) : sampleMoment(days, started);
      row.values[external_id] = [Math.floor(at / MINUTE) * MINUTE];
    }
  }

  /** Also sets the field with the template, if the application has one. */
  setTemplate(row: Row, template: TemplateSpec) {
    row.template = template.id;
    const field = this.fields.get('template_id');
    if (field) row.values.template_id = [{ alias: field.refs![0], id: template.id }];
  }

  /** Finds a template by its id or alias. By default the first one. */
  template(wanted?: unknown): TemplateSpec {
    return this.templates.find(({ id, alias }) => id === wanted || alias === wanted) ?? this.templates[0]!;
  }

  fieldsOf(template: TemplateSpec): Field[] {
    const special = new Set(this.templates.flatMap(({ fields = [] }) => fields));
    const own = new Set(template.fields);
    return [...this.fields.values()].filter(
      ({ external_id }) => !special.has(external_id) || own.has(external_id),
    );
  }

  newId() {
    return Math.max(0, ...this.rows.keys()) + 1;
  }
}
