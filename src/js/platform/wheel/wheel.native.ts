import type { letWheelMoveStrips as Declared } from './wheel';

/** A phone has no wheel. */
export const letWheelMoveStrips: typeof Declared = () => {};
