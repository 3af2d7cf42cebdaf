/**
 * The size of the app's window, which changes while it runs: tablets turn, and windows are dragged. An on-screen
 * keyboard covers a part of the window and leaves its size alone.
 */
export function useWindowSize(): { width: number; height: number };
