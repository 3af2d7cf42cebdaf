import type { serveDesk as Declared } from './desk';

export const serveDesk: typeof Declared = () => {};
