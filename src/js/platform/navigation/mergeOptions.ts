import type { ScreenOptions } from './types';

const isGroup = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function merge(under: Record<string, unknown>, over: Record<string, unknown>) {
  const merged = { ...under };
  for (const [key, value] of Object.entries(over)) {
    const below = merged[key];
    merged[key] = isGroup(value) && isGroup(below) ? merge(below, value) : value;
  }
  return merged;
}

/** Later options win one by one; a group keeps the members that the later one does not name. */
export const mergeOptions = (under: ScreenOptions, over: ScreenOptions | undefined): ScreenOptions =>
  over ? merge({ ...under }, { ...over }) : under;
