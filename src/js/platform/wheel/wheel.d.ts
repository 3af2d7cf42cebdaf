/** From now on a mouse's wheel moves the horizontal strip under it, which a mouse cannot drag. */
export const letWheelMoveStrips: () => void;
