import { CONTACTS, type Contact, isOwner, isSale, NEED, type Need } from './contacts';
import { daysAgo, Life } from './life';
import { AGENT, cityOf, isTrainee } from './people';
import { Dice } from './random';
import { anOffer, type Category, categoryOf, type Offer } from './realty';

/** The stages of a case, as the ids of a bid's statuses. */
export const STAGE = { new: 600, offered: 602, shown: 603, agreed: 604, done: 605, lost: 606 } as const;
export const OBJECT = { draft: 3000, moderation: 3001, active: 3002, held: 3003, gone: 3004, lost: 3005 };
export const DEAL = { new: 182, papers: 183, allowed: 188, signed: 184, booked: 185, done: 186, failed: 187 };

/**
 * All dealings of a client with the agency from the first call on. The samples of the bid, its object, its
 * deal and others are derived from it, so that they fit together. Dates are days from today. They are absent
 * for what has not happened yet.
 */
export interface Case {
  bid: number;
  need: Need;
  category: Category;
  stage: number;
  agent: number;
  /** Absent for some new callers, who are not known yet. */
  client?: Contact;
  object?: Offer & { id: number; status: number };
  deal?: number;
  came: number;
  met?: number;
  /** The day on which an owner's object was entered, or a buyer or tenant got the first selection. */
  offered?: number;
  /** The day on which an object was last shown. */
  shown?: number;
  agreed?: number;
  closed?: number;
  /** The days on which the agent entered the result of a contact. */
  talks: number[];
}

export interface Deal {
  id: number;
  status: number;
  /** The case of the owner. Without one the flat is bought from a developer. */
  owner?: Case;
  seeker: Case;
  agreed: number;
  /** The day of signing, past or planned. */
  day: number;
  closed?: number;
}

const COUNT = { bids: 1150, objects: 300, deals: 160 };
/** The number of the first bids that belong to the sample agent, with their objects. */
const AGENTS_OWN = 45;
/** The sample agent also has these deals, and some of the later completed ones. */
const AGENTS_DEALS = new Set([1, 2, 3, 4, 9, 10, 11, 12]);
const isAgentsDeal = (deal: number) => AGENTS_DEALS.has(deal) || deal % 21 === 6;
/** The number of the first objects that were sent to a moderator, except for some drafts. */
export const MODERATED = 60;

/** Every third bid has an object. The last objects have deals, whose buyers or tenants have the next bids. */
const bidOfObject = (object: number) => object * 3;
const ownerOfDeal = (deal: number) => bidOfObject(COUNT.objects - COUNT.deals + deal);
const seekerOfDeal = (deal: number) => bidOfObject(COUNT.objects) + deal;

/** The longest time since the first call in days, by stage. For deals it ends with the agreement. */
const AGES: Record<number, number> = { 600: 8, 602: 40, 603: 80, 604: 120, 605: 120, 606: 500 };
const OBJECT_AT: Record<number, number> = { 604: OBJECT.held, 605: OBJECT.gone, 606: OBJECT.lost };

const dice = new Dice(2840);

const aCategory = () => categoryOf(dice.pick([1, 1, 1, 1, 1, 1, 2, 3, 5, 8, 9]));
const aClient = (need: Need, fits: (agent: number) => boolean) =>
  dice.find(CONTACTS, (one) => one.need === need && fits(one.agent));

type Outline = Pick<Case, 'bid' | 'need' | 'category' | 'stage' | 'client'>;

const tell = (outline: Outline, deal?: Pick<Deal, 'id' | 'agreed' | 'closed'>): Case => {
  const { bid, need, category, stage, client } = outline;
  const agent = client?.agent ?? AGENT;
  const hasObject = bid % 3 === 0 && bid <= bidOfObject(COUNT.objects);
  const isLost = stage === STAGE.lost;
  // The latest calls belong to the sample agent, who finds them at the top of the list of all bids.
  const isLatest = bid <= AGENTS_OWN && !hasObject;
  const least = stage === STAGE.new ? (isLatest ? 0.1 : hasObject ? 2 : 1) : 10;
  const came = (deal?.agreed ?? 0) + daysAgo(dice, least, AGES[deal ? 604 : stage]!);
  const life = new Life(dice, came, deal?.agreed);
  const isOffered = hasObject || (stage > STAGE.new && !isOwner(need));
  const met = life.nextIf(isOffered);
  const offered = life.nextIf(isOffered);
  const shown = life.nextIf(isOffered && stage >= STAGE.shown);
  const closed = deal ? deal.closed : life.nextIf(isLost);
  const talk = new Life(dice, came, closed);
  const talks = stage === STAGE.new ? dice.number(0, client ? 1 : 0) : dice.number(2, 4);
  const told: Case = {
    ...outline,
    agent,
    deal: deal?.id,
    came,
    met,
    offered,
    shown,
    agreed: deal?.agreed,
    closed,
    talks: Array.from({ length: talks }, () => talk.next()),
  };
  if (!hasObject) return told;
  const id = bid / 3;
  const unpublished = id % 4 === 1 ? OBJECT.moderation : OBJECT.draft;
  const status = stage === STAGE.new ? unpublished : (OBJECT_AT[stage] ?? OBJECT.active);
  return { ...told, object: { id, status, ...anOffer(dice, cityOf(agent), category, isSale(need)) } };
};

/** What the buyers and tenants of the deals want, in order. Null is a flat from a developer. */
const DEAL_NEEDS = [NEED.buy, null, NEED.buy, NEED.rent, null, NEED.buy];
const DEAL_STATUSES = Object.values(DEAL);

/**
 * The days on which some deals outside the sample agent's department were signed. So in every month her
 * office earns more than the department, and the company more than the office.
 */
const SIGNED: Record<number, number> = { 20: -3.4, 83: -4.2, 55: -29.1, 13: -57.3, 139: -85.2 };

const aDeal = (id: number): Deal => {
  const status = DEAL_STATUSES[(id - 1) % DEAL_STATUSES.length]!;
  const stage = { [DEAL.done]: STAGE.done, [DEAL.failed]: STAGE.lost }[status] ?? STAGE.agreed;
  const isAhead = DEAL_STATUSES.indexOf(status) < DEAL_STATUSES.indexOf(DEAL.signed);
  const usual = isAhead ? dice.number(1, 50) : daysAgo(dice, 3, stage === STAGE.agreed ? 25 : 120);
  const day = SIGNED[id] ?? usual;
  const agreed = Math.min(day, 0) + daysAgo(dice, 2, status === DEAL.new ? 6 : 30);
  const closed = stage === STAGE.agreed ? undefined : day + 1 + dice.next();
  const deal = { id, status, agreed, day, closed };

  const wanted = DEAL_NEEDS[(id - 1) % DEAL_NEEDS.length];
  const need = wanted ?? NEED.buy;
  const category = wanted ? aCategory() : categoryOf(1);
  const side = (bid: number, need: Need, fits: (agent: number) => boolean) =>
    tell({ bid, need, category, stage, client: aClient(need, fits) }, deal);
  const leads = (agent: number) => (agent === AGENT) === isAgentsDeal(id) && !isTrainee(agent);
  if (!wanted) return { ...deal, seeker: side(seekerOfDeal(id), need, leads) };
  const owner = side(ownerOfDeal(id), isSale(need) ? NEED.sell : NEED.let, leads);
  const isColleague = (agent: number) =>
    agent !== AGENT && !isTrainee(agent) && cityOf(agent) === cityOf(owner.agent);
  return { ...deal, owner, seeker: side(seekerOfDeal(id), need, isColleague) };
};

export const DEALS: readonly Deal[] = Array.from({ length: COUNT.deals }, (_, index) => aDeal(index + 1));

const stageOfObject = (id: number) => {
  if (id > MODERATED) return dice.pick([602, 602, 603, 603, 603, 603, 606]);
  return id % 4 < 2 ? STAGE.new : dice.pick([602, 603]);
};

/** Each head who can sign in has a flat for sale. Maps the number of the bid to the head's id. */
const HEADS_FLATS: Record<number, number> = { 54: 2, 57: 3, 66: 4 };

/** A case without a deal. An owner without an object has only just called, or has already left. */
const withoutDeal = (bid: number): Case => {
  const head = HEADS_FLATS[bid];
  const category = head ? categoryOf(1) : aCategory();
  const hasObject = bid % 3 === 0 && bid <= bidOfObject(COUNT.objects);
  if (!hasObject && bid % 97 === 6) return tell({ bid, need: NEED.buy, category, stage: STAGE.new });
  const need = head ? NEED.sell : dice.pick<Need>(hasObject ? [1, 1, 1, 2] : [1, 2, 3, 3, 3, 3, 4]);
  const stages = isOwner(need) ? [600, 600, 606] : [600, 600, 602, 602, 603, 603, 603, 606];
  const stage = hasObject
    ? stageOfObject(bid / 3)
    : dice.pick(bid > AGENTS_OWN ? stages : stages.slice(0, -1));
  const leads = (agent: number) => (agent === AGENT) === bid <= AGENTS_OWN;
  const client = aClient(need, head ? (agent) => agent === head : leads);
  return tell({ bid, need, category, stage, client });
};

const inDeals = new Map(
  DEALS.flatMap(({ owner, seeker }) => (owner ? [owner, seeker] : [seeker])).map((one) => [one.bid, one]),
);

/** All cases, in the order of their bids. */
export const CASES: readonly Case[] = Array.from(
  { length: COUNT.bids },
  (_, index) => inDeals.get(index + 1) ?? withoutDeal(index + 1),
);

export type CaseWithObject = Case & Required<Pick<Case, 'object' | 'client' | 'offered'>>;

/** The cases that have an object, in the order of the objects. */
export const OBJECT_CASES = CASES.filter((one): one is CaseWithObject => one.object !== undefined);

export const isOpen = (one: Case) => one.closed === undefined;

/** An object is moderated soon after it was entered, and well before it is shown. */
export const publishedOn = ({ offered, shown = 0 }: CaseWithObject) =>
  offered + Math.min(1, (shown - offered) / 2);

/**
 * How many of the first bids share their id with a communication. For two of three it is a call of the bid's
 * client, for the others a chat that has nothing to do with the bid.
 */
export const COMMUNICATIONS = 60;
export const hasCalls = ({ bid }: Case) => bid <= COMMUNICATIONS && bid % 3 !== 1;

/** An open case with a known client, for another record about it. */
export const aCase = (dice: Dice, fits: (one: Case) => boolean = () => true) =>
  dice.find(CASES, (one) => isOpen(one) && one.client !== undefined && fits(one)) as Case & {
    client: Contact;
  };

/** An open case with an object that has its address and papers. */
export const anObjectCase = (dice: Dice, fits: (one: CaseWithObject) => boolean = () => true) =>
  dice.find(OBJECT_CASES, (one) => isOpen(one) && one.object.status !== OBJECT.draft && fits(one));

/** The time of a record about a case: after its bid and object, within the last `days`, before its end. */
export const lifeIn = (dice: Dice, one: Case, days = Number.POSITIVE_INFINITY) => {
  const end = one.closed ?? 0;
  return new Life(dice, Math.max(one.offered ?? one.came, end - days), end);
};
