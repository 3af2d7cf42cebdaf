import { CrashAnalyticsService } from '@/services/analytics';
import { fieldView } from './fieldViews';

test('a name without a view is reported once; a field that names none is not', () => {
  const reports = jest.spyOn(CrashAnalyticsService, 'reportError');
  for (const name of [undefined, 'InformationString', 'InformationString'] as const) fieldView(name);
  expect(reports.mock.calls.map(([{ error }]) => error.message)).toEqual([
    expect.stringContaining('InformationString'),
  ]);
});
