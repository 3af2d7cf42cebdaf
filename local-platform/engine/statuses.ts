import type { Status } from './fieldTypes/status';

/**
 * The colours of the text and its background, by the status's gradient (`color_id`). The other gradients are
 * too pale for the white title of a card.
 */
const COLORS = {
  /** Grey is for records that are inactive or wait for somebody else. */
  1: ['#3C3C3C', '#EEEEEE'],
  2: ['#C8141D', '#FFE3E4'],
  3: ['#17752F', '#DDF3E2'],
  5: ['#1062C0', '#DCEEFF'],
  7: ['#7A2FEB', '#EBDDFF'],
} as const;

export const status = (
  id: number,
  alias: string,
  title: string,
  color_id: keyof typeof COLORS,
  rest: Partial<Status> = {},
): Status => {
  const [color, bg_color] = COLORS[color_id];
  return { id, alias, title, color_id, color, bg_color, ...rest };
};

export const showStatus = ({ closed: _, ...one }: Status, sort: number, type: string, at: Date) => ({
  ...one,
  type,
  background: one.bg_color,
  sort,
  is_manual: one.is_manual ?? false,
  // Only statuses have their dates as plain texts.
  created_at: at.toISOString(),
  updated_at: at.toISOString(),
});
