/** @jest-environment node */
import { aPlatform } from '../testing';
import { ACCOUNTS } from './accounts';

const mine = (external_id: string) => ({
  external_id,
  structure_type: 'terms',
  values: [{ special: 'myself' }],
});
const isChat = { external_id: 'dialog_closed', structure_type: 'terms', values: [{ special: 'is_set' }] };

test.each(ACCOUNTS)(
  '$email has chats, tasks, favourites, and notifications that can be opened',
  async ({ email, role }) => {
    const { ask } = aPlatform(email);
    const count = async (alias: string, ...filters: object[]) =>
      (await ask('POST', `/eav/${alias}/search`, { type_search: 'meta', filter_values: { filters } })).body
        .meta.filtered;

    expect((await ask('GET', '/conference')).body.data).not.toEqual([]);
    expect(await count('task', mine('responsible'))).toBeGreaterThan(0);
    const isActive = { external_id: 'active', structure_type: 'terms', values: [true] };
    expect(await count('favorite', mine('author_id'), isActive)).toBeGreaterThan(0);
    const leadsClients = /^(Agent|Head_)/.test(role);
    expect((await count('communications', mine('agent'), isChat)) > 0).toBe(leadsClients);

    const { data: records } = (await ask('GET', '/notify?limit=100')).body.data;
    expect(records.length).toBeGreaterThan(3);
    for (const { context } of records) {
      if (['comment', 'survey'].includes(context.facade_alias)) continue;
      const { body } = await ask('GET', `/eav/${context.facade_alias}/${context.id}`);
      expect(body.data.model_rights.view).toBe(1);
    }
  },
);
