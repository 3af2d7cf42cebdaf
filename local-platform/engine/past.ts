import { aColleague, fullName } from '../samples/people';
import { Dice } from '../samples/random';
import { commentsOn } from '../samples/talk';
import type { Application } from './application';
import { atWork } from './dates';
import type { Reference } from './fieldTypes/relation';
import { ownersOf } from './rights';
import { first, type Row } from './row';
import { showFile } from './showFile';
import type { World } from './world';

type Event = [userId: number, type: string, data?: unknown];

const comment = (text: string) => ({ rich_value: text, files: [] });

/** A comment that mentions a person, in the HTML of the platform's own pages. */
const mention = (id: number, name: string) =>
  `<p class="message">Коллеги, <a class="mention" href="/users/${id}">${name}</a>,&nbsp;посмотрите, пожалуйста <img class="emoji" alt="🙂"></p>`;

const bidOf = (row: Row) =>
  (Object.values(row.values).flat() as Partial<Reference>[]).find((value) => value.alias === 'bid');

/** The activities of a sample's people. Every fiftieth sample has 500 comments. */
const eventsOf = (application: Application, row: Row, author: number, world: World): Event[] => {
  const dice = new Dice(application.entry.id * 10_000 + row.id);
  const owners = ownersOf(world, application, row).map(({ id }) => id);
  const owner = owners[0] ?? author;
  const colleague = aColleague(dice, owner, 'Agent');
  const people = [owner, ...owners.slice(1), colleague];
  const events: Event[] = [];

  const bid = bidOf(row);
  if (bid) events.push([author, 'reference', { title: `Заявка № ${bid.id}`, url: `/bid/${bid.id}` }]);
  const isLively = (application.entry.id + row.id) % 3 === 0;
  if (isLively && !row.values.marker_id?.length) {
    events.push(
      [owner, 'marker_up', { color: '#8A45FC' }],
      [colleague, 'comment', comment(mention(owner, fullName(world.person(owner)!)))],
      [owner, 'marker_down', { color: '#8A45FC' }],
    );
  }
  const like = world.reactions.likesOf(row.alias, row.id).at(-1);
  if (like && !world.account(like.userId)) events.push([like.userId, 'up_like']);

  const texts =
    row.id % 50 === 0
      ? Array.from({ length: 500 }, (_, index) => `Комментарий ${index + 1}: созвонились, ждём ответа.`)
      : commentsOn(row.alias, first<Reference>(row, 'need')?.id).filter(() => isLively || dice.chance(0.5));
  for (const text of texts) events.push([dice.pick(people), 'comment', comment(text)]);

  const status = application.status(first<number>(row, 'status_id'));
  if (status && status.sort > 1) events.push([owner, 'status', { title: status.title, color: status.color }]);
  return events;
};

/**
 * The first activities of a record, the oldest first. Those of a sample end with its last change or, while it
 * is open, at the platform's start. A record created later has only its creation.
 */
export const pastOf = (application: Application, row: Row, world: World) => {
  const created = first<number>(row, 'created_at')!;
  const author = first<Reference>(row, 'author_id')?.id ?? 1;
  const line = ([userId, type, data = {}]: Event, at = created) => ({ userId, type, data, at });
  const creation = line([author, 'creation']);
  if (!application.sample(row.id)) return [creation];

  const started = world.started.getTime();
  const isClosed = application.statuses.find(({ id }) => id === first(row, 'status_id'))?.closed;
  const end = Math.min(isClosed ? first<number>(row, 'updated_at')! : started, started);
  const events = eventsOf(application, row, author, world);
  const step = (end - created) / (events.length + (isClosed ? 0 : 1));
  const moment = (count: number) =>
    isClosed && count === events.length
      ? end
      : Math.min(Math.max(atWork(created + count * step, started), created), end);
  const files = world.files.of(row.alias, row.id).filter((file) => file.created === created);
  return [
    creation,
    ...files.slice(0, 1).map((file) => line([author, 'file', showFile(file, world)])),
    ...events.map((event, index) => line(event, moment(index + 1))),
  ];
};
