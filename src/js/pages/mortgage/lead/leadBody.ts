/*
 * Builds the body of a mortgage lead from the calculator's payload, the bid and the lead form. The
 * credit is worked out here from the price and the down payment, the property type is translated
 * into a realty category, and the bid adds links to itself and its agent. The people come from the
 * form as they are, while the note is formatted first.
 */
import {
  EMLCategoryRealtyIds as Category,
  EMortgageLeadFields as Lead,
} from '@/configs/mortgage-lead/constants';
import { MoneyValue } from '@/eav/forms';
import type { EavModel } from '@/eav/model';
import { amountOf, type PreCalculatePayload, EMPPropertyTypeIds as Property } from '../model';
import { formatNoteString } from './note';

/**
 * The keys are typed as unknown so that an id of any type from the payload can be looked up
 * without a cast.
 */
const categories = new Map<unknown, Category>([
  [Property.purpose_room, Category.room],
  [Property.purpose_country_house, Category.house],
  [Property.purpose_build_house, Category.house],
  [Property.purpose_build_house_comp, Category.house],
  [Property.purpose_garage, Category.garage],
  [Property.purpose_commercial, Category.commercial],
  [Property.purpose_plot_of_land, Category.land],
]);

/** Everything else counts as a flat, even a finished house. */
export const changeMPPTIdToMLCRid = (propertyType: unknown) => categories.get(propertyType) ?? Category.flat;

function getEntityFromBid(bid: EavModel | undefined) {
  // An empty object spreads to nothing, so a lead made without a bid simply has no link to one.
  if (!bid) return {};
  // A bid may have no agent; the customer's link is then sent alone.
  const agent = bid.getField('agent')?.getMainValue<'relation'>()?.value;
  return {
    [Lead.lead_on_customer]: { relation_alias: 'bid', relation_id: bid.id },
    ...(agent && { [Lead.agent_by_customer]: { relation_alias: agent.app.alias, relation_id: agent.id } }),
  };
}

interface LeadParts {
  /** The price and the credit of the request, even if the offers were adjusted later. */
  payload: PreCalculatePayload;
  creditTypeValueId: number | string;
  bidModel?: EavModel;
  /** Broker, client and note as the form has them. */
  entity: Record<string, unknown>;
}

/**
 * The note is separated from the entity because it needs formatting; the rest is spread after the
 * computed values and would win over an equal key.
 */
export function leadBody({ payload, creditTypeValueId, bidModel, entity: { note, ...people } }: LeadParts) {
  const { iso_id: currency_id } = MoneyValue.getDefaultCurrency();
  const { property_price, initial_payment, own_funds, maternal_capital_sum } = payload;
  // The calculator sends either a down payment or the sums behind it. Own funds of 350 and a
  // capital of 400 make 750 when initial_payment is missing. A down payment that is present is
  // used alone, so nothing is counted twice.
  const down =
    initial_payment === undefined
      ? amountOf(own_funds) + amountOf(maternal_capital_sum)
      : amountOf(initial_payment);
  // Rounding to two decimals removes floating-point remainders, and the lower limit of 0 covers a
  // down payment above the price.
  const credit = Math.max(0, Number((amountOf(property_price) - down).toFixed(2)));
  return {
    [Lead.price_object]: { currency_id, value: property_price },
    [Lead.size_credit]: { currency_id, value: credit },
    [Lead.category_realty]: {
      relation_alias: Lead.category_object,
      relation_id: changeMPPTIdToMLCRid(payload.property_type_id),
    },
    [Lead.credit_type]: creditTypeValueId,
    ...getEntityFromBid(bidModel),
    ...people,
    [Lead.note]: typeof note === 'string' ? formatNoteString(note) : undefined,
  };
}
