import { action, computed, makeObservable, reaction } from 'mobx';
import type { StackSectionsItemsStore } from '@/components/selection';
import {
  type AbstractFilterFormController,
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  type ChoiceItem,
} from '@/eav/forms';
import type { EavModel, EavTemplate, FieldOption } from '@/eav/model';
import { DealTemplateAlias } from './fieldSets';

/** The form of a deal. The option in "type" determines the template, and so the required fields. */
export class AbstractDealsBlockFieldsStore extends BlocksOfFieldsStore {
  readonly fieldType: AbstractFilterFormController | undefined;
  /** The options of "type" by code. Of two with the same code the later one counts. */
  readonly dealTypes: Readonly<Partial<Record<string, FieldOption>>>;
  private readonly storedTemplate: EavTemplate | undefined;

  constructor(props: BlocksOfFieldsProps & { model?: EavModel }) {
    super(props);
    this.storedTemplate = this.templatesByAlias.get(props.model?.alias ?? '');
    this.fieldType = this.mapFields.get('type');
    const options = this.fieldType?.originalConfig?.settings?.options ?? [];
    this.dealTypes = Object.fromEntries(options.map((option) => [option.code, option]));
    makeObservable(this, {
      typeSelectedValue: computed,
      currentOriginalTemplate: computed,
      setRequiresProps: action.bound,
    });
    reaction(() => this.currentOriginalTemplate, this.setRequiresProps);
  }

  get typeStore(): StackSectionsItemsStore<ChoiceItem> | undefined {
    return this.fieldType?.store as StackSectionsItemsStore<ChoiceItem> | undefined;
  }

  get typeSelectedValue(): ChoiceItem | undefined {
    const chosen = this.typeStore?.selectedItems[0];
    return chosen?.isSpecial ? undefined : chosen;
  }

  get currentOriginalTemplate(): EavTemplate | undefined {
    const { code = '' } = this.typeSelectedValue ?? {};
    return (
      this.templatesByAlias.get(code) ??
      // Old deals may have no type. Another template would hide what is stored in them.
      this.storedTemplate ??
      this.templatesByAlias.get(DealTemplateAlias.dealRegular)
    );
  }

  override getSpecificEntities(): Record<string, unknown> {
    return { template_id: this.currentOriginalTemplate?.id };
  }

  setRequiresProps(template: EavTemplate | undefined) {
    for (const form of this.blocks.flatMap(({ blocks }) => blocks.forms)) {
      const field = template?.mapFields.get(form.fieldOptions.external_id);
      form.setRequired(Boolean(field?.config?.required));
    }
  }
}
