import { Control } from '../control';
import { ACCOUNTS, type Account } from '../samples/accounts';
import { Tokens } from './tokens';

/** Everything that one running platform knows. Nothing of it outlives the process. */
export class World {
  readonly tokens: Tokens;
  readonly control: Control;
  readonly accounts = ACCOUNTS.map((account) => ({ ...account }));
  /** What each user saved for themselves, such as the topics of notifications. */
  readonly userSettings = new Map<number, Record<string, unknown>>();
  /** Devices that want push messages, and whose they are. */
  readonly deviceTokens = new Map<string, number>();
  private readonly ahead: number;

  constructor(now: Date) {
    this.ahead = now.getTime() - Date.now();
    this.tokens = new Tokens(() => new Date());
    this.control = new Control(this.tokens);
  }

  /** The platform's clock starts at the given time and goes on with the real one. */
  now = () => new Date(Date.now() + this.ahead);

  account(id: number): Account | undefined {
    return this.accounts.find((account) => account.id === id);
  }
}
