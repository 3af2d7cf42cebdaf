/** The server could not be reached, or the connection broke off. */
export class ConnectionError extends Error {
  constructor() {
    super('Нет соединения с сервером, проверьте интернет');
  }
}

/** The server has answered, but not in the form that was agreed. */
export class UnreadableReplyError extends Error {
  constructor() {
    super('Не удалось прочитать ответ сервера');
  }
}

/** Phone and browser word an abort differently. */
export function isAbortError(error: unknown): boolean {
  const { name, message } = (error ?? {}) as Partial<Error>;
  return name === 'AbortError' || message === 'Aborted';
}

/** `fetch`, with failures that can be shown to a person. */
export async function send(url: string, init?: RequestInit): Promise<Response> {
  try {
    return await fetch(url, init);
  } catch (error) {
    throw isAbortError(error) ? error : new ConnectionError();
  }
}

export async function readJson<T>(reply: Response): Promise<T> {
  try {
    return await reply.json();
  } catch (error) {
    throw isAbortError(error) ? error : new UnreadableReplyError();
  }
}
