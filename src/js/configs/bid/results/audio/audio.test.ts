/** @jest-environment node */

import type { SoundListeners, Track } from '@/platform/audio';
import { API_URLS } from '@/services/network';
import { signedInPlatform } from '../../../../../../test/unit/platform';
import { AudioModel } from './AudioModel';
import { ListItemAudioModel } from './ListItemAudioModel';

async function twoCalls() {
  await signedInPlatform();
  const sounds: (Track & SoundListeners & { state: string; rate: number })[] = [];
  const player = new AudioModel((track, listeners) => {
    const sound = { ...track, ...listeners, state: 'paused', rate: 1 };
    sounds.push(sound);
    return {
      play: () => Object.assign(sound, { state: 'playing' }),
      pause: () => Object.assign(sound, { state: 'paused' }),
      release: () => Object.assign(sound, { state: 'released' }),
      setRate: (rate) => Object.assign(sound, { rate }),
    };
  });
  const own = new ListItemAudioModel({ url: `${API_URLS.UPLOAD}/1` }, player);
  const foreign = new ListItemAudioModel({ url: 'https://elsewhere.example/2' }, player);
  return { player, sounds, own, foreign };
}

const shown = ({ isPlaying, speed, elapsed }: ListItemAudioModel) => [isPlaying, speed, elapsed];
const AT_REST = [false, 1, 0];

test('one call plays at a time, and only the platform gets the token', async () => {
  const { sounds, own, foreign } = await twoCalls();
  await own.togglePlay();
  own.switchSpeed();
  sounds[0]!.onPosition(75.9);
  expect([shown(own), shown(foreign)]).toEqual([[true, 1.5, 75], AT_REST]);
  await own.togglePlay();
  expect([shown(own), sounds]).toMatchObject([[false, 1.5, 0], [{ state: 'paused', rate: 1.5 }]]);

  await foreign.togglePlay();
  expect([shown(own), shown(foreign)]).toEqual([AT_REST, [true, 1, 0]]);
  expect(sounds.map(({ state, headers }) => [state, 'Authorization' in headers])).toEqual([
    ['released', true],
    ['playing', false],
  ]);
  sounds[1]!.onEnd();
  expect(shown(foreign)).toEqual(AT_REST);
});

test('a call that is still on its way does not start after another press, or once the card is left', async () => {
  const { player, sounds, own, foreign } = await twoCalls();
  await Promise.all([own.togglePlay(), foreign.togglePlay(), foreign.togglePlay()]);
  await Promise.all([own.togglePlay(), player.destroy()]);
  expect(sounds).toMatchObject([{ url: foreign.url, state: 'released' }]);
});

test('a call that cannot be played says so until the next press', async () => {
  const { sounds, own } = await twoCalls();
  await own.togglePlay();
  sounds[0]!.onError();
  expect([own.isError, shown(own)]).toEqual([true, AT_REST]);
  await own.togglePlay();
  expect([own.isError, sounds[1]!.state]).toEqual([false, 'playing']);
});
