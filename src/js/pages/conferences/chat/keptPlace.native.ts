import type { useKeptPlace as Declared } from './keptPlace';

const props = { maintainVisibleContentPosition: { minIndexForVisible: 1, autoscrollToTopThreshold: 8 } };

export const useKeptPlace: typeof Declared = () => props;

export const rowMark = {};
