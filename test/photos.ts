import type { LibraryPhoto } from '../src/js/platform/gallery';

/** Runs in the page before the app: adds a photo library with drawn houses, like that of a phone. */
export function lendPhotos() {
  const COUNT = 45;
  const [WIDTH, HEIGHT] = [1200, 900];
  const skies = ['#cfe6fb', '#fbe3cf', '#dfeadb', '#e6e1f4', '#f6e9bd'];
  const walls = ['#f4f1ea', '#d98f6a', '#e8cf9b', '#a9b8c6', '#c9a58f', '#8fb0a0', '#efe7f7'];

  /** Each number has its own house. */
  const draw = (index: number, paper: CanvasRenderingContext2D) => {
    const box = (colour: string, ...place: [x: number, y: number, width: number, height: number]) => {
      paper.fillStyle = colour;
      paper.fillRect(...place);
    };
    box(skies[index % skies.length]!, 0, 0, WIDTH, HEIGHT);
    box('#8fae7a', 0, 700, WIDTH, 200);
    const floors = 1 + (index % 4);
    const width = (3 + (index % 3)) * 150;
    box(walls[index % walls.length]!, (WIDTH - width) / 2, 720 - floors * 150, width, floors * 150);
    paper.fillStyle = '#3c3c3c';
    paper.font = '48px sans-serif';
    paper.fillText(String(index + 1), 40, 860);
  };

  const drawn = new Map<number, Promise<LibraryPhoto>>();
  const photo = async (index: number): Promise<LibraryPhoto> => {
    const canvas = Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT });
    draw(index, canvas.getContext('2d')!);
    const file = (await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8)))!;
    const filename = `Фото ${index + 1}.jpeg`;
    const image = { uri: URL.createObjectURL(file), filename, extension: 'jpeg', fileSize: file.size };
    return { type: 'image', image };
  };

  globalThis.photoLibrary = async ({ first, after = '0' }) => {
    const start = Number(after);
    const end = Math.min(start + first, COUNT);
    for (let index = start; index < end; index++) if (!drawn.has(index)) drawn.set(index, photo(index));
    const photos = await Promise.all(
      Array.from({ length: end - start }, (_, index) => drawn.get(start + index)!),
    );
    return { photos, hasNextPage: end < COUNT, endCursor: String(end) };
  };
}
