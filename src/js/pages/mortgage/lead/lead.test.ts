/** @jest-environment node */
import { type AbstractFieldRelationFormController, FormSave } from '@/eav/forms';
import { EAVInitApplicationData, EavModel } from '@/eav/model';
import { NavigationService } from '@/services/navigation';
import { localNotifyService } from '@/services/toasts';
import { aRecord, aRelation, initDataOf } from '../../../../../local-platform/samples';
import { signedInPlatform } from '../../../../../test/unit/platform';
import type { PreCalculateMetaInfo } from '../model';
import { anOffer } from '../model/sampleOffer';
import { changeMPPTIdToMLCRid, leadBody } from './leadBody';
import { makeLeadStore } from './leadSteps';
import { MPSelectedBankOffersListModel } from './MPSelectedBankOffersListModel';
import { getFormattedValues } from './note';

/**
 * Only the city is filled in, which is all that the tested note takes from this object.
 */
const preCalculateMetaInfo = { cityName: 'Москва' } as PreCalculateMetaInfo;

test('the note tells each offer, the sums of the capital only where it is used', () => {
  // This offer has the capital flag but no own funds, so the note has to print a zero for them.
  const withCapital = anOffer({
    programme: { life_insurance: 0.5 },
    applied_ratios: ['life_insurance'],
    payload: { use_maternal_capital: true, maternal_capital_sum: '1000000' },
  });
  // Splits the note at the line between offers, so the blocks can be compared one by one.
  const blocks = getFormattedValues([anOffer(), withCapital], preCalculateMetaInfo).split(
    '\n\n-------------------\n\n',
  );
  // The first offer does not use the capital, so its block goes from the down payment straight to
  // the discounts. The figures agree with each other: 5 000 000 − 1 000 000 = 4 000 000.
  expect(blocks[0]!.split('\n')).toEqual([
    'Банк - Причал',
    'Срок кредита - 20',
    'Город приобретения - Москва',
    'Стоимость недвижимости - 5000000',
    'Сумма кредита - 4 000 000',
    'Платеж в месяц - 61 732',
    'Ставка - 18.5',
    'Ставка с учетом скидки - 18.0',
    'Первоначальный взнос - 1 000 000',
    'Примененные скидки - Без скидок',
  ]);
  expect(blocks[1]!.split('\n').slice(-3)).toEqual([
    'Размер собственный средств - 0',
    'Сумма мат. капитала - 1000000',
    'Примененные скидки - life_insurance',
  ]);
});

// The first case guards against floating-point remainders: 5000000.1 − 1000000.2 has to give
// exactly 3999999.9. In the second the down payment exceeds the price, and −100 is raised to 0.
// The third has no down payment, so the capital of 600000 is subtracted instead.
test.each([
  { payload: { property_price: '5000000.1', initial_payment: '1000000.2' }, credit: 3_999_999.9 },
  { payload: { property_price: '100', initial_payment: '200' }, credit: 0 },
  { payload: { property_price: '5000000', maternal_capital_sum: '600000' }, credit: 4_400_000 },
])('the credit of $payload is $credit', ({ payload, credit }) => {
  // An entity without a note gives an undefined note, not an empty text.
  const body = leadBody({ payload, creditTypeValueId: 1, entity: {} });
  expect([body.size_credit.value, body.note]).toEqual([credit, undefined]);
});

test('property types become categories', () => {
  // 12 and the unknown 99 both end as 1, the category used when the map has no entry.
  expect([2, 10, 12, 13, 7, 8, 99].map(changeMPPTIdToMLCRid)).toEqual([2, 3, 1, 5, 9, 8, 1]);
});

test("of a bid's two clients both are offered and none is chosen", () => {
  // The sample bid starts with one client, and the second is pushed into the same field to reach
  // the case of several known people.
  const bid = aRecord('bid', { client: 1 });
  bid.fields
    .find(({ external_id }: { external_id: string }) => external_id === 'client')
    .values.push(aRelation('contact', { id: 2 }));
  const inputs = { bankOffers: [anOffer()], preCalculateMetaInfo, bidModel: new EavModel(bid) };
  const store = makeLeadStore(inputs, new EAVInitApplicationData(initDataOf('mortgage-lead')), []);
  const client = store.mapFields.get('client') as AbstractFieldRelationFormController;
  // Both clients have moved from the selection into one list section.
  expect(client.store.sections.map(({ key, data }) => [key, data.length])).toEqual([['static', 2]]);
  // The steps are offers, broker, client and note, so index 2 is the client. It is required and
  // was cleared, hence the step is not complete.
  expect(store.blocks[2]!.blocks.isRequiredFieldsSelected).toBe(false);
});

// The first case is a user who is still on the form: the modals close and the card opens. In the
// second the user has left, so only the form's modal is dismissed and nothing opens.
test.each([
  { isInUse: true, closed: ['all'], opened: 1 },
  { isInUse: false, closed: ['lead'], opened: 0 },
])('a lead that is made closes and opens screens only for whoever waits ($isInUse)', async (one) => {
  await signedInPlatform();
  const closed: string[] = [];
  jest.spyOn(NavigationService, 'isInUse').mockReturnValue(one.isInUse);
  // Both stubs write to one list, which shows which kind of closing was used and that it happened
  // once.
  jest.spyOn(NavigationService, 'dismissAllModals').mockImplementation(async () => void closed.push('all'));
  jest.spyOn(NavigationService, 'dismissModal').mockImplementation(async (id) => void closed.push(id));
  jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
  const reply = { data: aRecord('mortgage-lead') };
  // The saver is replaced with a ready success, so the body is never built and the test covers
  // only what follows a save.
  jest.spyOn(FormSave.prototype, 'create').mockResolvedValue({ outcome: 'saved', reply });
  const onNewLeadModel = jest.fn();
  const inputs = { componentId: 'lead', bankOffers: [anOffer()], preCalculateMetaInfo, onNewLeadModel };
  const model = new MPSelectedBankOffersListModel(inputs);
  // Has to come before create, which returns at once while there is no store.
  await model.init();
  await model.create();
  expect([closed, onNewLeadModel.mock.calls.length]).toEqual([one.closed, one.opened]);
});
