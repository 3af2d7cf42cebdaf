import { WordedError } from '@/utils/WordedError';
import { crashReports } from '../crashReports';
import { ask } from './ask';
import { dropGaps } from './dropGaps';
import { reachable } from './reachable';

export { followClock, platformNow } from './clock';
export { whenReachable } from './whenReachable';
export { reachable };

/** The server could not be reached, or the connection broke off. */
export class ConnectionError extends WordedError {
  constructor() {
    super('Нет соединения с сервером, проверьте интернет');
  }
}

/** The server has answered, but not in the form that was agreed. */
export class UnreadableReplyError extends WordedError {
  constructor() {
    super('Не удалось прочитать ответ сервера');
  }
}

/** Phone and browser report an abort differently. */
export function isAbortError(error: unknown): boolean {
  const { name, message } = (error ?? {}) as Partial<Error>;
  return name === 'AbortError' || message === 'Aborted';
}

/** A time limit aborts a request, too: only the caller's own signal tells whether the caller has done it. */
const abortOr = (failure: Error, signal: AbortSignal | null | undefined) =>
  signal?.aborted ? Object.assign(new Error('Aborted'), { name: 'AbortError' }) : failure;

/** `fetch`, with failures whose messages can be shown to the user. */
export async function send(url: string, init?: RequestInit): Promise<Response> {
  try {
    return await ask(reachable(url), init);
  } catch {
    throw abortOr(new ConnectionError(), init?.signal);
  }
}

export async function readJson<T>(reply: Response, signal?: AbortSignal): Promise<T> {
  let answer: T;
  try {
    answer = await reply.json();
  } catch {
    throw abortOr(new UnreadableReplyError(), signal);
  }
  if (dropGaps(answer))
    crashReports.recordError(new Error('An answer has empty places in its lists'), 'Fault');
  return answer;
}
