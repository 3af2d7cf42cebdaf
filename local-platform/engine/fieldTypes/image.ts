import { platformDate } from '../dates';
import { type FieldType, fileFor, record, Wrong } from './fieldType';

interface Image {
  file: number;
  tags: string[];
  /** By how many degrees the request rotates the file. */
  rotate?: number;
}

/** The app shows stored photos unchanged, so a rotated one is rotated in its file. */
export const image: FieldType<Image> = {
  keep(sent, _, keeping) {
    const { upload_id, options, sort } = record(sent);
    const isThere = (keeping.before as Image[]).some((one) => one.file === upload_id);
    const file = fileFor(keeping, upload_id as number, isThere);
    if (!file?.mime.startsWith('image/')) throw new Wrong('Файл не найден или не является изображением.');
    if (typeof sort !== 'number') throw new Wrong('Укажите порядок фотографий.');
    const { rotate = 0, tags } = options ? record(options) : {};
    if (typeof rotate !== 'number' || rotate % 90) throw new Wrong('Неверный угол поворота.');
    return { file: file.id, tags: Array.isArray(tags) ? tags.map(String) : [], rotate };
  },
  accept({ file, rotate = 0 }, world) {
    if (rotate % 360) world.files.turn(file, rotate);
  },
  sample: (plain) => ({ file: Number(plain), tags: [] }),
  fileOf: ({ file }) => file,
  show({ file: id, tags }, _, world) {
    const file = world.files.get(id);
    return {
      id,
      basename: file?.name,
      mime: file?.mime,
      // The address ends in "?", since the app adds "timestamp=…".
      link: `${world.origin}/api/upload/${id}?`,
      updated_at: platformDate(file?.updated ?? 0),
      data: { tags, rotate: 0 },
    };
  },
};
