/** From now on the page answers a mouse and a keyboard as far as a browser does not: see the files beside this one. */
export const serveDesk: () => void;
