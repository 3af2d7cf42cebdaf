/** @jest-environment node */
import { EAVInitApplicationData, EavInitService, EavModel, formatEavField } from '@/eav/model';
import { localNotifyService } from '@/services/toasts';
import { signedInPlatform } from '../../../../test/unit/platform';
import {
  EavCardDataNetworkLayer,
  EavModelEditNetworkLayer,
  EavModelFavoriteNetworkLayer,
  EavModelLikesNetworkLayer,
  EavModelSubscriptionsNl,
  EavSearchListNetworkLayer,
} from '.';

const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
let platform: Awaited<ReturnType<typeof signedInPlatform>>;
beforeEach(async () => {
  toast.mockClear();
  platform = await signedInPlatform();
});

const read = (alias: string, id: number) => new EavCardDataNetworkLayer().fetchModel({ alias, id });
const sent = () => platform.control.log.at(-1)?.body;

test.each(['bid', 'contact', 'deal', 'task', 'user'])(
  'a record of %s is read, liked, starred and followed',
  async (alias) => {
    const initData = new EAVInitApplicationData(await new EavInitService(alias).fetchEavInit());
    const found = await new EavSearchListNetworkLayer({ app: alias, limit: 1 }).search();
    const { id } = found.data[0]!;
    const model = new EavModel((await read(alias, id)).data, initData);
    expect(model.fields.length).toBeGreaterThan(5);
    for (const field of model.fields) {
      const text = formatEavField({ inputData: { field }, emptyPlaceholder: '-' });
      expect(`${field.external_id}: ${text}`).not.toMatch(/undefined|null|NaN|Invalid|object Object/);
    }

    await new EavModelSubscriptionsNl().subscribe({ alias: model.alias, modelId: id });
    await new EavModelFavoriteNetworkLayer().addInFavorite(alias, id);
    const likes = new EavModelLikesNetworkLayer();
    const like = await likes.like(alias, id);
    expect(await read(alias, id)).toMatchObject({
      info: { favorite: { active: true }, likes: { id_like_my_self: like.data.id } },
      subscribers: { subscribed: true },
    });
    expect((await likes.getListLikeUsers(alias, id)).data[0]?.user).toMatchObject({ id: 1 });
    await likes.unlike(alias, id);
    expect((await read(alias, id)).info?.likes?.id_like_my_self).toBeUndefined();
  },
);

describe('a search', () => {
  const client = (id: number) => ({
    external_id: 'type_client',
    structure_type: 'terms' as const,
    values: [id],
  });

  test('sends only what is set, the list’s own filters first', async () => {
    const layer = new EavSearchListNetworkLayer({
      app: 'bid',
      limit: null,
      offset: 20,
      preFilters: [client(1)],
    });
    await layer.search({ offset: 0, filters: [client(2)] });
    expect(sent()).toEqual({ filter_values: { filters: [client(1), client(2)] }, offset: 0 });
    layer.setPreFilters([]);
    layer.setSortBy('date_next_contact');
    layer.setSortDirection('desc');
    await layer.search();
    expect(JSON.stringify(sent())).toBe(
      '{"filter_values":{"filters":[],"sort_direction":"desc","sort_by":"date_next_contact"},"offset":20}',
    );
  });
});

describe('an update', () => {
  const edit = (staticEntity?: object) =>
    new EavModelEditNetworkLayer({ alias: 'task', cardId: '1', staticEntity: { ...staticEntity } });

  test('is kept, and says so only when asked', async () => {
    const { data } = await edit({ name: 'Старое' }).updateCard({ entity: { name: 'Новое' } });
    expect(sent()).toEqual({ _return_model: true, name: 'Новое' });
    expect(data.title).toBe('Новое');
    expect(toast).not.toHaveBeenCalled();
    await edit().updateCard({ entity: { name: 'Другое' }, withAlert: true });
    expect(toast.mock.calls).toEqual([[{ text: 'Модель обновлена', type: 'success' }]]);
    expect((await read('task', 1)).data.title).toBe('Другое');
  });

  test('that the platform refuses names the fields', async () => {
    const refused = edit().updateCard({ entity: { name: null } });
    await expect(refused).rejects.toMatchObject({ attribute_json: { errors: { name: expect.anything() } } });
    expect(toast).not.toHaveBeenCalled();
  });

  test('that came too late is told without the reply’s headers', async () => {
    platform.control.answer('POST /api/eav/task', 409);
    await expect(edit().updateCard({ entity: {} })).rejects.toMatchObject({ status: 409 });
    expect(toast.mock.calls.map(([{ text }]) => text)).toEqual([
      'Проблемы на сервере',
      '{"message":"Проблемы на сервере","status":409,"server_error":true}',
    ]);
  });
});
