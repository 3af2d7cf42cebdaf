import type { FlatList } from '@/base/flatList';
import { DEFAULT_SPACING } from '@/theme';
import type { FormSection } from './types';

interface Target {
  list: FlatList<FormSection> | null;
  sections: readonly FormSection[];
  offset: number;
  animated?: boolean;
}

const GAP = DEFAULT_SPACING * 2;

/** A form counts only the heights of its fields; the list also knows what lies before and between its blocks. */
export function scrollToField({ list, sections, offset, animated }: Target) {
  if (offset === 0) return list?.scrollToOffset({ offset, animated });
  let left = offset;
  for (const [index, { blocks }] of sections.entries()) {
    let top = 0;
    for (const { layout } of blocks.forms) {
      if (left < layout.height) {
        return list?.scrollToIndex({ index, animated, viewOffset: -(top + left) });
      }
      left -= layout.height;
      top += layout.height + GAP;
    }
  }
  list?.scrollToEnd({ animated });
}
