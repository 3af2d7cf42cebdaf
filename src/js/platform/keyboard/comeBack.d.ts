/** Called before the app takes the focus away to end the typing: nothing else is to take it meanwhile. */
export const leaveForMoment: () => void;

/** Whoever works at a real keyboard finds the focus where it was before that. */
export const comeBack: () => void;
