import { insertedText } from '@/utils/strings';

type Part = { literal: string } | { slots: number; required: number; endless: boolean };

const read = (mask: string): Part[] =>
  mask
    .split(/(\[[^\]]*\])/)
    .filter(Boolean)
    .map((part) =>
      part.startsWith('[')
        ? {
            slots: (part.match(/[09]/g) ?? []).length,
            required: (part.match(/0/g) ?? []).length,
            endless: part.includes('…'),
          }
        : { literal: part },
    );

/**
 * Shapes what is typed by a mask. Marks between groups appear by themselves while the text grows; erasing one takes the
 * digit before it along.
 */
export function maskText(mask: string, typed: string, previous = ''): { text: string; complete: boolean } {
  const before = previous.replace(/\D/g, '');
  let digits = typed.replace(/\D/g, '');
  const grows = typed.length > previous.length;
  if (typed.length < previous.length && digits === before && previous.startsWith(typed))
    digits = digits.slice(0, -1);

  let text = '';
  let marks = '';
  for (const part of read(mask)) {
    if ('literal' in part) {
      marks += part.literal;
      continue;
    }
    const taken = part.endless ? digits : digits.slice(0, part.slots);
    digits = digits.slice(taken.length);
    if (taken) text += marks + taken;
    else if (grows && text) text += marks;
    if (taken.length < part.required) return { text, complete: false };
    marks = '';
  }
  return { text, complete: text !== '' };
}

/** No day has 90 hours: "905" is 9:05. */
export const withHour = (typed: string) => typed.replace(/^[3-9]\d/, '0$&');

/** "9:05" and "1.2.2030" as their masks have them. Digits that were only erased are not made up for. */
export const withZeros = (typed: string, previous = '') =>
  insertedText(typed, previous) === undefined
    ? typed.replace(/\d+(?=\D)/g, (digits) => digits.padStart(2, '0'))
    : typed;
