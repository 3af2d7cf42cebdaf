import type { useKeptPlace as Declared } from './keptPlace';

const maintainVisibleContentPosition = { minIndexForVisible: 1, autoscrollToTopThreshold: 8 };

export const useKeptPlace: typeof Declared = (_list, data) => ({ data, maintainVisibleContentPosition });

export const rowMark = () => ({});
