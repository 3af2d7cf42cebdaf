/** @jest-environment node */
import { AnalyticsService } from '@/services/analytics';
import { NavigationService } from '@/services/navigation';
import { aRecord } from '../../../../local-platform/samples';
import { ExternalObjectModel } from './ExternalObjectModel';

/**
 * Builds the model from a sample record that has just the given values, so each case shows what
 * happens when the other fields are absent.
 */
const model = (values: Parameters<typeof aRecord>[1]) =>
  new ExternalObjectModel(aRecord('external-object', values));

// Covers the gaps as well as the full line: 9.754 is rounded to 9.75, zero rooms are left out, a
// number of floors without a floor gives nothing, and a lone building type gets the capital
// letter.
test.each([
  {
    values: {
      category_realty: 1,
      rooms_total: 2,
      floor: 5,
      floors_total: 9,
      total_area: 54.3,
      living_area: 30,
      kitchen_area: 9.754,
      building_type: 1,
    },
    info: 'Квартира, 2-к, 5/9 эт., 54.3/30/9.75 кв.м, панельный',
  },
  { values: { floor: 5 }, info: '5 эт.' },
  { values: { floors_total: 9 }, info: '' },
  { values: { rooms_total: 0, total_area: 40, kitchen_area: 10 }, info: '40/10 кв.м' },
  { values: { building_type: 1 }, info: 'Панельный' },
  { values: {}, info: '' },
])('an external object is described in a line: "$info"', ({ values, info }) => {
  expect(model(values).short_info_param_text).toBe(info);
});

// With both prices present the one per square metre is used, the other serves as a fallback, and
// without either there is no text.
test('the price of a square metre comes before that of an are', () => {
  expect(model({ price_per_sqm: 100_000, price_per_are: 5 }).pricePerUnit).toMatch(/м²$/);
  expect(model({ price_per_are: 5 }).pricePerUnit).toMatch(/cот\.$/);
  expect(model({}).pricePerUnit).toBeUndefined();
});

test('whoever sees an external object can make one of the agency of it', () => {
  // The spies keep the test from opening a screen or sending an event.
  const shown = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const logged = jest.spyOn(AnalyticsService, 'logExternalObjectActionEvent').mockImplementation();
  const externalObjectModel = model({});
  // A key that is not known must open nothing.
  externalObjectModel.actions?.onKeySelected('other');
  expect(shown).not.toHaveBeenCalled();
  const [item] = externalObjectModel.actions!.sections[0]!.data;
  expect(item).toMatchObject({ title: 'Создать объект', iconName: 'Building' });
  externalObjectModel.actions?.onKeySelected(item!.key);
  // The name is written out here and not taken from the constant, so a corrected spelling in the
  // constant makes this test fail.
  expect(logged).toHaveBeenCalledWith({ action: 'crateObjectRealty' });
  expect(shown).toHaveBeenCalledWith({
    name: 'ExternalObjectCreationObjectRealtyPage',
    passProps: { externalObjectModel },
  });
});
