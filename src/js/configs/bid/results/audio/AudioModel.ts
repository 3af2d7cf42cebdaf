import { action, makeObservable, observable } from 'mobx';
import { platformHeaders } from '@/base/avatar';
import { type OpenSound, openSound, type Sound } from '@/platform/audio';
import { getTokens, renewIfRefused } from '@/services/network';
import { Latest } from '@/utils/Latest';

const RATES = [1, 1.5, 2];

/** Plays one recorded call at a time. */
export class AudioModel {
  currentTrack: string | null = null;
  isPlaying = false;
  playBackRate = 1;
  /** How far the recording has played, in whole seconds. */
  position = 0;
  private sound: Sound | undefined = undefined;
  private readonly latest = new Latest();

  constructor(private readonly open: OpenSound = openSound) {
    makeObservable<this, 'setPosition'>(this, {
      currentTrack: observable,
      isPlaying: observable,
      playBackRate: observable,
      position: observable,
      updateTrack: action,
      toggle: action,
      changeAudioSpeed: action,
      destroy: action.bound,
      setPosition: action.bound,
    });
  }

  /** Plays another recording, or pauses and resumes the current one. */
  async updateTrack(url: string, onFailed?: () => void) {
    if (url === this.currentTrack) return this.toggle();
    this.destroy();
    if (!url) return;
    this.currentTrack = url;
    this.isPlaying = true;
    const isCurrent = this.latest.begin();
    const onError = () => {
      if (!isCurrent()) return;
      this.destroy();
      onFailed?.();
      // If the token was refused, it is renewed for the next press.
      renewIfRefused(url).catch(() => {});
    };
    try {
      // The token must be valid now, since the player cannot renew it.
      await getTokens();
      if (!isCurrent()) return;
      const track = { url, headers: platformHeaders(url) };
      this.sound = this.open(track, { onPosition: this.setPosition, onEnd: this.destroy, onError });
      this.sound.setRate(this.playBackRate);
      if (this.isPlaying) this.sound.play();
    } catch {
      onError();
    }
  }

  toggle() {
    this.isPlaying = !this.isPlaying;
    if (this.isPlaying) this.sound?.play();
    else this.sound?.pause();
  }

  changeAudioSpeed() {
    this.playBackRate = RATES[RATES.indexOf(this.playBackRate) + 1] ?? 1;
    this.sound?.setRate(this.playBackRate);
  }

  /** Stops and releases the recording. One that is still loading does not start. */
  destroy() {
    this.latest.cancel();
    this.sound?.release();
    this.sound = undefined;
    this.currentTrack = null;
    this.isPlaying = false;
    this.playBackRate = 1;
    this.position = 0;
  }

  private setPosition(seconds: number) {
    this.position = Math.floor(seconds);
  }
}

export const AudioController = new AudioModel();
