import { AGENT, AGENTS, aName, aPhone } from './people';
import { Dice } from './random';

/** What a client wants, as the ids of a bid's options. */
export const NEED = { sell: 1, let: 2, buy: 3, rent: 4 } as const;
export type Need = (typeof NEED)[keyof typeof NEED];

export const isOwner = (need: number | undefined) => need === NEED.sell || need === NEED.let;
export const isSale = (need: number | undefined) => need === NEED.sell || need === NEED.buy;

/** The number of the first contacts that belong to the sample agent. */
const AGENTS_OWN = 45;

const COLLEAGUES = AGENTS.filter(({ id }) => id !== AGENT);

const dice = new Dice(5);
const names = new Set<string>();

/** The agency's clients. Each has one need and one agent. Every twenty-fifth is a partner without a need. */
export const CONTACTS = Array.from({ length: 700 }, (_, index) => ({
  id: index + 1,
  ...aName(dice, names),
  phone: aPhone(dice),
  need: index % 25 === 24 ? undefined : dice.pick<Need>([1, 1, 1, 2, 3, 3, 3, 4]),
  agent: index < AGENTS_OWN ? AGENT : dice.pick(COLLEAGUES).id,
}));

export type Contact = (typeof CONTACTS)[number];
