/** Called before the app blurs an input to end the typing: no view takes the focus until `comeBack`. */
export const leaveForMoment: () => void;

/** Gives the focus back to the input, if the user works at a real keyboard. */
export const comeBack: () => void;
