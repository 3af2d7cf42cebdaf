import { CrashAnalyticsService } from '@/services/analytics';
import { AbstractFieldNumberFormController } from './controllers/AbstractFieldNumberFormController';
import { AbstractFieldTextFormController } from './controllers/AbstractFieldTextFormController';
import { AbstractFilterFormController } from './controllers/AbstractFilterFormController';
import { fieldView, registerFieldViews } from './fieldViews';

const report = jest.spyOn(CrashAnalyticsService, 'reportError').mockImplementation(() => {});
const reported = () => report.mock.calls.map(([{ error }]) => error.message);

beforeEach(() => report.mockClear());

test('a name without a view is reported once; a field that names none is not', () => {
  for (const name of [undefined, 'InformationString', 'InformationString'] as const) fieldView(name);
  expect(reported()).toEqual([expect.stringContaining('InformationString')]);
});

test('a field that its view cannot show gets a view of its own kind, and is reported', () => {
  const NumberView = () => null;
  const TextView = () => null;
  registerFieldViews({ FormNumberComponent: NumberView }, AbstractFieldNumberFormController);
  registerFieldViews({ FormTextComponent: TextView }, AbstractFieldTextFormController);
  const props = AbstractFilterFormController.getRandomConstructorProps({ key: 'year' });
  const year = new AbstractFieldTextFormController({ ...props, storeProps: {} });
  expect(fieldView('FormTextComponent', year)).toBe(TextView);
  expect(reported()).toEqual([]);
  expect(fieldView('FormNumberComponent', year)).toBe(TextView);
  expect(reported()).toEqual([expect.stringContaining('"year"')]);
});
