import { convertFloatToString, convertStringToFloat } from '@/utils/amount';

/** The parts of an amount or percentage field that the effects use. */
export interface PriceField {
  readonly isFocused: boolean;
  setValue(text: string): void;
}

export type PriceFieldId =
  | 'price'
  | 'commission'
  | 'commission_percent'
  | 'commission_partner'
  | 'commission_partner_per'
  | 'price_quad_meter'
  | 'total_area'
  | 'price_hundred'
  | 'sq_plot';

/** The fields of a form and their texts. Undefined if the form does not have them. */
export type PriceInputs = { [Id in PriceFieldId as `${Id}_value`]?: string } & {
  [Id in PriceFieldId as `${Id}_field`]?: PriceField;
};

/** From this number on, numbers are written with an exponent, which inputs do not accept. */
const TOO_LARGE = 1e21;

const read = (text = '') => convertStringToFloat(text);

/** Writes a result, but not to a focused field, and not after an empty operand or a division by zero. */
function write(target: PriceField | undefined, result: number, digits?: number) {
  if (!target || target.isFocused) return;
  if (Math.abs(result) < TOO_LARGE) target.setValue(convertFloatToString(result, digits));
}

export function commissionPercentReactionEffect(form: PriceInputs) {
  write(form.commission_percent_field, (read(form.commission_value) / read(form.price_value)) * 100);
}

export function commissionReactionEffect(form: PriceInputs) {
  if (!form.commission_percent_field?.isFocused) return;
  write(form.commission_field, (read(form.price_value) * read(form.commission_percent_value)) / 100, 0);
}

export function commissionPartnerReactionEffect(form: PriceInputs) {
  const amount = (read(form.commission_partner_per_value) * read(form.commission_value)) / 100;
  write(form.commission_partner_field, amount);
}

export function commissionPartnerPercentReactionEffect(form: PriceInputs) {
  if (!form.commission_partner_field?.isFocused) return;
  const percent = (read(form.commission_partner_value) / read(form.commission_value)) * 100;
  write(form.commission_partner_per_field, percent);
}

export function priceQuadMeterReactionEffect(form: PriceInputs) {
  write(form.price_quad_meter_field, read(form.price_value) / read(form.total_area_value));
}

export function priceReactionFromQuadMeterEffect(form: PriceInputs) {
  if (form.price_quad_meter_field?.isFocused)
    writePrice(form, form.price_quad_meter_value, form.total_area_value);
}

export function priceHundredReactionEffect(form: PriceInputs) {
  write(form.price_hundred_field, read(form.price_value) / read(form.sq_plot_value));
}

export function priceReactionFromHundredEffect(form: PriceInputs) {
  if (form.price_hundred_field?.isFocused) writePrice(form, form.price_hundred_value, form.sq_plot_value);
}

/** Only for a unit price that is being typed: a calculated one is rounded, and would change the price. */
function writePrice(form: PriceInputs, unitPrice: string | undefined, area: string | undefined) {
  if (read(area) > 0) write(form.price_field, read(unitPrice) * read(area));
}
