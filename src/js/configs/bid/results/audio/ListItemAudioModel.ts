import { action, computed, makeObservable, observable } from 'mobx';
import { AudioController, type AudioModel } from './AudioModel';

/** One recorded call in the shared player. */
export class ListItemAudioModel {
  readonly url: string;
  isError = false;

  constructor(
    { url }: { url: string },
    private readonly player: AudioModel = AudioController,
  ) {
    this.url = url;
    makeObservable<this, 'setError'>(this, { isError: observable, isPlaying: computed, setError: action });
  }

  get isPlaying(): boolean {
    return this.isCurrent && this.player.isPlaying;
  }

  get speed(): number {
    return this.isCurrent ? this.player.playBackRate : 1;
  }

  /** Seconds; none while it is paused. */
  get elapsed(): number {
    return this.isPlaying ? this.player.position : 0;
  }

  togglePlay() {
    this.setError(false);
    return this.player.updateTrack(this.url, () => this.setError(true));
  }

  switchSpeed() {
    this.player.changeAudioSpeed();
  }

  /** Stops the call when its row disappears, since the user could not stop it then. Others play on. */
  release() {
    if (this.isCurrent) this.player.destroy();
  }

  private get isCurrent(): boolean {
    return this.player.currentTrack === this.url;
  }

  private setError(isError: boolean) {
    this.isError = isError;
  }
}
