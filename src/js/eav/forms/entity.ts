/** What a field adds to a create or update body: `value` under the key `type`, its external id; null empties it. */
export interface FieldEntity {
  type: string;
  value: unknown;
}

/** A controller that stands for several fields gives several; one with nothing to send gives none. */
export type FieldEntities = FieldEntity | FieldEntity[] | undefined;

export const entityList = (entities: FieldEntities): FieldEntity[] =>
  entities === undefined ? [] : Array.isArray(entities) ? entities : [entities];
