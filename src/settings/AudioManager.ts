import { DownLoadManager } from '../data/files/DownLoadManager';
import { mapRow } from '../data/mapRow';
import { type AudioClip, type AudioSource, isValid, Node, ports } from '../engine';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { UserConfigConst } from './UserConfigConst';

export const SoundName = {
  click: 'click.mp3',
  Transfer: 'transport.mp3',
  Walk: 'walk.mp3',
  Run: 'run.mp3',
  Reward: 'reward.mp3',
  PickUp: 'pickup.mp3',
  Fall: 'fall.mp3',
  LevelUp: 'levelup.mp3',
  NewSkill: 'newskill.mp3',
  RareFind: 'rarefind.mp3',
  BossDeath: 'bossdeath.mp3',
} as const;

/** Music that nobody hears; at 0 the single sounds, which go through the same source, would be gone too. */
const SILENT = 0.001;

/**
 * Great moments, from the least to the greatest. Of those that come together, such as a level and the task's reward that
 * brought it, no lesser one is heard after a greater.
 */
const GREAT: readonly string[] = [
  SoundName.Reward,
  SoundName.NewSkill,
  SoundName.LevelUp,
  SoundName.RareFind,
  SoundName.BossDeath,
];
/** Milliseconds. */
const TOGETHER = 500;
/** Milliseconds after which a sound belongs to nothing any more that the player sees. */
const TOO_LATE = 1000;

/** The map's music and single sounds, both through the source of the running scene. */
export class AudioManager {
  static _audioComp: AudioSource | null = null;
  /** By path; they stay for the whole run. */
  static readonly _audioClipMap = new Map<string, AudioClip>();
  /** What single sounds are multiplied with on top of the source's volume. */
  static soundVol = 1;
  /** Of single sounds, as the player has set it. */
  static #loudness = 50;
  static _enableMusic = true;
  static _enableSound = true;
  /** The last great moment. */
  static #moment = { rank: 0, at: 0 };
  /** The music last asked for. */
  static _curMusic = '';
  /** Empty until the player sees his first map. */
  static _shownMap = '';
  static _eventNode: Node | null = null;

  /** Once in a run. */
  static init(): void {
    if (AudioManager._eventNode) return;
    AudioManager._eventNode = new Node('AudioManager');
    const events = EventProxy.create(AudioManager._eventNode);
    // Music is large: on a slow line the world comes first.
    events.addEvent(EventType.MAP_SHOWN, (mapId) => {
      AudioManager._shownMap = mapId;
      AudioManager.onMapChange(mapId);
    });
    events.addEvent(EventType.SET_CHANGE, (key: string, value: unknown) => {
      const number = Number(value);
      if (key === UserConfigConst.musicOpen) AudioManager.enableMusic = number !== 0;
      else if (key === UserConfigConst.soundOpen) AudioManager.enableSound = number !== 0;
      else if (key === UserConfigConst.musicVol) AudioManager.setVolume(number);
      else if (key === UserConfigConst.soundVol) AudioManager.setSoundVolume(number);
    });
  }

  static destroy(): void {
    AudioManager._eventNode?.destroy();
    AudioManager._eventNode = null;
  }

  /** Every scene brings its own source. */
  static setAudioComp(source: AudioSource): void {
    source.loop = true;
    source.volume = 0.5;
    AudioManager._audioComp = source;
    AudioManager._shownMap = '';
    // As loud as before, whatever the music of the last scene was set to.
    AudioManager.setSoundVolume(AudioManager.#loudness);
  }

  static get enableMusic(): boolean {
    return AudioManager._enableMusic;
  }
  static set enableMusic(isOn: boolean) {
    AudioManager._enableMusic = isOn;
    if (isOn) AudioManager.onMapChange(AudioManager._shownMap);
    else AudioManager.stopAudio();
  }

  static get enableSound(): boolean {
    return AudioManager._enableSound;
  }
  static set enableSound(isOn: boolean) {
    AudioManager._enableSound = isOn;
  }

  /** Of the music, 0 to 100. */
  static setVolume(volume: number): void {
    if (!isVolume(volume) || !AudioManager._audioComp) return;
    AudioManager._audioComp.volume = Math.max(volume / 100, SILENT);
    AudioManager.setSoundVolume(AudioManager.#loudness);
  }
  /** 0 to 1. */
  static getVolume(): number {
    return AudioManager._audioComp?.volume ?? 0;
  }

  /** Of single sounds, 0 to 100, however loud the music is whose source plays them. */
  static setSoundVolume(volume: number): void {
    if (!isVolume(volume)) return;
    AudioManager.#loudness = volume;
    AudioManager.soundVol = volume / 100 / Math.max(AudioManager.getVolume(), SILENT);
  }
  static getSoundVolume(): number {
    return AudioManager.soundVol;
  }

  static playMusic(name: string, cache = true): void {
    const source = runningSource();
    if (!source || !AudioManager._enableMusic || !name) return;
    if (name === AudioManager._curMusic && source.playing) return;
    source.stop();
    AudioManager._curMusic = name;
    // Meanwhile the player may have switched the music off or gone to another map.
    const isWanted = () => name === AudioManager._curMusic;
    const play = (clip: AudioClip) => {
      const source = runningSource();
      if (!isWanted() || !source) return;
      source.clip = clip;
      source.play();
    };
    // It is large, and nobody hears it before his first gesture.
    ports.audio?.whenReady(() => isWanted() && withClip(name, cache, play));
  }

  static stopAudio(): void {
    AudioManager._curMusic = '';
    runningSource()?.stop();
  }

  /** What comes again and again is less tiring when its pitch changes a little. */
  static playSound(name: string, cache = true, pitch = 1): void {
    if (!runningSource() || !AudioManager._enableSound) return;
    const askedAt = SvrTimeUtils.clientTime;
    const rank = GREAT.indexOf(name);
    if (rank >= 0) {
      const last = AudioManager.#moment;
      if (askedAt - last.at < TOGETHER && rank <= last.rank) return;
      AudioManager.#moment = { rank, at: askedAt };
    }
    withClip(name, cache, (clip) => {
      if (!AudioManager._enableSound || SvrTimeUtils.clientTime - askedAt > TOO_LATE) return;
      runningSource()?.playOneShot(clip, AudioManager.soundVol, pitch);
    });
  }

  static playClick(): void {
    AudioManager.playSound(SoundName.click);
  }

  static onMapChange(mapId: string): void {
    const music = mapRow(mapId)?.bgsound;
    if (music) AudioManager.playMusic(music);
    else AudioManager.stopAudio();
  }
}

const runningSource = () => (isValid(AudioManager._audioComp) ? AudioManager._audioComp : null);

function isVolume(volume: number): boolean {
  if (volume >= 0 && volume <= 100) return true;
  MyLog.error('volume out of range:', volume);
  return false;
}

const onTheirWay = new Set<string>();

/** At once for a clip that is there; not at all for one that cannot be had, or that will be played when it comes. */
function withClip(name: string, cache: boolean, play: (clip: AudioClip) => void): void {
  const clips = AudioManager._audioClipMap;
  const path = `sound/${name}`;
  const known = clips.get(path);
  if (known) {
    play(known);
    return;
  }
  if (onTheirWay.has(path)) return;
  onTheirWay.add(path);
  DownLoadManager.getInstance().downLoad(path, '.mp3', (_path, asset) => {
    onTheirWay.delete(path);
    if (!asset) return;
    const clip = asset as AudioClip;
    if (cache) clips.set(path, clip.addRef());
    play(clip);
  });
}
