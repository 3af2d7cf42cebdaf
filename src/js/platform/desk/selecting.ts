import { isTyping } from '../keyboard';
import { followMouse } from '../touches';

function caretAt({ clientX, clientY }: MouseEvent): [node: Node, offset: number] | undefined {
  // Firefox has only the first function, and Safari only the second.
  const caret = document.caretPositionFromPoint?.(clientX, clientY);
  if (caret) return [caret.offsetNode, caret.offset];
  const range = document.caretRangeFromPoint?.(clientX, clientY);
  return range ? [range.startContainer, range.startOffset] : undefined;
}

const canSelect = (content: Element) =>
  content.matches('[data-over-row]') && getComputedStyle(content).webkitUserSelect !== 'none';

/** A row's texts let presses through to its pressable (`RowPress`), so a browser would not select them. */
function selectInRow(down: PointerEvent) {
  const content = (down.target as Element).nextElementSibling as HTMLElement | null;
  if (!content || !canSelect(content)) return;
  const selection = getSelection()!;
  const find = (event: MouseEvent) => {
    // With this attribute a rule in `index.html` lets the texts be found at a point.
    content.dataset.selecting = '';
    const caret = caretAt(event);
    delete content.dataset.selecting;
    return caret && content.contains(caret[0]) ? caret : undefined;
  };
  // Not while typing: in Safari an input that keeps the focus would take no more text.
  if (down.button === 0 && !isTyping()) selection.empty();
  let start: ReturnType<typeof find>;
  followMouse(down, {
    // A vertical drag moves the sheet that a list lies in. Messages lie in none, and may have several lines.
    isOwn: (dx, dy) =>
      !isTyping() && (Math.abs(dx) > Math.abs(dy) || Boolean(content.closest('[data-inverted]'))),
    move(_, __, event) {
      start ??= find(down);
      const end = find(event);
      if (start && end) selection.setBaseAndExtent(...start, ...end);
    },
    end() {},
  });
}

/** Comes after the listeners that drag strips and pull lists, so those get the mouse first. */
export const letRowsSelect = () => addEventListener('pointerdown', selectInRow);
