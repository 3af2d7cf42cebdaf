import type { EAVInitApplicationData } from './EAVInitApplicationData';
import { mainValue, valuesOf } from './fields';
import { readValues } from './read';
import type { EavFieldType, FieldConfig, FieldRecord } from './types';

/** One field of a record or template. */
export class EAVFieldsWithValues implements FieldRecord {
  readonly external_id: string;
  readonly field_id: number | string;
  readonly extended_field_id: number | null | undefined;
  readonly type: EavFieldType;
  readonly label: string;
  readonly deleted: boolean | null | undefined;
  /** Records may leave it out; then it is that of the application's template. */
  readonly config: FieldConfig | undefined;
  readonly values: unknown[] | undefined;

  constructor(field: FieldRecord, initData?: EAVInitApplicationData | null) {
    this.external_id = field.external_id;
    this.field_id = field.field_id;
    this.extended_field_id = field.extended_field_id;
    this.type = field.type;
    this.label = field.label;
    this.deleted = field.deleted;
    this.config = field.config ?? initData?.getField(field.external_id)?.config;
    this.values = readValues(field);
  }

  getValues<T extends EavFieldType = 'text'>() {
    return valuesOf<T>(this);
  }

  getMainValue<T extends EavFieldType = 'text'>() {
    return mainValue<T>(this);
  }
}
