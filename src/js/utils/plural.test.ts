/** @jest-environment node */
import { PLURAL_FORMS_CONSTANTS, pluralForm, pluralTitleByAlias } from './plural';

test.each([
  ['год', [1, 21, 101, 1001]],
  ['года', [2, 4, 22, 102, 2.5]],
  ['лет', [0, 5, 11, 12, 14, 25, 111, 112, 114, -1, -2, 1.5, 21.5]],
])('%s stands after %j', (form, counts) => {
  for (const count of counts) expect(pluralForm(count, PLURAL_FORMS_CONSTANTS.years)).toBe(form);
});

test('an application without counted records has no word', () => {
  expect(pluralTitleByAlias('bid')?.[0]).toBe('заявку');
  expect(pluralTitleByAlias('favorite')).toBeUndefined();
  expect(pluralTitleByAlias('constructor')).toBeUndefined();
});
