import { reaction } from 'mobx';
import {
  type AbstractFilterFormController,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  type MultipleTemplatesConfig,
  narrowBlocks,
  type TemplateBlocks,
} from '@/eav/forms';
import { getKeyFromField, optionKeys } from '../options';

/** The id 0 means that no option is chosen. */
const chosenId = (field: AbstractFilterFormController | undefined) =>
  Number(getKeyFromField(field)) || undefined;

/** An object on one page. Deal type and category decide what is visible, the activation what is required. */
export class ObjectRealtyBlockFieldsStore extends BlocksOfFieldsStore {
  private readonly typeDeal = this.mapFields.get('type_deal');
  private readonly category = this.mapFields.get('category_realty');

  constructor(props: BlocksOfFieldsProps) {
    super(props);
    if (props.multiple_config && this.typeDeal && this.category) {
      this.templates = this.getTemplateMap(props.multiple_config);
    }
    const isActive = () => getKeyFromField(this.mapFields.get('activation')) === 'true';
    reaction(isActive, (active) => this.requiredReactionsEffects(active), { fireImmediately: true });
  }

  override get currentTemplateId(): string {
    const [deal, category] = [chosenId(this.typeDeal), chosenId(this.category)];
    return deal && category ? `${deal}${this.templateSeparator}${category}` : this.defaultTemplateId;
  }

  private getTemplateMap(config: MultipleTemplatesConfig) {
    const always = config.always_visible_fields;
    const templates = new Map<string, TemplateBlocks>();
    for (const deal of optionKeys(this.typeDeal)) {
      for (const category of optionKeys(this.category)) {
        const key = `${deal}${this.templateSeparator}${category}`;
        const blocks = narrowBlocks(
          this.blocks,
          always,
          config.default_visible_fields,
          config.category_realty_fields.get(Number(category)),
          config.type_deal_fields.get(Number(deal)),
          config.type_deal_category_objects_fields.get(key),
        );
        templates.set(key, { id: config.type_deal_category_objects_template_id.get(key) ?? -1, blocks });
      }
    }
    return templates.set(this.defaultTemplateId, { id: -1, blocks: narrowBlocks(this.blocks, always) });
  }

  private requiredReactionsEffects(isActive: boolean) {
    const flag = isActive ? 'is_required_by_active' : 'is_required_by_draft';
    for (const field of this.fieldWithExtraOptions) {
      if (field.extraOptions) field.setRequired(Boolean(field.extraOptions[flag]));
    }
  }
}
