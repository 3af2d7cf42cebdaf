/** Adds what a browser lacks for a mouse and a keyboard: see the files beside this one. */
export const serveDesk: () => void;
