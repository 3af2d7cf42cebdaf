export interface TabItem {
  /** The text shown; it also tells the tabs of a strip apart. */
  title: string;
  key: string | number;
  /** A count that is not 0 shows as a badge. */
  countModel?: { count: number };
}

/** The opacity of a pressed tab. */
export const PRESSED_OPACITY = 0.4;

/** How long the underline slides, and the page waits for the choice. */
export const SLIDE = 200;
