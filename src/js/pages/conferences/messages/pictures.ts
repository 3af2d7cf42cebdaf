/** The types of pictures that a message shows. Others are shown as files. */
export const SupportedImageMimeTypes: ReadonlySet<string> = new Set([
  'png',
  'jpg',
  'jpeg',
  'bmp',
  'gif',
  'webp',
  'svg',
]);

export const isPicture = ({ mime = '' }: { mime?: string }) =>
  mime.startsWith('image/') && SupportedImageMimeTypes.has(mime.slice('image/'.length));

type Width = `${number}%`;

const THIRD = '33%';

/** The pictures that are wider than a third, by the number of pictures and their index. */
const WIDER: Record<number, Record<number, Width>> = {
  1: { 0: '100%' },
  2: { 0: '50%', 1: '50%' },
  4: { 3: '100%' },
  5: { 3: '50%', 4: '50%' },
  7: { 5: '50%' },
  8: { 5: '50%', 6: '50%' },
};

export const getGridForItemsCount = (count: number): Width[] =>
  Array.from({ length: count }, (_, place) => WIDER[count]?.[place] ?? THIRD);
