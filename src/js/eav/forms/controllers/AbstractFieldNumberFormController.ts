import { makeObservable, observable } from 'mobx';
import { plainAmount } from '@/utils/amount';
import { type PluralForms, pluralForm } from '@/utils/plural';
import type { FieldEntity } from '../entity';
import type { FieldViewName } from '../fieldViews';
import type { FormProps } from '../formProps';
import { AbstractTextInputWithModelModel } from '../inputs/AbstractTextInputWithModelModel';
import { CurrencyInputModel } from '../inputs/CurrencyInputModel';
import { IntegerInputModel } from '../inputs/IntegerInputModel';
import { TextFieldWithModelStore } from '../inputs/TextFieldWithModelStore';
import type { NumberRange } from './AbstractFieldMoneyFormController';
import { AbstractFilterFormController } from './AbstractFilterFormController';

interface NumberFormProps {
  formProps: FormProps;
  /** The number as text, "" for none. */
  storeProps: { value?: string };
  Component?: FieldViewName;
  range?: NumberRange;
  /** A unit shown after the value; one in words takes the form that the number asks for. */
  measurement?: string | PluralForms;
}

function makeInput({ formProps, storeProps }: NumberFormProps): AbstractTextInputWithModelModel {
  const { appearance, formOptions } = formProps;
  const props = { ...storeProps, placeholder: appearance.placeholder, editable: formOptions.editable };
  const { delimiter } = appearance.numberTextInputProps ?? {};
  if (formOptions.type === 'integer') return new IntegerInputModel({ ...props, delimiter });
  if (formOptions.type === 'decimal') return new CurrencyInputModel(props);
  return new AbstractTextInputWithModelModel(props);
}

const numberOf = (text: string) => Number(plainAmount(text));

export class AbstractFieldNumberFormController extends AbstractFilterFormController<TextFieldWithModelStore> {
  initData: { value: string };
  readonly range: NumberRange | undefined;
  private readonly unit: string | PluralForms | undefined;

  constructor(props: NumberFormProps) {
    super(props, new TextFieldWithModelStore({ model: makeInput(props) }));
    // The number as first shown, since the input may shorten a stored one.
    this.initData = { value: this.store.value };
    this.range = props.range;
    this.unit = props.measurement;
    this.Component = props.Component;
    makeObservable(this, { initData: observable.ref });
  }

  get measurement(): string | undefined {
    return typeof this.unit === 'object' ? pluralForm(this.getNumber(), this.unit) : this.unit;
  }

  /** 0 for an empty field. */
  getNumber(): number {
    return numberOf(this.store.value);
  }

  override setEditable(editable: boolean) {
    super.setEditable(editable);
    this.store.model.setEditable(editable);
  }

  override checkDidChange(): boolean {
    return numberOf(this.initData.value) !== this.getNumber();
  }

  override toInitData() {
    this.store.setValue(this.initData.value);
  }

  override applyChangesToInit() {
    this.initData = { value: this.store.value };
  }

  override getEntityForCreate(): FieldEntity {
    const number = Number.parseFloat(plainAmount(this.store.value));
    return { type: this.fieldOptions.external_id, value: Number.isNaN(number) ? null : number };
  }

  override getClone(): AbstractFieldNumberFormController {
    const { store, Component, range, unit } = this;
    return new AbstractFieldNumberFormController({
      formProps: this.getFormProps(),
      storeProps: { value: store.value },
      Component,
      range,
      measurement: unit,
    });
  }
}
