/** Texts keep their size whatever the system's font setting, and are black where nothing else is said. */
export function setTextDefaults(): void;
