/*
 * Shares through the browser's own sheet; a cancelled share rejects.
 */
import type { Sharing } from './types';

export const sharing: Sharing = {
  async shareLink(link) {
    if (!navigator.share) return false;
    await navigator.share(link);
    return true;
  },
};
