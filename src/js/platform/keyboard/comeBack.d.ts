/** Whoever works at a real keyboard finds the focus where it was before the app took it away to end the typing. */
export const comeBack: () => void;
