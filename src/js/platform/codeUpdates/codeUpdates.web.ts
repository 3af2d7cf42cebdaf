import { wait } from '@/utils/wait';
import { settings } from '../device';
import type { CodeUpdateListeners } from './types';

// A web page is always current: there is nothing to fetch or to restart.
export const codeUpdates = {
  async sync({ onStatus, onProgress }: CodeUpdateListeners) {
    for (const report of settings.codeUpdates ?? [{ status: 'upToDate' as const }]) {
      if (report.after) await wait(report.after);
      if (report.status) onStatus(report.status);
      if (report.progress) onProgress(report.progress);
      if (report.fails) throw new Error('The update check failed');
    }
  },
  restart: async () => false,
};
