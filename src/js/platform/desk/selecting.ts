import { isTyping } from '../keyboard';
import { followMouse } from '../touches';

function caretAt({ clientX, clientY }: MouseEvent): [node: Node, offset: number] | undefined {
  // Firefox has only the first way, and Safari the second.
  const caret = document.caretPositionFromPoint?.(clientX, clientY);
  if (caret) return [caret.offsetNode, caret.offset];
  const range = document.caretRangeFromPoint?.(clientX, clientY);
  return range ? [range.startContainer, range.startOffset] : undefined;
}

const canSelect = (content: Element) =>
  content.matches('[data-over-row]') && getComputedStyle(content).webkitUserSelect !== 'none';

/** The press of a row lies beneath its texts (`RowPress`), and a browser would begin no selection there. */
function selectInRow(down: PointerEvent) {
  const content = (down.target as Element).nextElementSibling as HTMLElement | null;
  if (!content || !canSelect(content)) return;
  const selection = getSelection()!;
  const find = (event: MouseEvent) => {
    // By the rule in `index.html` a point within the texts can be found meanwhile.
    content.dataset.selecting = '';
    const caret = caretAt(event);
    delete content.dataset.selecting;
    return caret && content.contains(caret[0]) ? caret : undefined;
  };
  // In Safari an input that keeps the focus could no longer be typed in.
  if (down.button === 0 && !isTyping()) selection.empty();
  let start: ReturnType<typeof find>;
  followMouse(down, {
    // Up and down a mouse moves the sheet that a list lies in. A message has several lines, and lies in none.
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

/** What moves a strip or pulls a list has taken the mouse before. */
export const letRowsSelect = () => addEventListener('pointerdown', selectInRow);
