import type { Application } from './application';
import { MINUTE, platformDate } from './dates';
import { fieldTypes } from './fieldTypes';
import type { Reference } from './fieldTypes/relation';
import { pastOf } from './past';
import type { Row } from './row';
import type { World } from './world';

export interface Activity {
  type: string;
  event_id: number;
  /** The details of the activity, or a function that creates them for a reader. */
  data?: unknown;
}

interface Group {
  id: number;
  userId: number;
  at: number;
  activities: Activity[];
}

/** Activities of one person within this time form a group. */
const TOGETHER = 5 * MINUTE;

/** What happened to a record: comments, changes, statuses, files, links to others. */
export class Feed {
  private groups = new Map<string, Group[]>();
  private last = 0;

  constructor(private world: World) {}

  /** Adds an activity to the person's newest group, or to a new one. Returns the whole group. */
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

  /** Adds the fields changed by a save. */
  addChanges(application: Application, row: Row, userId: number, changes: Record<string, unknown[]>) {
    if (!Object.keys(changes).length) return;
    const show = ([external_id, kept]: [string, unknown[]]) => {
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
    };
    // Created for each reader, since pictures need the address by which the reader reaches the platform.
    this.add(application, row, userId, 'changes', () => ({ fields: Object.entries(changes).map(show) }));
  }

  /** Counts activities, not groups: a group may continue on the next page. */
  page(application: Application, row: Row, { offset, limit }: { offset: number; limit: number }) {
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

  /** The records with the file in one of their comments. */
  recordsWith(file: number): Reference[] {
    const holds = ({ data }: Activity) =>
      (data as { files?: { id: number }[] } | undefined)?.files?.some(({ id }) => id === file);
    return [...this.groups]
      .filter(([, groups]) => groups.some(({ activities }) => activities.some(holds)))
      .map(([key]) => {
        const [alias = '', id] = key.split('/');
        return { alias, id: Number(id) };
      });
  }

  private show({ id, userId, at, activities }: Group) {
    return {
      group_id: id,
      created_via: { name: 'Мобильное приложение' },
      created_by: this.world.author(userId),
      created_on: platformDate(at),
      activities: activities.map(({ data, ...one }) => ({
        ...one,
        data: typeof data === 'function' ? data() : data,
      })),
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

  private begin(application: Application, row: Row): Group[] {
    return pastOf(application, row, this.world)
      .map(({ userId, at, type, data }) => ({
        id: ++this.last,
        userId,
        at,
        activities: [{ type, event_id: ++this.last, data }],
      }))
      .reverse();
  }
}
