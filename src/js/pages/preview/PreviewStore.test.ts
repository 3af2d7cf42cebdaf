/** @jest-environment node */
import type { CodeUpdateListeners, CodeUpdateStatus } from '@/platform/codeUpdates';
import { crashReports } from '@/platform/crashReports';
import { PreviewStore } from './PreviewStore';

jest.mock('./startSession', () => ({ startSession: jest.fn() }));

const errors = () => crashReports.records.filter((entry) => 'error' in entry).length;

test.each<{
  case: string;
  statuses: CodeUpdateStatus[];
  fails?: boolean;
  restarts?: boolean;
  starts: number;
  reports: number;
}>([
  { case: 'current code', statuses: ['checkingForUpdate', 'upToDate'], starts: 1, reports: 0 },
  { case: 'a failure told twice', statuses: ['unknownError'], fails: true, starts: 1, reports: 2 },
  { case: 'a failed check', statuses: ['checkingForUpdate'], fails: true, starts: 1, reports: 1 },
  {
    case: 'new code',
    statuses: ['downloadingPackage', 'updateInstalled'],
    restarts: true,
    starts: 0,
    reports: 0,
  },
  { case: 'new code that waits', statuses: ['updateInstalled'], restarts: false, starts: 1, reports: 0 },
  { case: 'a check that ends in between', statuses: ['installingUpdate'], starts: 1, reports: 0 },
])('$case', async ({ statuses, fails, restarts = false, starts, reports }) => {
  const before = errors();
  const start = jest.fn();
  const sync = async ({ onStatus }: CodeUpdateListeners) => {
    statuses.forEach(onStatus);
    if (fails) throw new Error('offline');
  };
  await new PreviewStore({ sync, restart: async () => restarts }, start).run();
  expect(start).toHaveBeenCalledTimes(starts);
  expect(errors() - before).toBe(reports);
});
