export * from './loader';
export * from './openers';
export * from './presets';
export type * from './types';
