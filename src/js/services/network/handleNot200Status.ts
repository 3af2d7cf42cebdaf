import { CrashAnalyticsService } from '@/services/analytics';
import { localNotifyService } from '@/services/toasts';
import { type AttributeErrors, throwFetchError } from './FetchErrorRecord';

const DOMAIN = 'Network';

/** Requests do not wait for the toast, and if it cannot be shown, their failure still reaches the caller. */
const showError = (text: string) => void localNotifyService.showError(text).catch(() => {});

export function handle403Error(response: Response): never {
  showError('Нет доступа');
  return throwFetchError({ response, status: 403, no_access: true });
}

export function handle404Error(response: Response): never {
  showError('Нет данных');
  return throwFetchError({ response, status: 404, no_data: true });
}

/** No toast: the form that asked marks its fields. */
export function handle422Error(response: Response, attribute_json: AttributeErrors): never {
  return throwFetchError({ response, status: 422, attribute_json });
}

/** The path without its query, which may hold private search terms. */
const pathOf = (url: string) => url.replace(/^[a-z]+:\/\/[^/]*/i, '').replace(/[?#].*$/, '');

export function handleOtherError(status: number, response: Response): never {
  const text = JSON.stringify({ status, path: pathOf(response.url) });
  CrashAnalyticsService.log({ str: text, domain: DOMAIN });
  CrashAnalyticsService.reportError({ error: new Error(text), domain: DOMAIN });
  showError('Проблемы на сервере');
  return throwFetchError({ response, status, server_error: true });
}

/** Rejects the request, and shows a toast for every status but 422. */
export function handleNot200Status(status: number, response: Response, body: AttributeErrors): never {
  if (status === 403) return handle403Error(response);
  if (status === 404) return handle404Error(response);
  if (status === 422) return handle422Error(response, body);
  return handleOtherError(status, response);
}
