/** From now on a mouse's wheel moves the horizontal strip that the pointer was brought to: a mouse cannot drag it. */
export const letWheelMoveStrips: () => void;
