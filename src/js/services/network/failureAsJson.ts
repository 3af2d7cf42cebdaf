import { asFetchError, type FetchErrorRecord } from './FetchErrorRecord';

/** The text of the toast that the network layer has just shown for this failure. */
const shownWords = ({ no_access, no_data }: FetchErrorRecord) =>
  no_access ? 'Нет доступа' : no_data ? 'Нет данных' : 'Проблемы на сервере';

/**
 * A failure with its details, for a toast. It replaces the network layer's toast, so it begins with the same
 * words. A failure without a status has only its message.
 */
export function failureAsJson(failure: unknown): string {
  const problem = asFetchError(failure);
  // Only these members: the reply itself also contains headers.
  const { status, no_access, no_data, server_error, message = shownWords(problem) } = problem;
  return status ? JSON.stringify({ message, status, no_access, no_data, server_error }) : message;
}
