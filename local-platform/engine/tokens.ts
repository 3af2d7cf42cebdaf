import { createHmac, timingSafeEqual } from 'node:crypto';

/** The key is public, like the samples: it only lets a session survive a restart of the local platform. */
const SIGNING_KEY = 'local-platform-samples';

interface Claims {
  sub: number;
  kind: 'access' | 'refresh';
  jti: number;
  iat: number;
  exp: number;
}

const part = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', SIGNING_KEY).update(text).digest();

const encode = (claims: Claims) => {
  const text = `${part({ alg: 'HS256', typ: 'JWT' })}.${part(claims)}`;
  return `${text}.${sign(text).toString('base64url')}`;
};

const decode = (token: string): Claims | null => {
  const [head, body, signature] = token.split('.');
  if (!head || !body || !signature) return null;
  const given = Buffer.from(signature, 'base64url');
  const expected = sign(`${head}.${body}`);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null;
  return JSON.parse(Buffer.from(body, 'base64url').toString('utf8')) as Claims;
};

const HOUR = 3600;
const MONTH = 30 * 24 * HOUR;

/** Issues and validates tokens. Refresh tokens are single-use, as real ones are. */
export class Tokens {
  /** How long the next access tokens live, in seconds. */
  life = HOUR;
  private count = 0;
  private spent = new Set<string>();
  private refusedBefore = 0;
  private endedBefore = 0;

  constructor(private now: () => Date) {}

  give(userId: number) {
    const iat = Math.floor(this.now().getTime() / 1000);
    const jti = ++this.count;
    return {
      token_type: 'Bearer',
      expires_in: this.life,
      access_token: encode({ sub: userId, kind: 'access', jti, iat, exp: iat + this.life }),
      refresh_token: encode({ sub: userId, kind: 'refresh', jti, iat, exp: iat + MONTH }),
    };
  }

  /** The user of an access token. Null if it is invalid, expired or withdrawn. */
  userOf(accessToken: string): number | null {
    const claims = this.read(accessToken, 'access');
    return claims && claims.jti > this.refusedBefore ? claims.sub : null;
  }

  refresh(refreshToken: string) {
    const claims = this.read(refreshToken, 'refresh');
    if (!claims || claims.jti <= this.endedBefore || this.spent.has(refreshToken)) return null;
    this.spent.add(refreshToken);
    return this.give(claims.sub);
  }

  /** From now on all present access tokens are refused with a 401. */
  withdraw() {
    this.refusedBefore = this.count;
  }

  /** From now on all present refresh tokens are refused. */
  end() {
    this.endedBefore = this.count;
  }

  private read(token: string, kind: Claims['kind']) {
    const claims = decode(token);
    return claims && claims.kind === kind && claims.exp * 1000 > this.now().getTime() ? claims : null;
  }
}
