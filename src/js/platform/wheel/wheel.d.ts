/** From now on a mouse's wheel moves the horizontal strip under it, which a mouse cannot drag. */
export const letWheelMoveStrips: () => void;

/** Props of a pager that has the screen to itself: there the wheel turns the pages. */
export const pagedByWheel: object;
