import type { drawsFlags as Declared } from './flags';

const SIZE = 16;
let known: boolean | undefined;

/** Letters and empty boxes are drawn in black; only a real flag brings colours of its own. */
function hasColouredFlag() {
  const canvas = typeof OffscreenCanvas !== 'undefined' && new OffscreenCanvas(SIZE, SIZE).getContext('2d');
  if (!canvas) return false;
  canvas.font = `${SIZE}px sans-serif`;
  canvas.fillText('🇷🇺', 0, SIZE);
  return canvas.getImageData(0, 0, SIZE, SIZE).data.some((value, at) => at % 4 === 0 && value > 127);
}

export const drawsFlags: typeof Declared = () => (known ??= hasColouredFlag());
