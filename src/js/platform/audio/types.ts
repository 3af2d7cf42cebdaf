export interface Track {
  url: string;
  headers: Record<string, string>;
}

/** What a sound reports. Nothing is called once the sound is released. */
export interface SoundListeners {
  onPosition(seconds: number): void;
  onEnd(): void;
  /** The sound cannot be loaded or played. */
  onError(): void;
}

/** Accepts commands at once, and applies the last one when it has loaded. */
export interface Sound {
  play(): void;
  pause(): void;
  setRate(rate: number): void;
  /** Stops for good, also the loading. */
  release(): void;
}

export type OpenSound = (track: Track, listeners: SoundListeners) => Sound;
