import type { FieldRecord, TemplateRecord } from '@/eav/model';
import type { CardConfigItem, FieldConfigItem, FormGeneratorConfig } from './types';

/** `block` is a position in a list of sections, `sort` orders the items within one. */
export interface SortOptions {
  block: number;
  sort: number;
}

interface Placed<T> {
  item: T;
  sortOptions: SortOptions;
}

/** Places may be empty; they vanish in the result. */
export type SectionList<T> = (Placed<T>[] | undefined)[];

type NamedItem = Extract<CardConfigItem, { external_id: string }>;

/** The first two places are left to fields that no row names. */
export const FIRST_ROW = 2;

/** The place of the fields that no row names, where a form shows them: after everything else. */
export const UNNAMED: SortOptions = { block: 100, sort: 0 };

const namedItems = (row: CardConfigItem[], block: number) =>
  row.flatMap((item, sort) =>
    'external_id' in item ? [[item.external_id, { ...item, sortOptions: { sort, block } }] as const] : [],
  );

export type Places = Partial<Record<string, NamedItem & { sortOptions: SortOptions }>>;

/** The configuration's entries with their places, by external id; the last mention counts. */
export const getSortFieldsObjectFromConfig = ({
  config,
}: {
  config: Pick<FormGeneratorConfig, 'fields'>;
}): Places => Object.fromEntries(config.fields.flatMap((row, index) => namedItems(row, index + FIRST_ROW)));

/** The entry of a field. Groups with the same name are ignored. */
export function placedField(places: Places, external_id: string) {
  const named = places[external_id];
  return named?.type === 'composition' ? undefined : named;
}

export const getChipSortFieldsObjectFromConfig = ({
  config,
}: {
  config: Pick<FormGeneratorConfig, 'chipFields'>;
}): Partial<Record<string, Pick<FieldConfigItem, 'external_id'> & { sortOptions: SortOptions }>> =>
  Object.fromEntries((config.chipFields ?? []).flatMap((row, index) => namedItems(row, index)));

export function addItemToSection<T>({
  item,
  sections,
  sortOptions,
}: {
  item: T | undefined;
  sections: SectionList<T>;
  sortOptions: SortOptions;
}) {
  if (!item) throw new Error('miss item');
  const section = sections[sortOptions.block] ?? [];
  section.push({ item, sortOptions });
  sections[sortOptions.block] = section;
}

export const getSortedSectionsFromSortedSections = <T>({ sections }: { sections: SectionList<T> }): T[][] =>
  sections.flatMap((section) =>
    section
      ? [[...section].sort((a, b) => a.sortOptions.sort - b.sortOptions.sort).map(({ item }) => item)]
      : [],
  );

/** The fields of all templates, each external id once. */
export function getUniqueFieldsFromTemplate(
  templates: readonly Pick<TemplateRecord, 'fields'>[],
): FieldRecord[] {
  const unique = new Map<string, FieldRecord>();
  for (const field of templates.flatMap(({ fields }) => fields)) {
    if (!unique.has(field.external_id)) unique.set(field.external_id, field);
  }
  return [...unique.values()];
}
