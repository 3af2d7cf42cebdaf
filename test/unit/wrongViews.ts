import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { type AbstractFilterFormController, fieldView } from '@/eav/forms';
import { CrashAnalyticsService } from '@/services/analytics';

const eav = join(__dirname, '../../src/js/eav');

/** The faults of fields whose view was made for another type of field, or does not exist. */
export function wrongViews(fields: Iterable<AbstractFilterFormController>): string[] {
  for (const file of readdirSync(eav, { recursive: true, encoding: 'utf8' })) {
    if (/(^|[\\/])(views|stepViews)\.ts$/.test(file)) require(join(eav, file));
  }
  const report = jest.spyOn(CrashAnalyticsService, 'reportError').mockImplementation(() => {});
  for (const field of fields) fieldView(field.Component, field);
  const faults = report.mock.calls.map(([{ error }]) => error.message);
  report.mockRestore();
  return faults;
}
