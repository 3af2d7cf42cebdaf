import { asFetchError } from '@/services/network';
import { localNotifyService } from '@/services/toasts';

/** Tells the user of a lost connection; of a refusal the network layer has told by itself. */
export function tellFailure(failure: unknown): void {
  const { message } = asFetchError(failure);
  if (message) void localNotifyService.showError(message);
}
