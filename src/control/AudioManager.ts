import type { AudioSource } from '../engine';

export const SoundName = {
  click: 'click.mp3',
  Transfer: 'transport.mp3',
  Walk: 'walk.mp3',
  Run: 'run.mp3',
} as const;

/** The map's music and single sounds, both through the source of the running scene. */
export class AudioManager {
  static enableMusic = true;
  static enableSound = true;

  static init(): void {}
  static destroy(): void {}
  static setAudioComp(_source: AudioSource): void {}
  /** 0 to 100. */
  static setVolume(_volume: number): void {}
  /** 0 to 1. */
  static getVolume(): number {
    return 0;
  }
  /** 0 to 100. */
  static setSoundVolume(_volume: number): void {}
  /** The factor on the source's volume. */
  static getSoundVolume(): number {
    return 1;
  }
  static playMusic(_name: string, _cache = true): void {}
  static stopAudio(): void {}
  static playSound(_name: string, _cache = true): void {}
  static playClick(): void {}
  static onMapChange(_mapId: string): void {}
}
