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
 * Formats a typed text by a mask. The mask's characters appear as the text grows. Erasing one of them also
 * erases the digit before it.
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

/** Adds the zeros that a mask expects in "9:05" and "1.2.2030". After an erased digit nothing is added. */
export const withZeros = (typed: string, previous = '') =>
  insertedText(typed, previous) === undefined
    ? typed.replace(/\d+(?=\D)/g, (digits) => digits.padStart(2, '0'))
    : typed;
