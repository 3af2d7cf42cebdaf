import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { keepAwake as Declared } from './keepAwake';

let last = 0;

export const keepAwake: typeof Declared = () => {
  const tag = String(++last);
  // There is no screen to keep on while Android starts or ends the app's window.
  activateKeepAwakeAsync(tag).catch(() => {});
  return () => void deactivateKeepAwake(tag).catch(() => {});
};
