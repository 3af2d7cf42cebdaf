const LARGEST_FONT = 50;
const LARGEST_BOX = 40;
const PADDING = 4;

/** Widths of the typeface's letters against its font size, rounded up. */
const width = (letter: string) => {
  if (/[ЖШЩЮЫФМWM@%]/i.test(letter)) return 0.95;
  if (/[\d+.,IІЇ1-9]/.test(letter)) return 0.65;
  return 0.78;
};

/** The font size at which a short text fills an avatar. Computed, because platforms auto-shrink text differently. */
export function initialsSize(title: string, avatarSize: number): number {
  const box = Math.min(LARGEST_BOX, avatarSize - PADDING * 2);
  const wide = [...title].reduce((sum, letter) => sum + width(letter), 0);
  return Math.max(1, Math.floor(Math.min(LARGEST_FONT, box / Math.max(wide, 1.6))));
}
