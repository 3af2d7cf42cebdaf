/** Hands the system's back to the app; a press that nothing answers keeps its usual meaning. */
export function listenToSystemBack(handleBack: () => boolean): () => void;
