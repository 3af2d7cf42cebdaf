/** Reports how much of the screen the on-screen keyboard covers, now and at every change. Returns a disposer. */
export function watchKeyboardHeight(listener: (height: number) => void): () => void;
