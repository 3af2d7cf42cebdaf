import type { comeBack as Declared } from './comeBack';

export const comeBack: typeof Declared = () => {};
