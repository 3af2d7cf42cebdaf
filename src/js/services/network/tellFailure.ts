import { localNotifyService } from '@/services/toasts';
import { asFetchError } from './FetchErrorRecord';

/** Tells of a failure that the network layer has left to its caller: a lost connection or, given its text, a refusal. */
export function tellFailure(failure: unknown, refused?: string): void {
  const { attribute_json, message } = asFetchError(failure);
  const text = attribute_json ? refused : message;
  if (text) void localNotifyService.showError(text);
}
