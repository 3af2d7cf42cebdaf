export { openSound } from './audio';
export type { OpenSound, Sound, SoundListeners, Track } from './types';
