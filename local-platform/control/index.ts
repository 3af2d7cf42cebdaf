import type { Tokens } from '../engine/tokens';

/** What the platform answers instead of its own answer. */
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
  /** the platform does what it was asked for, and then the connection closes without a response */
  | 'lost'
  /** the platform does what it was asked for, and what stands before it answers: with a 504, or with a 200 that is no JSON */
  | { behind: 504 | 'broken' }
  /** its own answer, only later */
  | { delay: number }
  /** its own answer, once the promise is fulfilled */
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

/** How a test makes the platform fail, wait and forget. No address reaches it. */
export class Control {
  /** Every request that reached the platform, the oldest first. */
  readonly log: LoggedRequest[] = [];
  private rules: Rule[] = [];

  constructor(private tokens: Tokens) {}

  /**
   * The next `times` requests whose path holds `path` get this answer. "POST /api/eav/bid" names the method too.
   * Gives a function that takes the rule back.
   */
  answer(path: string | RegExp, answer: ForcedAnswer, times = 1): () => void {
    const [, method, rest] = (typeof path === 'string' && /^([A-Z]+) (.*)$/.exec(path)) || [];
    const rule: Rule = { path: rest ?? path, method, answer, left: times };
    this.rules.push(rule);
    return () => {
      this.rules = this.rules.filter((one) => one !== rule);
    };
  }

  /** The next `times` such requests stand in the log, and get their own answer when the given function is called. */
  hold(path: string | RegExp, times = 1): () => void {
    let release: () => void;
    const until = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.answer(path, { until }, times);
    return () => release();
  }

  /** Until the given function is called, nothing is answered at all. */
  disconnect(): () => void {
    return this.answer(/./, 'offline', Number.POSITIVE_INFINITY);
  }

  /** How many seconds the next access tokens live. */
  setTokenLife(seconds: number) {
    this.tokens.life = seconds;
  }

  /** Access tokens given out so far are refused with 401; refresh tokens stay good. */
  withdrawTokens() {
    this.tokens.withdraw();
  }

  /** Refresh tokens given out so far are refused: these sessions are over. */
  refuseRefresh() {
    this.tokens.end();
  }

  /** Takes back every forced answer and empties the log. */
  reset() {
    this.rules = [];
    this.log.length = 0;
  }

  /** Requests of the log whose path holds this text. */
  requests(path: string | RegExp, method?: string) {
    return this.log.filter((one) => holds(one.path, path) && (!method || one.method === method));
  }

  /** How those of them that are answered were answered. */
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
