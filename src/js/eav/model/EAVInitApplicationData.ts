import type { StatusRecord } from './Status';
import type { ApplicationReference, FieldRecord, InitData, TemplateRecord } from './types';

/** An application's templates and statuses, and the user's saved settings of its list. */
export class EAVInitApplicationData {
  readonly alias: string;
  readonly application: ApplicationReference;
  readonly settings: InitData['settings'];
  readonly template: TemplateRecord | undefined;
  readonly templates: TemplateRecord[] | undefined;
  readonly favorite_filter_groups: InitData['favorite_filter_groups'];
  readonly statuses: StatusRecord[];
  /** Fields of the one template, or of the first of several. */
  readonly fieldsMap: ReadonlyMap<string, FieldRecord>;

  constructor(data: InitData) {
    this.alias = data.alias;
    this.application = data.application;
    this.settings = data.settings;
    this.template = data.template;
    this.templates = data.templates;
    this.favorite_filter_groups = data.favorite_filter_groups;
    this.statuses = data.statuses ?? [];
    const fields = (data.template ?? data.templates?.[0])?.fields ?? [];
    this.fieldsMap = new Map(fields.map((field) => [field.external_id, field]));
  }

  getField(external_id: string): FieldRecord | undefined {
    return this.fieldsMap.get(external_id);
  }
}
