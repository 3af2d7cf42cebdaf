import { cleanupSemantic, DIFF_DELETE, DIFF_EQUAL, DIFF_INSERT, makeDiff } from '@sanity/diff-match-patch';

export interface DiffRun {
  value: string;
  count: number;
  status: 'added' | 'removed' | 'default';
}

const STATUSES = { [DIFF_INSERT]: 'added', [DIFF_DELETE]: 'removed', [DIFF_EQUAL]: 'default' } as const;

/** In seconds. What has not been compared by then counts as replaced. */
const LONGEST_COMPARISON = 0.2;

/**
 * The library compares the units of a string, and would cut characters of several: flags, letters with an accent of
 * their own, smileys with a colour of skin, families. So each gets one unit as its stand-in, and so does whatever could
 * be taken for a stand-in.
 */
const LONG_CHARACTERS = /\p{RI}{2}|.(?:[\p{M}\p{EMod}\u{E0020}-\u{E007F}]|\u200D.)+|[\u{D800}-\u{10FFFF}]/gsu;
const STAND_INS = /[\u{E000}-\u{FFFF}]/gu;
const FIRST_STAND_IN = 0xe000;

export const StringDiffService = {
  /** Where characters were replaced, the removed ones come before the added ones. */
  getDiff(oldText: string, newText: string): { diff: DiffRun[] } {
    const characters: string[] = [];
    const shorten = (text: string) =>
      text.replace(LONG_CHARACTERS, (character) => {
        if (!characters.includes(character)) characters.push(character);
        return String.fromCharCode(FIRST_STAND_IN + characters.indexOf(character));
      });
    const restore = (text: string) =>
      text.replace(STAND_INS, (standIn) => characters[standIn.charCodeAt(0) - FIRST_STAND_IN]!);

    const runs = makeDiff(shorten(oldText), shorten(newText), { timeout: LONGEST_COMPARISON });
    // Letters that two words share only by chance would cut both to pieces. The cleanup counts them as replaced.
    const diff = cleanupSemantic(runs).map(([kind, text]) => ({
      value: restore(text),
      count: text.length,
      status: STATUSES[kind],
    }));
    return { diff };
  },
};
