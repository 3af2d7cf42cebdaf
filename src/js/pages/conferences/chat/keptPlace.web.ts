import { useEffect, useReducer, useRef } from 'react';
import type { useKeptPlace as Declared } from './keptPlace';

export const rowMark = { dataSet: { chatRow: '' } };

/** Browsers differ in whether they keep the place themselves, so none is left to. */
function keepPlace(list: HTMLElement) {
  const content = list.firstElementChild as HTMLElement;
  let anchor: { cell: HTMLElement; top: number } | undefined;

  const remember = () => {
    const { scrollTop } = list;
    const cells = [...content.querySelectorAll('[data-chat-row]')].map((row) => row.parentElement!);
    const cell = cells.find(({ offsetTop, offsetHeight }) => offsetTop + offsetHeight > scrollTop);
    anchor = cell && scrollTop >= 1 ? { cell, top: cell.offsetTop } : undefined;
  };
  const restore = () => {
    const moved = anchor?.cell.isConnected ? anchor.cell.offsetTop - anchor.top : 0;
    if (moved) list.scrollTop += moved;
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

/** The list draws rows by their index: many new ones at once would push those in view out of the page. */
const STEP = { rows: 4, time: 120 };

export const useKeptPlace: typeof Declared = (list, data) => {
  const scroller = useRef<HTMLElement>(undefined);
  useEffect(() => {
    scroller.current = list.current?.getScrollableNode() as unknown as HTMLElement;
    return keepPlace(scroller.current);
  }, [list]);

  const shownFirst = useRef(data[0]);
  const [, takeStep] = useReducer((steps) => steps + 1, 0);
  const come = data.indexOf(shownFirst.current!);
  const waiting = come > STEP.rows && scroller.current?.scrollTop ? come - STEP.rows : 0;
  useEffect(() => {
    shownFirst.current = data[waiting];
    if (!waiting) return;
    const timer = setTimeout(takeStep, STEP.time);
    return () => clearTimeout(timer);
  }, [data, waiting]);
  return { data: waiting ? data.slice(waiting) : data };
};
