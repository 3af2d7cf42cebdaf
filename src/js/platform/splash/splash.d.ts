/** Keeps the system's first picture on the screen until the returned function is called. */
export function holdSplash(): () => void;
