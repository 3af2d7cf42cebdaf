import { readEach } from '@/services/answers';
import { asId } from '@/utils/numbers';
import { EAVFieldsWithValues } from './EAVFieldsWithValues';
import type { EAVInitApplicationData } from './EAVInitApplicationData';
import { getMarkersForFilter } from './markers';
import { readApplication } from './read';
import { Status } from './Status';
import type { ApplicationReference, TemplateRecord } from './types';

export class EavTemplate {
  readonly id: number;
  readonly alias: string;
  readonly title: string;
  readonly application: ApplicationReference;
  readonly fields: EAVFieldsWithValues[];
  readonly mapFields: Map<string, EAVFieldsWithValues>;
  readonly statuses: Status[];
  readonly rights: unknown;

  constructor(template: TemplateRecord, initData?: EAVInitApplicationData | null) {
    this.id = asId(template.id);
    this.alias = template.alias;
    this.title = template.title;
    this.application = readApplication(template.application);
    this.fields = readEach('A field', template.fields, (field) => new EAVFieldsWithValues(field, initData));
    this.mapFields = new Map(this.fields.map((field) => [field.external_id, field]));
    this.statuses = (template.statuses ?? []).map((status) => new Status(status));
    this.rights = template.rights;
  }

  getMarkerColor(): string | undefined {
    const id = Number(this.mapFields.get('marker_id')?.getMainValue<'integer'>()?.value);
    return getMarkersForFilter()[id - 1]?.color;
  }
}
