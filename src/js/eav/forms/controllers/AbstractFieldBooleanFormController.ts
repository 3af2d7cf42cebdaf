import { action, computed, makeObservable } from 'mobx';
import { type FieldConfig, type FieldRecord, valuesOf } from '@/eav/model';
import type { FieldEntity } from '../entity';
import { type ChoiceItem, choiceKey } from './choice';
import {
  SelectionFormController,
  type SelectionFormProps,
  type SelectionKind,
} from './SelectionFormController';

const booleanItems: SelectionKind<ChoiceItem, ChoiceItem> = {
  toItem: (option) => option,
  toRecord: (option) => option,
  getKey: choiceKey,
  getTitle: ({ text, title }) => text || title || '',
  getFilterValue: ({ id, isSpecial }) => (isSpecial && typeof id !== 'object' ? { isSpecial: id } : id),
};

const yesNo = new Set(['Да', 'Нет']);

export class AbstractFieldBooleanFormController extends SelectionFormController<ChoiceItem, ChoiceItem> {
  readonly defaultValues = AbstractFieldBooleanFormController.getDefaultValues();

  constructor(props: SelectionFormProps<ChoiceItem>) {
    super(props, booleanItems);
    makeObservable(this, { selectedItemIsTrue: computed, onChangeValue: action.bound });
  }

  static getDefaultValues() {
    return {
      no: { id: false, text: 'Нет', color: 'blue' },
      yes: { id: true, text: 'Да', color: 'blue' },
    };
  }

  /** The options that a record's values stand for. */
  static convertServerValueToMyValue(
    field: Pick<FieldRecord, 'values'> | undefined,
    config: FieldConfig | undefined,
  ): ChoiceItem[] {
    const options = config?.settings?.options ?? [];
    return valuesOf<'boolean'>(field).flatMap(({ value }) => options.find(({ id }) => id === value) ?? []);
  }

  get selectedItemIsTrue(): boolean {
    const id = this.store.selectedItems[0]?.id;
    return id === true || id === 1;
  }

  /** A plain yes and no are drawn as a switch. */
  isUiAsSwitch(): boolean {
    const [first, second] = this.store.sections[0]?.data ?? [];
    return yesNo.has(first?.text ?? '') && yesNo.has(second?.text ?? '');
  }

  onChangeValue(value: boolean) {
    this.store.setSelectedItems([value ? this.defaultValues.yes : this.defaultValues.no]);
  }

  override checkDidChange(): boolean {
    const before = this.initData.selectedItems;
    const { selectedItems } = this.store;
    return before.length !== selectedItems.length || before[0]?.id !== selectedItems[0]?.id;
  }

  override getEntityForCreate(_mainUserId?: number, isUpdate = false): FieldEntity | undefined {
    const type = this.fieldOptions.external_id;
    const [chosen] = this.store.selectedItems;
    if (!chosen) return isUpdate ? { type, value: 0 } : undefined;
    return { type, value: typeof chosen.id === 'boolean' ? Number(chosen.id) : chosen.id };
  }

  override getClone(): AbstractFieldBooleanFormController {
    return new AbstractFieldBooleanFormController(this.getCloneProps());
  }
}
