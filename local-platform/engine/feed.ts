import { fullName } from '../samples/people';
import type { Application } from './application';
import { atWork, platformDate } from './dates';
import { fieldTypes } from './fieldTypes';
import { first, type Row } from './row';
import { showFile } from './showFile';
import type { World } from './world';

export interface Activity {
  type: string;
  event_id: number;
  data?: unknown;
}

interface Group {
  id: number;
  userId: number;
  at: number;
  activities: Activity[];
}

/** A comment as the platform's own pages write it. */
const mention = (id: number, name: string) =>
  `<p class="message">Коллеги, <a class="mention" href="/users/${id}">${name}</a>,&nbsp;посмотрите, пожалуйста <img class="emoji" alt="🙂"></p>`;

const TALK = [
  'Созвонились, клиент готов смотреть в субботу после обеда.',
  'Документы получила, передам юристу сегодня.',
  'Собственник просит не звонить до десяти утра.',
  'Показ прошёл хорошо, ждём решения до конца недели.',
  'Банк одобрил, можно назначать сделку.',
  'Уточните, пожалуйста, цену: на площадке стоит старая.',
];

/** Things that one person does within this time stand together. */
const TOGETHER = 5 * 60_000;

/** What happened to a record: comments, changes, statuses, files, links to others. */
export class Feed {
  private groups = new Map<string, Group[]>();
  private last = 0;

  constructor(private world: World) {}

  /** Adds to the person's newest group, or opens one. Gives the whole group as the platform sends it. */
  add(application: Application, row: Row, userId: number, type: string, data: unknown = {}) {
    const list = this.of(application, row);
    const now = this.world.now().getTime();
    let group = list[0];
    if (!group || group.userId !== userId || now - group.at > TOGETHER) {
      group = { id: ++this.last, userId, at: now, activities: [] };
      list.unshift(group);
    }
    group.activities.push({ type, event_id: ++this.last, data });
    return this.show(group);
  }

  /** The fields that a save has changed. */
  addChanges(application: Application, row: Row, userId: number, changes: Record<string, unknown[]>) {
    const fields = Object.entries(changes).map(([external_id, kept]) => {
      const field = application.fields.get(external_id)!;
      const { label, type, options } = field;
      return {
        field: {
          external_id,
          label,
          type,
          options: { settings: { cast: 'datetime', options: options ?? [] } },
        },
        to: kept.length
          ? kept.map((one) => fieldTypes[type].show(one, field, this.world))
          : [{ value: null }],
      };
    });
    if (fields.length) this.add(application, row, userId, 'changes', { fields });
  }

  /** A page counts activities, not groups: a group may be cut by its end and go on in the next one. */
  page(application: Application, row: Row, offset: number, limit: number) {
    let skip = offset;
    let left = limit;
    const page: Group[] = [];
    for (const group of this.of(application, row)) {
      const activities = group.activities.slice(skip, skip + left);
      skip = Math.max(0, skip - group.activities.length);
      left -= activities.length;
      if (activities.length) page.push({ ...group, activities });
      if (left <= 0) break;
    }
    return page.map((group) => this.show(group));
  }

  private show({ id, userId, at, activities }: Group) {
    const person = this.world.person(userId);
    return {
      group_id: id,
      created_via: { name: 'Мобильное приложение' },
      created_by: {
        name: person ? fullName(person) : 'Платформа',
        image: { link: person ? this.world.portrait(userId) : null },
      },
      created_on: platformDate(at),
      activities,
    };
  }

  private of(application: Application, row: Row) {
    const key = `${application.alias}/${row.id}`;
    let list = this.groups.get(key);
    if (!list) {
      list = this.begin(application, row);
      this.groups.set(key, list);
    }
    return list;
  }

  /** Every record has a past: one activity of each kind, and many comments on every fiftieth. */
  private begin(application: Application, row: Row): Group[] {
    const created = first<number>(row, 'created_at')!;
    const author = first<{ id: number }>(row, 'author_id')?.id ?? 1;
    const status = application.status(first<number>(row, 'status_id'));
    const file = this.world.files.of(application.alias, row.id)[0];
    const comment = (text: string) => ({ rich_value: text, files: [] });
    const past: [userId: number, type: string, data: unknown][] = [
      [author, 'creation', {}],
      [author, 'marker_up', { color: '#8A45FC' }],
      [2, 'comment', comment(mention(author, fullName(this.world.person(author)!)))],
      [3, 'up_like', {}],
      [author, 'marker_down', { color: '#8A45FC' }],
      [5, 'reference', { title: 'Заявка № 15', url: '/bid/15' }],
    ];
    if (status) past.push([2, 'status', { title: status.title, color: status.color }]);
    if (file) past.push([author, 'file', showFile(file, this.world)]);
    const isLong = row.id % 50 === 0;
    for (let i = 0; i < (isLong ? 500 : row.id % 7); i++) {
      const text = isLong
        ? `Комментарий ${i + 1}: созвонились, ждём ответа.`
        : TALK[(i + row.id) % TALK.length]!;
      past.push([(i % 6) + 1, 'comment', comment(text)]);
    }
    const now = this.world.now().getTime();
    const step = (now - created) / (past.length + 1);
    return past
      .map(([userId, type, data], index) => ({
        id: ++this.last,
        userId,
        at: index ? atWork(created + index * step, now) : created,
        activities: [{ type, event_id: ++this.last, data }],
      }))
      .reverse();
  }
}
