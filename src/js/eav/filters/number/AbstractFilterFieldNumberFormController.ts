import { reaction } from 'mobx';
import {
  AbstractFilterFormController,
  AbstractTextInputWithModelModel,
  CurrencyInputModel,
  type FieldViewName,
  type FormProps,
  IntegerInputModel,
} from '@/eav/forms';
import { convertStringToFloat, plainAmount } from '@/utils/amount';
import { numberToPrettyString } from '@/utils/numbers';
import { TextFieldRangeStore } from './TextFieldRangeStore';

interface Ends<V> {
  from: V;
  to: V;
}

interface Props {
  formProps: FormProps;
  /** Both ends of the range as texts; a single number is in `from`. */
  storeProps: Ends<string>;
  Component?: FieldViewName;
}

const inputModels: Partial<Record<string, typeof AbstractTextInputWithModelModel>> = {
  integer: IntegerInputModel,
  decimal: CurrencyInputModel,
  money: CurrencyInputModel,
};

const getTextModelForStore = ({ formProps }: Props, value: string): AbstractTextInputWithModelModel => {
  const { placeholder, numberTextInputProps } = formProps.appearance;
  const InputModel = inputModels[formProps.formOptions.type] ?? AbstractTextInputWithModelModel;
  return new InputModel({ value, placeholder, delimiter: numberTextInputProps?.delimiter });
};

/** Finds records by a number, or by a range of which either end may be open. */
export class AbstractFilterFieldNumberFormController extends AbstractFilterFormController<TextFieldRangeStore> {
  readonly initData: Ends<string>;

  constructor(props: Props) {
    const { formProps, storeProps } = props;
    const { multiple } = formProps.formOptions;
    const { delimiter = ' ' } = formProps.appearance.numberTextInputProps ?? {};
    super(
      { formProps },
      new TextFieldRangeStore({
        from: getTextModelForStore(props, storeProps.from),
        to: getTextModelForStore(props, storeProps.to),
        multiple,
        parser: (text) => numberToPrettyString(plainAmount(text)).replaceAll(' ', delimiter),
      }),
    );
    this.initData = storeProps;
    this.Component = props.Component;
    this.ChipComponent = 'ChipStandardFilterNumberComponent';
    if (multiple) {
      // Both inputs show this error, so it is not set with `setError`, which would give it to a single row.
      reaction(
        () => this.wrongOrder,
        (value) => {
          this.error = { ...this.error, value };
        },
        { fireImmediately: true },
      );
    }
  }

  override getFilterValues() {
    const { from, to } = this.numbers;
    if (from === undefined && to === undefined) return null;
    if (!this.store.multiple) return [from];
    return [{ ...(from !== undefined && { from }), ...(to !== undefined && { to }) }];
  }

  override getFilterViewState() {
    const values = this.getFilterValues();
    return this.store.multiple ? (values?.[0] ?? null) : values;
  }

  formatValueToUpload(text: string): number {
    return convertStringToFloat(text);
  }

  override checkDidChange(): boolean {
    // The input formats a stored number, which does not count as a change.
    const plain = ({ from, to }: Ends<string>) =>
      [from, to].map((text) => text && this.formatValueToUpload(text)).join();
    return plain(this.texts) !== plain(this.initData);
  }

  override toInitData() {
    this.store.from.setValue(this.initData.from);
    this.store.to.setValue(this.initData.to);
  }

  override getClone(): AbstractFilterFieldNumberFormController {
    return new AbstractFilterFieldNumberFormController({
      formProps: this.getFormProps(),
      storeProps: this.texts,
      Component: this.Component,
    });
  }

  private get texts(): Ends<string> {
    return { from: this.store.from.value, to: this.store.to.value };
  }

  /** A text without digits, such as a single minus, sets no limit. */
  private get numbers(): Ends<number | undefined> {
    const read = (text: string) => {
      const number = this.formatValueToUpload(text);
      return Number.isNaN(number) ? undefined : number;
    };
    return { from: read(this.texts.from), to: read(this.texts.to) };
  }

  private get wrongOrder(): string | undefined {
    const { from, to } = this.numbers;
    return from !== undefined && to !== undefined && from > to ? 'Должно быть меньше' : undefined;
  }
}
