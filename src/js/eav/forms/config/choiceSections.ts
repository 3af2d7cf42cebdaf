import type { ItemsSection } from '@/components/selection';
import type { FieldOption, FieldSettings, RelationValue } from '@/eav/model';
import { getUserSpecialItems } from '@/eav/relations';
import type { RelationRecord } from '../controllers/AbstractFieldRelationFormController';
import type { ChoiceItem } from '../controllers/choice';
import type { FieldConfigItem, FieldDefaultsConfig } from './types';

export interface ChoiceSectionsProps {
  external_id: string;
  settings: FieldSettings | undefined;
  config?: FieldDefaultsConfig;
  item?: FieldConfigItem;
}

/** A fixed choice of a relation field, as if it were a record. */
export const convertOptionToRelationItem = (option: FieldOption, alias: string): RelationValue => ({
  relationship_badge: { fields: [] },
  value: { ...option, title: option.text, id: option.id as number, app: { alias } },
});

/** What the pickers of a page's choices offer, in their order. */
export function relationSections({ external_id, settings, config, item }: ChoiceSectionsProps) {
  const types = settings?.reference_able_types ?? [];
  const alias = types[0]?.facade_application ?? external_id;
  const sections: ItemsSection<RelationRecord>[] = [
    ...(config?.defaultSectionItems ?? []),
    ...(config?.specialSectionItems?.[external_id] ?? []),
    ...(item?.special_items ?? []),
  ];
  if (types.some(({ facade_application }) => facade_application === 'users')) {
    const data = getUserSpecialItems();
    sections.push({ key: 'special_users', title: 'Специальные значения', needSeparator: true, data });
  }
  if (settings?.options) {
    const data = settings.options.map((option) => convertOptionToRelationItem(option, alias));
    sections.push({ key: 'static_items', data });
  }
  return sections;
}

export const categorySections = ({
  external_id,
  settings,
  config,
}: ChoiceSectionsProps): ItemsSection<ChoiceItem>[] => [
  { key: 'items', needSeparator: true, data: (settings?.list ?? settings?.options ?? []) as ChoiceItem[] },
  ...(config?.defaultSectionItems ?? []),
  ...(config?.specialSectionItems?.[external_id] ?? []),
];

export const booleanSections = ({ settings, config }: ChoiceSectionsProps): ItemsSection<ChoiceItem>[] => [
  { key: 'static_items', data: settings?.options ?? [] },
  ...(config?.defaultSectionItems ?? []),
];
