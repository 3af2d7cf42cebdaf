/** Reports how much of the screen the on-screen keyboard covers, now and at every change; the result ends it. */
export function watchKeyboardHeight(listener: (height: number) => void): () => void;
