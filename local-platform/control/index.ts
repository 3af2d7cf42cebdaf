import type { Tokens } from '../engine/tokens';

/** An answer that replaces the platform's own. */
export type ForcedAnswer =
  | 401
  | 403
  | 404
  | 409
  | 422
  | 500
  /** a 200 whose body is no JSON */
  | 'broken'
  /** the connection closes without a response */
  | 'offline'
  /** the platform carries out the request, but then the connection closes without an answer */
  | 'lost'
  /** the platform carries out the request, but a gateway answers: with a 504, or a 200 that is no JSON */
  | { behind: 504 | 'broken' }
  /** its own answer after a delay in milliseconds */
  | { delay: number }
  /** its own answer after the promise has resolved */
  | { until: Promise<void> }
  | { status: number; body: unknown; headers?: Record<string, string> };

export interface LoggedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  /** Parsed JSON or form fields; passwords, secrets and tokens are left out, and so are long bodies. */
  body: unknown;
  headers: Record<string, string>;
  /** The signed-in user's id, null without a valid token. */
  userId: number | null;
  /** Absent until the request is answered. */
  status?: number;
}

interface Rule {
  path: string | RegExp;
  method?: string;
  answer: ForcedAnswer;
  left: number;
}

const LOG_LENGTH = 2000;

const holds = (path: string, part: string | RegExp) =>
  typeof part === 'string' ? path.includes(part) : part.test(path);

/** Lets a test make the platform fail, wait and forget. It cannot be reached by requests. */
export class Control {
  /** Every request that reached the platform, the oldest first. */
  readonly log: LoggedRequest[] = [];
  private rules: Rule[] = [];

  constructor(private tokens: Tokens) {}

  /**
   * Gives this answer to the next `times` requests whose path contains `path`. "POST /api/eav/bid" also names
   * the method. Returns a function that removes the rule.
   */
  answer(path: string | RegExp, answer: ForcedAnswer, times = 1): () => void {
    const [, method, rest] = (typeof path === 'string' && /^([A-Z]+) (.*)$/.exec(path)) || [];
    const rule: Rule = { path: rest ?? path, method, answer, left: times };
    this.rules.push(rule);
    return () => {
      this.rules = this.rules.filter((one) => one !== rule);
    };
  }

  /** Logs the next `times` such requests, but answers them only when the returned function is called. */
  hold(path: string | RegExp, times = 1): () => void {
    let release: () => void;
    const until = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.answer(path, { until }, times);
    return () => release();
  }

  /** Answers no requests until the returned function is called. */
  disconnect(): () => void {
    return this.answer(/./, 'offline', Number.POSITIVE_INFINITY);
  }

  /** Sets the life of the next access tokens, in seconds. */
  setTokenLife(seconds: number) {
    this.tokens.life = seconds;
  }

  /** Refuses all present access tokens with 401. Refresh tokens stay valid. */
  withdrawTokens() {
    this.tokens.withdraw();
  }

  /** Refuses all present refresh tokens, so that their sessions end. */
  refuseRefresh() {
    this.tokens.end();
  }

  /** Removes all forced answers and empties the log. */
  reset() {
    this.rules = [];
    this.log.length = 0;
  }

  /** The logged requests whose path contains this text. */
  requests(path: string | RegExp, method?: string) {
    return this.log.filter((one) => holds(one.path, path) && (!method || one.method === method));
  }

  /** The statuses of the answers to these requests. */
  statuses(path: string | RegExp, method?: string) {
    return this.requests(path, method).flatMap(({ status }) => status ?? []);
  }

  find(method: string, path: string): Rule | undefined {
    return this.rules.find((rule) => (!rule.method || rule.method === method) && holds(path, rule.path));
  }

  use(rule: Rule) {
    rule.left -= 1;
    if (rule.left <= 0) this.rules = this.rules.filter((one) => one !== rule);
  }

  write(request: LoggedRequest) {
    this.log.push(request);
    if (this.log.length > LOG_LENGTH) this.log.shift();
  }
}
