import {
  AbstractFilterFormController,
  type FieldEntity,
  type FieldViewName,
  type FormProps,
  TextFieldStore,
} from '@/eav/forms';
import { getEntityForCreate } from '../store';

interface Props {
  formProps: FormProps;
  storeProps: { value: string };
  Component?: FieldViewName;
}

/** Finds records by one text. The form's field of this name is a different class: it has rows. */
export class AbstractFieldTextFormController extends AbstractFilterFormController<TextFieldStore> {
  readonly initData: Props['storeProps'];

  constructor({ formProps, storeProps, Component }: Props) {
    super({ formProps }, new TextFieldStore(storeProps));
    this.initData = { value: this.store.value };
    this.Component = Component;
    this.ChipComponent = 'ChipFilterFieldTextComponent';
  }

  override getFilterValues() {
    return this.store.getFilterValues();
  }

  override getFilterViewState() {
    const { value } = this.store;
    return value.trim() ? [value] : null;
  }

  override checkDidChange(): boolean {
    return this.store.value !== this.initData.value;
  }

  override toInitData() {
    this.store.setValue(this.initData.value);
  }

  override getEntityForCreate(mainUserId?: number): FieldEntity | undefined {
    const { store, formOptions, fieldOptions } = this;
    return getEntityForCreate({ store, formOptions, fieldOptions, mainUserId });
  }

  override getClone(): AbstractFieldTextFormController {
    return new AbstractFieldTextFormController({
      formProps: this.getFormProps(),
      storeProps: this.store.getITextValue,
      Component: this.Component,
    });
  }
}
