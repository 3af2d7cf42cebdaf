/** A record as the platform keeps it: its values by external id, each as its field type keeps one. */
export interface Row {
  id: number;
  alias: string;
  template: number;
  values: Record<string, unknown[]>;
  /** What belongs to the record but is no field of it. */
  more?: Record<string, unknown>;
}

export const first = <T>(row: Row, external_id: string) => row.values[external_id]?.[0] as T | undefined;
