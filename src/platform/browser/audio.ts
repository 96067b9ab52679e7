import type { AudioPort } from '../../engine';

/**
 * Browsers keep the loudspeaker shut until the player's first gesture, phones again after every call. Nobody hears a
 * page that nobody sees.
 */
export function startAudio(): AudioPort {
  let context: AudioContext | null = null;
  let ready = false;
  const waiting: (() => void)[] = [];

  const open = () => {
    if (ready) return;
    ready = true;
    for (const fn of waiting.splice(0)) fn();
  };
  const wake = () => {
    context ??= new AudioContext();
    context.onstatechange = () => {
      // What began meanwhile would sound all at once afterwards.
      if (context!.state === 'running') open();
      else ready = false;
    };
    void context.resume().catch(() => {});
    // The sound of this very click shall be heard too.
    if (navigator.userActivation?.isActive) open();
  };
  for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown'])
    window.addEventListener(type, wake, true);
  document.addEventListener('visibilitychange', () => {
    void (document.hidden ? context?.suspend() : context?.resume())?.catch(() => {});
  });

  return {
    get ready() {
      return ready;
    },
    whenReady(fn) {
      if (ready) fn();
      else waiting.push(fn);
    },
    play(sound, volume, loop, ended, pitch = 1) {
      const gain = context!.createGain();
      const player = context!.createBufferSource();
      const setVolume = (value: number, seconds = 0.02) =>
        gain.gain.setTargetAtTime(value, context!.currentTime, seconds);
      // Music that begins or ends at once clicks.
      gain.gain.value = loop ? 0 : volume;
      setVolume(volume);
      player.buffer = sound.source as AudioBuffer;
      player.loop = loop;
      player.playbackRate.value = pitch;
      player.onended = () => {
        gain.disconnect();
        ended();
      };
      player.connect(gain).connect(context!.destination);
      player.start();
      return {
        setVolume,
        stop() {
          setVolume(0, 0.15);
          player.stop(context!.currentTime + 0.9);
        },
      };
    },
  };
}
