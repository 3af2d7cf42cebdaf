import { jsonBody, routes } from '../engine/api';
import type { StoredFile } from '../engine/files';
import { applicationOf, recordOf } from '../engine/find';
import { invalid, Refusal } from '../engine/refusal';
import { rightsOf } from '../engine/rights';
import { showFile } from '../engine/showFile';
import type { Account } from '../samples/accounts';

const LARGEST = 100 * 1024 * 1024;

/** What a picture's bytes begin with. */
const isPicture = (bytes: Uint8Array) => {
  const head = Buffer.from(bytes.subarray(0, 16)).toString('latin1');
  return /^(\xff\xd8\xff|\x89PNG|GIF8|RIFF....WEBP|....ftyp(heic|heix|mif1|avif)|<svg|<\?xml|BM)/s.test(head);
};

/** A name without its folders: what is sent may say "../../x". */
const plainName = (name: string) => name.split(/[\\/]/).at(-1)?.replace(/^\.+/, '') || 'Файл';

export default routes((api, world) => {
  /** Whoever sees a record reads and adds its files; a file is deleted by its author, or by who may edit the record. */
  const rightsTo = (owner: StoredFile['owner'], user: Account) => {
    if (!owner) return { view: 1, edit: 0 };
    const application = applicationOf(world, owner.alias);
    const row = application.rows.get(owner.id);
    if (!row) throw new Refusal(404);
    return rightsOf(world, application, row, user);
  };
  const mustSeeFilesOf = (owner: StoredFile['owner'], user: Account) => {
    if (!rightsTo(owner, user).view) throw new Refusal(403);
  };

  api.post('/upload', async (c) => {
    if (!c.req.header('content-type')?.startsWith('multipart/form-data; boundary=')) throw new Refusal(400);
    const form = await c.req.parseBody({ all: true }).catch(() => {
      throw new Refusal(400);
    });
    const files = [form['files[]'] ?? []].flat().filter((file) => typeof file !== 'string');
    const { alias, model_id, field_external_id } = form;
    if (typeof alias !== 'string' || !alias) throw invalid({ alias: ['Поле обязательно для заполнения.'] });
    const owner = model_id ? { alias, id: Number(model_id) } : undefined;
    mustSeeFilesOf(owner, c.get('user'));
    if (!files.length || files.some((file) => !file.size)) throw invalid({ files: ['Файл пуст.'] });
    if (files.some((file) => file.size > LARGEST))
      throw new Refusal(413, { message: 'Файл слишком большой.' });
    const stored = [];
    for (const file of files) {
      const bytes = new Uint8Array(await file.arrayBuffer());
      const mustShow = field_external_id === 'images' || file.type.startsWith('image/');
      if (mustShow && !isPicture(bytes)) throw invalid({ files: ['Файл не является изображением.'] });
      stored.push({
        bytes,
        name: plainName(file.name),
        mime: file.type || 'application/octet-stream',
        userId: c.get('user').id,
        owner,
      });
    }
    return c.json({ data: stored.map((file) => world.files.add(file).id) });
  });

  api.get('/upload', (c) => {
    const alias = c.req.query('model_alias') ?? '';
    const id = Number(c.req.query('model_id'));
    mustSeeFilesOf({ alias, id }, c.get('user'));
    return c.json({ uploads: world.files.of(alias, id).map((file) => showFile(file, world)) });
  });

  api.get('/upload/:file{[0-9]+(\\.svg)?}', (c) => {
    const id = Number.parseInt(c.req.param('file'), 10);
    const file = world.files.get(id);
    const bytes = world.files.read(id, c.req.query('preset') === 'avatar');
    if (!file || !bytes) throw new Refusal(404);
    mustSeeFilesOf(file.owner, c.get('user'));
    return c.body(new Uint8Array(bytes), 200, {
      'content-type': file.mime === 'image/svg' ? 'image/svg+xml' : file.mime,
      'content-disposition': `inline; filename*=UTF-8''${encodeURIComponent(file.name)}`,
      'x-content-type-options': 'nosniff',
    });
  });

  api.delete('/upload/:id{[0-9]+}', (c) => {
    const file = world.files.get(Number(c.req.param('id')));
    if (!file) throw new Refusal(404);
    const user = c.get('user');
    const { view, edit } = rightsTo(file.owner, user);
    if (!view || (!edit && file.userId !== user.id)) throw new Refusal(403);
    world.files.remove(file.id);
    return c.json({ status: 'ok' });
  });

  api.get('/stream/:alias/:id{[0-9]+}/activity_group', (c) => {
    const { application, row } = recordOf(world, c);
    if (!rightsOf(world, application, row, c.get('user')).edit) throw new Refusal(403);
    const [offset, limit] = [Number(c.req.query('offset') ?? 0), Number(c.req.query('limit') ?? 10)];
    return c.json({ data: world.feed.page(application, row, offset, limit) });
  });

  api.post('/comments/:alias/:id{[0-9]+}', async (c) => {
    const { application, row } = recordOf(world, c);
    const user = c.get('user');
    if (!rightsOf(world, application, row, user).edit) throw new Refusal(403);
    const { message, richValue, mentions, file_ids } = await jsonBody(c);
    if (typeof message !== 'string' || !message)
      throw invalid({ message: ['Поле обязательно для заполнения.'] });
    if (!Array.isArray(mentions) || (file_ids !== null && !Array.isArray(file_ids))) {
      throw invalid({ file_ids: ['Ожидается список файлов.'] });
    }
    const files = ((file_ids ?? []) as number[]).map((id) => {
      const file = world.files.get(id);
      if (!file) throw invalid({ file_ids: ['Файл не найден.'] });
      mustSeeFilesOf(file.owner, user);
      return showFile(file, world);
    });
    const data = { rich_value: typeof richValue === 'string' ? richValue : message, files };
    return c.json({ data: world.feed.add(application, row, user.id, 'comment', data) }, 201);
  });

  api.post('/content-complaint/eav/:alias/:id{[0-9]+}', async (c) => {
    recordOf(world, c);
    const { description } = await jsonBody(c);
    if (typeof description !== 'string') throw invalid({ description: ['Ожидается текст.'] });
    return c.json({ status: 'ok' }, 201);
  });
});
