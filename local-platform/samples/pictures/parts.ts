import type { Dice } from '../random';
import type { Canvas } from './canvas';

/** Draws a picture 160 units wide and 120 high. The generator selects colours and proportions. */
export type Scene = (canvas: Canvas, dice: Dice) => void;

export const WHITE = 'ffffff';
export const DARK = '5a4a3c';
export const GLASS = 'cfe6f5';
export const STEEL = 'a9c6de';
export const GOLD = 'e6b566';
export const LEAF = '7fa37a';
export const SKIES = ['cfe6f5', 'dfe9f1', 'f6e6d3', 'd3e8ea'];

/** Colours of furniture, each with a darker and a lighter one. */
export const CLOTHS = [
  ['4f6f94', '3f5f8a', '6f8fb5'],
  ['7fa37a', '668a63', 'a3c29d'],
  ['b9715a', '9e5a46', 'd4957f'],
  ['8a8f99', '6e737e', 'aeb3bc'],
  ['8a6f94', '70577c', 'ad94b6'],
] as const;

export const times = (count: number, draw: (index: number) => void) => {
  for (let index = 0; index < count; index++) draw(index);
};
