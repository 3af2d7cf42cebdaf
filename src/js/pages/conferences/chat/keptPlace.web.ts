import { useEffect } from 'react';
import type { useKeptPlace as Declared } from './keptPlace';

export const rowMark = { dataSet: { chatRow: '' } };

/** Browsers differ in whether they keep the place themselves, so none is left to. */
function keepPlace(list: HTMLElement) {
  const content = list.firstElementChild as HTMLElement;
  let anchor: { cell: HTMLElement; top: number } | undefined;
  let height = 0;

  const remember = () => {
    const { scrollTop } = list;
    const cells = [...content.querySelectorAll('[data-chat-row]')].map((row) => row.parentElement!);
    const cell = cells.find(({ offsetTop, offsetHeight }) => offsetTop + offsetHeight > scrollTop);
    anchor = cell && scrollTop >= 1 ? { cell, top: cell.offsetTop } : undefined;
    height = content.offsetHeight;
  };
  const restore = () => {
    if (anchor) {
      const { cell, top } = anchor;
      // So many may come at once that the list lets go of the rows in view.
      const moved = cell.isConnected ? cell.offsetTop - top : content.offsetHeight - height;
      if (moved) list.scrollTop += moved;
    }
    remember();
  };

  list.style.overflowAnchor = 'none';
  // Both are told before the change is painted. A row may come as another goes, and leave the size as it was.
  const rows = new MutationObserver(restore);
  rows.observe(content, { childList: true });
  const sizes = new ResizeObserver(restore);
  sizes.observe(content);
  list.addEventListener('scroll', restore, { passive: true });
  return () => {
    rows.disconnect();
    sizes.disconnect();
    list.removeEventListener('scroll', restore);
  };
}

export const useKeptPlace: typeof Declared = (list) => {
  useEffect(() => keepPlace(list.current?.getScrollableNode() as unknown as HTMLElement), [list]);
  return {};
};
