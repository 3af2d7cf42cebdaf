import type { Status } from './fieldTypes/status';

/** Colour of the text and of what lies under it, by the number of the status's gradient. */
const COLORS: Record<number, [color: string, background: string]> = {
  1: ['#3C3C3C', '#EEEEEE'],
  2: ['#DA1E27', '#FFE3E4'],
  3: ['#24A147', '#DDF3E2'],
  4: ['#009B90', '#D6F2F0'],
  5: ['#1390FF', '#DCEEFF'],
  6: ['#B38600', '#FBF3CF'],
  7: ['#8A3FFB', '#EBDDFF'],
  8: ['#E07800', '#FFEBD1'],
};

export const status = (
  id: number,
  alias: string,
  title: string,
  color_id: number,
  rest: Partial<Status> = {},
): Status => {
  const [color, bg_color] = COLORS[color_id]!;
  return { id, alias, title, color_id, color, bg_color, ...rest };
};

export const showStatus = ({ closed: _, ...one }: Status, sort: number, type: string, at: Date) => ({
  ...one,
  type,
  background: one.bg_color,
  sort,
  is_manual: one.is_manual ?? false,
  // Statuses write their dates as plain text, unlike everything else.
  created_at: at.toISOString(),
  updated_at: at.toISOString(),
});
