import { reportFault } from '@/services/analytics';
import { localNotifyService } from '@/services/toasts';
import { asFetchError, isOwnFault } from './FetchErrorRecord';

/** Reports a failure that the network layer has left to its caller: a lost connection or, given its text, a refusal. */
export function tellFailure(failure: unknown, refused?: string): void {
  if (isOwnFault(failure)) reportFault('Told as an internal error', failure);
  const { attribute_json, message } = asFetchError(failure);
  const text = attribute_json ? refused : message;
  if (text) void localNotifyService.showError(text);
}
