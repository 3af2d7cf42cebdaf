import { action, computed, makeObservable, observable } from 'mobx';
import type { Currency } from '@/eav/model';
import { plainAmount } from '@/utils/amount';
import { numberToPrettyStringFixed } from '@/utils/numbers';
import { CurrencyInputModel } from '../inputs/CurrencyInputModel';

/** An amount as the platform sends it; a `MoneyValue` may stand in its place. */
export interface IMoneyValue {
  value?: number | string | null;
  currency?: Currency | null;
  placeholder?: string;
}

// Adding 0 turns -0 into 0.
const numberOf = (text: string | undefined) => Number(MoneyValue.formatString(text)) + 0;

/** An amount while it is edited, with its currency. */
export class MoneyValue extends CurrencyInputModel {
  currency: Currency;

  constructor({ value, currency, placeholder }: IMoneyValue = {}) {
    super({ value: String(value ?? ''), placeholder });
    this.currency = currency ?? MoneyValue.getDefaultCurrency();
    makeObservable(this, {
      currency: observable.ref,
      selected: computed,
      setCurrency: action.bound,
    });
  }

  static getDefaultCurrency(): Currency {
    return { iso_id: 'RUB', sign: '₽', title: 'Рубль' };
  }

  /** The currency of fields that are shown without one. */
  static getEmptyCurrency(): Currency {
    return { iso_id: 'EMPTY', sign: '', title: '' };
  }

  static getKey(value: MoneyValue): string {
    return value.currency.iso_id;
  }

  /** The amount in plain form, as it is sent. */
  static formatString(text: string | undefined): string {
    return text === undefined ? '0' : plainAmount(text);
  }

  static print({ value, currency }: { value?: string; currency?: Currency | null }): string {
    const suffix = ` ${currency?.sign ?? 'Без валюты'}`;
    return numberToPrettyStringFixed(MoneyValue.formatString(value), 3, 'Без цены', ',', suffix);
  }

  /** An empty amount is the same as zero. */
  static isSame(first: MoneyValue | undefined, second: MoneyValue | undefined): boolean {
    const iso = (money: MoneyValue | undefined) =>
      (money?.currency ?? MoneyValue.getDefaultCurrency()).iso_id;
    return iso(first) === iso(second) && Object.is(numberOf(first?.value), numberOf(second?.value));
  }

  get selected(): boolean {
    return plainAmount(this.value) !== '';
  }

  /** Not a number while the amount is empty. */
  getNumber(): number {
    return Number.parseFloat(MoneyValue.formatString(this.value));
  }

  setValue(text: string) {
    this.onChangeText(text);
  }

  setCurrency(currency: Currency) {
    this.currency = currency;
  }

  override getClone(): MoneyValue {
    return new MoneyValue(this);
  }
}
