import type { LibraryPhoto } from './types';

export const SAMPLE_COUNT = 45;

const [WIDTH, HEIGHT] = [1200, 900];
const skies = ['#cfe6fb', '#fbe3cf', '#dfeadb', '#e6e1f4', '#f6e9bd'];
const walls = ['#f4f1ea', '#d98f6a', '#e8cf9b', '#a9b8c6', '#c9a58f', '#8fb0a0', '#efe7f7'];

/** A house of its own for each number. */
function draw(index: number, paper: CanvasRenderingContext2D) {
  const box = (colour: string, ...place: [x: number, y: number, width: number, height: number]) => {
    paper.fillStyle = colour;
    paper.fillRect(...place);
  };
  box(skies[index % skies.length]!, 0, 0, WIDTH, HEIGHT);
  box('#8fae7a', 0, 700, WIDTH, 200);
  const floors = 1 + (index % 4);
  const columns = 3 + (index % 3);
  const width = columns * 150 + 60;
  const left = (WIDTH - width) / 2;
  const top = 720 - floors * 150;
  box(walls[index % walls.length]!, left, top, width, floors * 150);
  paper.fillStyle = '#6b4a3f';
  paper.beginPath();
  paper.moveTo(left - 40, top);
  paper.lineTo(WIDTH / 2, top - 110);
  paper.lineTo(left + width + 40, top);
  paper.fill();
  for (let at = 0; at < floors * columns; at++) {
    const x = left + 60 + (at % columns) * 150;
    const isDoor = at === floors * columns - columns;
    box(isDoor ? '#6b4a3f' : '#5d7f9e', x, top + 35 + Math.floor(at / columns) * 150, 90, isDoor ? 115 : 80);
  }
  paper.fillStyle = '#3c3c3c';
  paper.font = '48px sans-serif';
  paper.fillText(String(index + 1), 40, 860);
}

export async function samplePhoto(index: number): Promise<LibraryPhoto> {
  const canvas = Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT });
  draw(index, canvas.getContext('2d')!);
  const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8));
  if (!file) throw new Error('The browser draws no pictures');
  return {
    type: 'image',
    image: {
      uri: URL.createObjectURL(file),
      filename: `Фото ${index + 1}.jpeg`,
      extension: 'jpeg',
      fileSize: file.size,
    },
  };
}
