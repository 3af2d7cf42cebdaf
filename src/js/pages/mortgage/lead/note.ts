/*
 * Turns offers into a plain-text note for the broker and that text into HTML. Each offer becomes a
 * block of "label - value" lines, built from the offer's current state and the client's data, and
 * a dashed line separates the blocks. The HTML step works on any text: it splits at line breaks
 * and escapes each line before wrapping it in a paragraph.
 */
import { escapeHtml } from '@/utils/html';
import { amountOf, type MortgageProgramCalculateModel, type PreCalculateMetaInfo } from '../model';

/** The text of an offer for the broker. */
export function formatBankOfferToStr(
  offer: MortgageProgramCalculateModel,
  client: PreCalculateMetaInfo,
): string {
  const { withCapital, own_funds, maternal_capital_sum } = offer.terms;
  // Without capital both sums are undefined, so the filter below drops their lines. With capital
  // an empty sum counts as 0, and its line stays.
  const capitalPart = (sum: string | undefined) => (withCapital ? Math.round(amountOf(sum)) : undefined);
  const discounts = offer.availableDiscounts.filter(({ selected }) => selected).map(({ title }) => title);
  const lines: [label: string, value: string | number | undefined][] = [
    ['Банк', offer.title],
    ['программа кредитования', offer.subtitle],
    ['Срок кредита', offer.loan_term_years],
    ['Вид кредита', client.loanTypeName],
    ['Трудоустройство', client.employmentTypeName],
    ['Подтверждение дохода', client.proofOfIncomeName],
    ['Семейное положение', client.maritalStatusName],
    ['Гражданство', client.citizenshipName],
    ['Город приобретения', client.cityName],
    ['Тип недвижимости', client.propertyTypeName],
    ['Продавец недвижимости', client.sellerTypeName],
    ['Стоимость недвижимости', Math.round(offer.total_sum)],
    ['Сумма кредита', offer.credit_sum_formatted],
    ['Платеж в месяц', offer.monthly_payment_formatted],
    ['Ставка', offer.programme.base_interest_rate.toFixed(1)],
    ['Ставка с учетом скидки', offer.rate_after_all_discounts.toFixed(1)],
    ['Первоначальный взнос', offer.initial_payment_formatted],
    ['Размер собственный средств', capitalPart(own_funds)],
    ['Сумма мат. капитала', capitalPart(maternal_capital_sum)],
    ['Примененные скидки', discounts.join(', ') || 'Без скидок'],
  ];
  // The test is strict, so the number 0 is still printed, while undefined and empty text leave no
  // line.
  return lines
    .flatMap(([label, value]) => (value === undefined || value === '' ? [] : `${label} - ${value}`))
    .join('\n');
}

export const getFormattedValues = (
  offers: readonly MortgageProgramCalculateModel[],
  client: PreCalculateMetaInfo,
) => offers.map((offer) => formatBankOfferToStr(offer, client)).join(`\n\n${'-'.repeat(19)}\n\n`);

/** The lead's card shows the note as HTML. */
export const formatNoteString = (text: string) =>
  text
    .split('\n')
    .map((line) => `<p>${escapeHtml(line)}</p>`)
    .join('');
