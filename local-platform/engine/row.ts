/** A stored record: its values by external id, each in the stored form of its field type. */
export interface Row {
  id: number;
  alias: string;
  template: number;
  values: Record<string, unknown[]>;
  /** Data of the record that belongs to no field. */
  more?: Record<string, unknown>;
}

export const first = <T>(row: Row, external_id: string) => row.values[external_id]?.[0] as T | undefined;
