import type { ComponentType } from 'react';
import type { EAVFieldsWithValues } from '@/eav/model';

/** One field that a list shows in its cells. */
export interface VisibleField {
  external_id: string;
  /** By default a label and the value on one dotted line. */
  component?: ComponentType<FieldRowProps>;
  /** Handed to the view as they are. */
  props?: Record<string, unknown>;
  /** A line above a person. */
  hasDivider?: boolean;
}

export interface FieldRowProps {
  field: EAVFieldsWithValues;
  option: VisibleField;
  [prop: string]: unknown;
}
