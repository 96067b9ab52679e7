import type { AudioClip } from './assetKinds';
import { Component } from './component';
import { isValid } from './life';
import { type Playing, ports } from './ports';

/** Plays the scene's music, and single sounds beside it. */
export class AudioSource extends Component {
  loop = false;
  #clip: AudioClip | null = null;
  #volume = 1;
  #wanted = false;
  #music: Playing | null = null;

  get clip(): AudioClip | null {
    return this.#clip;
  }
  /** Another clip stops the music; `play` starts the new one. */
  set clip(clip: AudioClip | null) {
    if (clip === this.#clip) return;
    this.stop();
    this.#clip = clip;
  }

  get volume(): number {
    return this.#volume;
  }
  set volume(volume: number) {
    this.#volume = Math.min(1, Math.max(0, volume || 0));
    this.#music?.setVolume(this.#volume);
  }

  /** Also while the music waits for the player's first gesture. */
  get playing(): boolean {
    return this.#wanted;
  }

  /** From the beginning. */
  play(): void {
    this.stop();
    const { audio } = ports;
    if (!audio || !this._valid || !isValid(this.#clip)) return;
    this.#wanted = true;
    audio.whenReady(() => this.#begin());
  }

  stop(): void {
    this.#wanted = false;
    this.#music?.stop();
    this.#music = null;
  }

  /** A single sound, heard at `factor` times the volume; before the first gesture it is dropped. */
  playOneShot(clip: AudioClip | null, factor = 1, pitch = 1): void {
    if (!ports.audio?.ready || !this._valid || !isValid(clip)) return;
    ports.audio.play(clip.sound, this.#volume * factor, false, () => {}, pitch);
  }

  override get _state(): readonly string[] {
    return ['clip', 'loop', 'volume'];
  }

  /** @internal */
  override _end(): void {
    super._end();
    this.stop();
  }

  #begin(): void {
    // Stopped, ended or begun meanwhile.
    if (!this.#wanted || this.#music || !isValid(this.#clip)) return;
    const music = ports.audio!.play(this.#clip.sound, this.#volume, this.loop, () => {
      if (this.#music !== music) return;
      this.#music = null;
      this.#wanted = false;
    });
    this.#music = music;
  }
}
