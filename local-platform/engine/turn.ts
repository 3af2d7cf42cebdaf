import { PNG_START, pngChunk } from './png';

/** The orientation for each quarter turn to the right: for plain pictures, then for mirrored ones. */
const TURNS = [
  [1, 6, 3, 8],
  [2, 7, 4, 5],
];

const turned = (orientation: number, quarters: number) => {
  const ring = TURNS.find((one) => one.includes(orientation)) ?? TURNS[0]!;
  return ring[(ring.indexOf(orientation) + quarters) % 4] ?? 1;
};

const TAG = 0x0112;

/** The orientation and its position in EXIF data, which start with "MM" or "II". Null if there is none. */
const findOrientation = (exif: Buffer) => {
  const little = exif.toString('latin1', 0, 2) === 'II';
  const short = (at: number) => (little ? exif.readUInt16LE(at) : exif.readUInt16BE(at));
  const start = little ? exif.readUInt32LE(4) : exif.readUInt32BE(4);
  for (let i = 0, at = start + 2; i < short(start); i++, at += 12) {
    if (short(at) === TAG) return { value: short(at + 8), at: at + (little ? 8 : 9) };
  }
  return null;
};

/** EXIF data with only an orientation. */
const exifOf = (orientation: number) => {
  const header = '4d4d002a00000008';
  // One entry: tag, type (short), number of values, value. No further directory.
  const directory = ['0001', '0112', '0003', '00000001', `000${orientation}0000`, '00000000'];
  return Buffer.from(header + directory.join(''), 'hex');
};

const turnedExif = (exif: Buffer, quarters: number) => {
  const found = findOrientation(exif);
  if (!found) return exifOf(turned(1, quarters));
  const copy = Buffer.from(exif);
  copy[found.at] = turned(found.value, quarters);
  return copy;
};

const EXIF = Buffer.from('Exif\0\0', 'latin1');

const jpegSegment = (exif: Buffer) => {
  const head = Buffer.from([0xff, 0xe1, 0, 0]);
  head.writeUInt16BE(exif.length + EXIF.length + 2, 2);
  return Buffer.concat([head, EXIF, exif]);
};

const turnJpeg = (file: Buffer, quarters: number) => {
  let at = 2;
  while (file[at] === 0xff && file[at + 1] !== 0xda) {
    const end = at + 2 + file.readUInt16BE(at + 2);
    if (file[at + 1] === 0xe1 && file.subarray(at + 4, at + 10).equals(EXIF)) {
      const exif = turnedExif(file.subarray(at + 10, end), quarters);
      return Buffer.concat([file.subarray(0, at), jpegSegment(exif), file.subarray(end)]);
    }
    at = end;
  }
  return Buffer.concat([file.subarray(0, 2), jpegSegment(exifOf(turned(1, quarters))), file.subarray(2)]);
};

const turnPng = (file: Buffer, quarters: number) => {
  const headEnd = PNG_START.length + 25;
  let at = headEnd;
  while (at + 12 <= file.length) {
    const end = at + 12 + file.readUInt32BE(at);
    if (file.toString('latin1', at + 4, at + 8) === 'eXIf') {
      const exif = turnedExif(file.subarray(at + 8, end - 4), quarters);
      return Buffer.concat([file.subarray(0, at), pngChunk('eXIf', exif), file.subarray(end)]);
    }
    at = end;
  }
  const mark = pngChunk('eXIf', exifOf(turned(1, quarters)));
  return Buffer.concat([file.subarray(0, headEnd), mark, file.subarray(headEnd)]);
};

/** Rotates a JPEG or PNG to the right by its orientation mark, which all viewers use. Others stay as is. */
export const turn = (bytes: Uint8Array, degrees: number): Uint8Array => {
  const quarters = ((Math.round(degrees / 90) % 4) + 4) % 4;
  const file = Buffer.from(bytes);
  try {
    if (quarters && file[0] === 0xff && file[1] === 0xd8) return turnJpeg(file, quarters);
    if (quarters && file.subarray(0, 8).equals(PNG_START)) return turnPng(file, quarters);
  } catch {
    // A damaged picture is returned unchanged.
  }
  return bytes;
};
