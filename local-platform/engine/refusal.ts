export type Errors = Record<string, string[] | Record<string, string[]>>;

const MESSAGES: Record<number, string> = {
  400: 'Bad Request',
  401: 'Unauthenticated.',
  403: 'This action is unauthorized.',
  404: 'Not Found',
  409: 'Conflict',
  422: 'The given data was invalid.',
  500: 'Server Error',
};

interface RefusalBody {
  message: string;
  errors?: Errors;
  /** Only in replies of the token endpoint. */
  error?: string;
  error_description?: string;
}

/** Thrown to refuse a request. The answer is created from it. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: RefusalBody = { message: MESSAGES[status] ?? 'Error' },
  ) {
    super(body.message);
  }
}

export const invalid = (errors: Errors) => new Refusal(422, { message: MESSAGES[422]!, errors });

export const REQUIRED = 'Поле обязательно для заполнения.';

/** The text under this name in a request. Refuses a request without it. */
export const requiredText = (sent: unknown, name: string) => {
  if (typeof sent !== 'string' || !sent) throw invalid({ [name]: [REQUIRED] });
  return sent;
};

const LONGEST_MESSAGE = 4000;

/** Refuses a chat's message that is too long. */
export const checkLength = (message: string) => {
  if (message.length > LONGEST_MESSAGE) throw new Refusal(422, { message: 'Сообщение слишком длинное.' });
};

/** The answer for a forced status. A 422 names a field, as a real one does. */
export const plainRefusal = (status: number) =>
  status === 422 ? invalid({ title: ['Поле заполнено неверно.'] }) : new Refusal(status);
