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

/** Thrown to reject a request; it becomes the error response. */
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

/** The text that a request must send under this name. */
export const requiredText = (sent: unknown, name: string) => {
  if (typeof sent !== 'string' || !sent) throw invalid({ [name]: [REQUIRED] });
  return sent;
};

const LONGEST_MESSAGE = 4000;

/** Refuses a chat's message that is too long. */
export const checkLength = (message: string) => {
  if (message.length > LONGEST_MESSAGE) throw new Refusal(422, { message: 'Сообщение слишком длинное.' });
};

/** The reply that a forced status has: a 422 names a field, as real ones do. */
export const plainRefusal = (status: number) =>
  status === 422 ? invalid({ title: ['Поле заполнено неверно.'] }) : new Refusal(status);
