/*
 * Sums up a new building for its card and its list: a short description, the flats of each size
 * and the lowest prices. All of it is read from the record's fields once, in the constructor. The
 * prices of the whole building are taken from the table of sizes, so that table has to be filled
 * first.
 */
import type { EAVFieldsWithValues, EavRecord } from '@/eav/model';
import { EavModelForCardDetail } from '@/eav/records';

/** Flats of one size. */
export interface ApartmentsInfo {
  rooms: string;
  count: number;
  minPrice: number;
  minUnitPrice: number;
}

/** The sizes of flats, each with the ending of its fields' ids. */
const sizes = [
  ['Ст.', 'studio'],
  ['1-к.', '1k'],
  ['2-к.', '2k'],
  ['3-к.', '3k'],
  ['4-к+.', '4k_plus'],
] as const;

/** The lowest known price: flats of a size may not have one yet. */
const lowest = (prices: number[]) => {
  // Zero stands for an unknown price, as number() returns it for a missing field: of 0, 5200000
  // and 4900000 the lowest is 4900000.
  const known = prices.filter((price) => price > 0);
  // Without this check Math.min of an empty list would give Infinity.
  return known.length ? Math.min(...known) : undefined;
};

export class NewBuildingsModel extends EavModelForCardDetail {
  readonly apartmentsInfo: ApartmentsInfo[];
  readonly minPrice: number | undefined;
  readonly minUnitPrice: number | undefined;
  readonly pricePerUnit: string | undefined;
  /** The developer. */
  readonly RealDevField: EAVFieldsWithValues | undefined;
  readonly AddressField: EAVFieldsWithValues | undefined;
  readonly ImagesField: EAVFieldsWithValues | undefined;

  constructor(record: EavRecord) {
    super(record);
    this.short_info_param_text = this.describe();
    // Every size gets a row, even one without flats, in the order of the table. For '1k' the count
    // is cnt_active_1k plus cnt_attach_1k.
    this.apartmentsInfo = sizes.map(([rooms, size]) => ({
      rooms,
      count: this.number(`cnt_active_${size}`) + this.number(`cnt_attach_${size}`),
      minPrice: this.number(`min_price_${size}`),
      minUnitPrice: this.number(`min_price_m2_${size}`),
    }));
    // A size with no flats may still carry a price, which must not become the building's lowest.
    const available = this.apartmentsInfo.filter(({ count }) => count > 0);
    this.minPrice = lowest(available.map(({ minPrice }) => minPrice));
    this.minUnitPrice = lowest(available.map(({ minUnitPrice }) => minUnitPrice));
    this.pricePerUnit = this.getUnitPrice();
    this.RealDevField = this.getField('real_dev');
    this.AddressField = this.getField('address');
    this.ImagesField = this.getField('images');
  }

  /**
   * Gives 0 for a missing field, an empty value or text that isn't a number, so the counts can be
   * added without checks.
   */
  private number(external_id: string) {
    return Number(this.getField(external_id)?.getMainValue<'decimal'>()?.value) || 0;
  }

  private describe() {
    const option = (external_id: string) => this.getField(external_id)?.getMainValue<'category'>()?.text;
    // Nine storeys become '9 эт.'. A zero, as number or text, is dropped, and so is a missing
    // value, which the filter below removes.
    const counted = (external_id: string, unit: string) => {
      const value = this.getField(external_id)?.getMainValue<'integer'>()?.value;
      return Number(value) === 0 ? undefined : value && `${value} ${unit}`;
    };
    return [
      option('building_material'),
      option('heating'),
      counted('number_storeys', 'эт.'),
      counted('quality_entrances', 'под.'),
    ]
      .filter(Boolean)
      .join(', ');
  }
}
