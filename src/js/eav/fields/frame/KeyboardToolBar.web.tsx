import type { KeyboardToolBar as Declared } from './KeyboardToolBar';

export const KeyboardToolBar: typeof Declared = () => null;
