import type { MapOffer } from '@/platform/map';
import { numberToPrettyString, SPECIAL_SYMBOLS } from '@/utils/numbers';

type Amount = number | string | null;

/** One record of a cluster search that has found few. */
export interface Offer {
  id: number;
  lat: number;
  lng: number;
  price?: Amount | { value?: Amount };
}

/** The offers at one point. */
export interface OfferGroup {
  /** The ids of the offers, joined by "&". */
  key: string;
  sumOfIds: number;
  /** The lowest price; `NaN` where none of the offers has one. */
  minPrice: number;
  count: number;
  offers: Offer[];
  lat: number;
  lng: number;
}

export interface OfferMarker extends MapOffer {
  offerIds: number[];
}

const priceOf = ({ price }: Offer) =>
  Number.parseFloat(String(typeof price === 'object' ? price?.value : price));

function groupOf(offers: Offer[]): OfferGroup {
  const { lat, lng } = offers[0]!;
  const prices = offers.map(priceOf).filter(Number.isFinite);
  return {
    key: offers.map(({ id }) => id).join('&'),
    sumOfIds: offers.reduce((sum, { id }) => sum + id, 0),
    minPrice: prices.length > 0 ? Math.min(...prices) : Number.NaN,
    count: offers.length,
    offers,
    lat,
    lng,
  };
}

/** One group for each exact position, in the order of their first offers. */
export function joinOffers(offers: readonly Offer[]): OfferGroup[] {
  const byPosition = new Map<string, Offer[]>();
  for (const offer of offers) {
    const position = `${offer.lat},${offer.lng}`;
    byPosition.set(position, [...(byPosition.get(position) ?? []), offer]);
  }
  return [...byPosition.values()].map(groupOf);
}

/** Decimals are cut, not rounded: 2 299 999 is "2,29 млн". */
function shortPrice(price: number) {
  if (price < 1e6) return numberToPrettyString(price);
  const [divisor, unit] = price < 1e9 ? [1e6, 'млн'] : [1e9, 'млрд'];
  const hundredths = Math.floor(price / (divisor / 100));
  const amount = hundredths < 100 * 100 ? hundredths / 100 : Math.floor(hundredths / 100);
  return `${String(amount).replace('.', ',')} ${unit}`;
}

function titleOf({ minPrice, count }: OfferGroup) {
  if (Number.isNaN(minPrice)) return 'Без цены';
  const price = `${shortPrice(Math.round(minPrice))} ${SPECIAL_SYMBOLS.ruble}`;
  return count > 1 ? `${count} от ${price}` : price;
}

export const offerMarker = (group: OfferGroup): OfferMarker => ({
  lng: group.lng,
  lat: group.lat,
  key: group.key,
  offerIds: group.offers.map(({ id }) => id),
  title: titleOf(group),
});
