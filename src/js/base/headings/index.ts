/** The title of a screen, a sheet or a dialog. Each has one. */
export const screenHeading = { role: 'heading', 'aria-level': 1 } as const;

/** A title within a screen. */
export const partHeading = { role: 'heading', 'aria-level': 2 } as const;
