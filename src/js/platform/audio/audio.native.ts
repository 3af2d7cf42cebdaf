import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { OpenSound } from './types';

export const openSound: OpenSound = ({ url, headers }, { onPosition, onEnd, onError }) => {
  // Without this an iPhone whose ringer is off plays no sound. If the call fails, only that is lost.
  setAudioModeAsync({ playsInSilentMode: true }).catch(() => undefined);
  const player = createAudioPlayer({ uri: url, headers }, { updateInterval: 250 });
  const updates = player.addListener('playbackStatusUpdate', ({ error, didJustFinish, currentTime }) => {
    if (error) onError();
    else if (didJustFinish) onEnd();
    else onPosition(currentTime);
  });
  return {
    play: () => player.play(),
    pause: () => player.pause(),
    setRate: (rate) => player.setPlaybackRate(rate),
    release() {
      updates.remove();
      player.pause();
      player.remove();
    },
  };
};
