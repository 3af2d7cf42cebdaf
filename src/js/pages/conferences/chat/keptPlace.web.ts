import { useEffect, useReducer, useRef, useState } from 'react';
import type { useKeptPlace as Declared } from './keptPlace';

export const rowMark = (key: string) => ({ dataSet: { chatRow: key } });

/** The height of a message of one line. */
const USUAL_HEIGHT = 60;

/** The positions of the rows. The list measures a row when its size changes, not when new rows move it. */
class RowLayouts<T> {
  private heights = new Map<string, number>();
  private known: { data: ArrayLike<T>; offsets: number[] } | undefined;

  constructor(private keyOf: (item: T) => string) {}

  measure(row: HTMLElement) {
    const key = row.dataset.chatRow!;
    if (this.heights.get(key) === row.offsetHeight) return;
    this.heights.set(key, row.offsetHeight);
    this.known = undefined;
  }

  readonly getItemLayout = (data: ArrayLike<T> | null | undefined, index: number) => {
    const offsets = this.offsetsIn(data ?? []);
    return { index, offset: offsets[index]!, length: offsets[index + 1]! - offsets[index]! };
  };

  private offsetsIn(data: ArrayLike<T>) {
    if (this.known?.data !== data) {
      const offsets = [0];
      for (const item of Array.from(data))
        offsets.push(offsets.at(-1)! + (this.heights.get(this.keyOf(item)) ?? USUAL_HEIGHT));
      this.known = { data, offsets };
    }
    return this.known.offsets;
  }
}

/** Switches off the browser's scroll anchoring, which differs between browsers, and replaces it. */
function keepPlace<T>(list: HTMLElement, layouts: RowLayouts<T>) {
  const content = list.firstElementChild as HTMLElement;
  let anchor: { cell: HTMLElement; top: number } | undefined;

  const drawnRows = () => [...content.querySelectorAll<HTMLElement>('[data-chat-row]')];
  const remember = () => {
    const { scrollTop } = list;
    const cells = drawnRows().map((row) => row.parentElement!);
    const cell = cells.find(({ offsetTop, offsetHeight }) => offsetTop + offsetHeight > scrollTop);
    anchor = cell && scrollTop >= 1 ? { cell, top: cell.offsetTop } : undefined;
  };
  const restore = () => {
    const moved = anchor?.cell.isConnected ? anchor.cell.offsetTop - anchor.top : 0;
    if (moved) list.scrollTop += moved;
    remember();
  };
  const onChange = () => {
    for (const row of drawnRows()) layouts.measure(row);
    restore();
  };

  list.style.overflowAnchor = 'none';
  // Both run before the change is painted. Both are needed: a new row may replace one of the same size.
  const rows = new MutationObserver(onChange);
  rows.observe(content, { childList: true });
  const sizes = new ResizeObserver(onChange);
  sizes.observe(content);
  list.addEventListener('scroll', restore, { passive: true });
  return () => {
    rows.disconnect();
    sizes.disconnect();
    list.removeEventListener('scroll', restore);
  };
}

/** New rows are added in steps: many at once would push out the visible ones, as rows are drawn by index. */
const STEP = { rows: 4, time: 120 };

export const useKeptPlace: typeof Declared = (list, data, keyOf) => {
  const [layouts] = useState(() => new RowLayouts(keyOf));
  const scroller = useRef<HTMLElement>(undefined);
  useEffect(() => {
    scroller.current = list.current?.getScrollableNode() as unknown as HTMLElement;
    return keepPlace(scroller.current, layouts);
  }, [list, layouts]);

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
  return { data: waiting ? data.slice(waiting) : data, getItemLayout: layouts.getItemLayout };
};
