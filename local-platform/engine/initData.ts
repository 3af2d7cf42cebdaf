import type { Account } from '../samples/accounts';
import type { Application } from './application';
import type { Reference } from './fieldTypes/relation';
import { first } from './row';
import { applicationInfo, showTemplate, statusesOf } from './show';
import type { World } from './world';

/** The number of the user's favourites in each application. */
const favoriteGroups = (world: World, application: Application, user: Account) => {
  const counts = new Map<string, number>();
  for (const row of application.rows.values()) {
    const type = world.application(first<Reference>(row, 'model')!.alias)?.entry.type;
    const isOwn = first<Reference>(row, 'author_id')!.id === user.id;
    if (type && isOwn && first(row, 'active')) counts.set(type, (counts.get(type) ?? 0) + 1);
  }
  return [...counts].map(([type, counter]) => ({ type, counter }));
};

/** The data that the app needs of an application before it shows a record: `GET /api/eav/<alias>/init`. */
export const initData = (world: World, application: Application, user: Account) => {
  const templates = application.templates.map((template) => showTemplate(application, template));
  // The quick form of a task needs `templates`, even if there is only one.
  const several = templates.length > 1 || application.alias === 'task';
  const current_filter = world.listSettings.get(`${user.id}/${application.alias}`);
  return {
    alias: application.alias,
    application: applicationInfo(application),
    settings: current_filter ? { current_filter } : {},
    ...(several ? { templates } : { template: templates[0] }),
    statuses: statusesOf(application),
    ...(application.alias === 'favorite' && {
      favorite_filter_groups: favoriteGroups(world, application, user),
    }),
  };
};
