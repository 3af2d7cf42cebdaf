import { routes } from '../engine/api';
import { rightsToFiles, visibleOwner } from '../engine/fileRights';
import { invalid, Refusal, requiredText } from '../engine/refusal';
import { showFile } from '../engine/showFile';

const LARGEST = 100 * 1024 * 1024;

/** Recognises a picture by its first bytes. */
const isPicture = (bytes: Uint8Array) => {
  const head = Buffer.from(bytes.subarray(0, 16)).toString('latin1');
  return /^(\xff\xd8\xff|\x89PNG|GIF8|RIFF....WEBP|....ftyp(heic|heix|mif1|avif)|<svg|<\?xml|BM)/s.test(head);
};

/** Removes the folders from a name, which may be "../../x". */
const plainName = (name: string) => name.split(/[\\/]/).at(-1)?.replace(/^\.+/, '') || 'Файл';

/** Whoever sees a record can read and add files. Only a file's author or the record's editors delete it. */
export default routes((api, world) => {
  api.post('/upload', async (c) => {
    if (!c.req.header('content-type')?.startsWith('multipart/form-data; boundary=')) throw new Refusal(400);
    const form = await c.req.parseBody({ all: true }).catch(() => {
      throw new Refusal(400);
    });
    const files = [form['files[]'] ?? []].flat().filter((file) => typeof file !== 'string');
    const { model_id, field_external_id } = form;
    const alias = requiredText(form.alias, 'alias');
    const owner = model_id ? visibleOwner(world, alias, Number(model_id), c.get('user')) : undefined;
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
    const { model_alias = '', model_id } = c.req.query();
    const { alias, id } = visibleOwner(world, model_alias, Number(model_id), c.get('user'));
    return c.json({ uploads: world.files.of(alias, id).map((file) => showFile(file, world)) });
  });

  api.get('/upload/:file{[0-9]+(\\.svg)?}', (c) => {
    const id = Number.parseInt(c.req.param('file'), 10);
    const file = world.files.get(id);
    const bytes = world.files.read(id, c.req.query('preset') === 'avatar');
    if (!file || !bytes) throw new Refusal(404);
    if (!world.fileFor(c.get('user'), id)) throw new Refusal(403);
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
    const { view, edit } = rightsToFiles(world, file.owner, user);
    if (!view || (!edit && file.userId !== user.id)) throw new Refusal(403);
    world.files.remove(file.id);
    return c.json({ status: 'ok' });
  });
});
