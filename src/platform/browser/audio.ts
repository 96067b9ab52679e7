import type { AudioPort } from '../../engine';

/** Browsers keep the loudspeaker shut until the player's first gesture, phones again after every call. */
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
    context.onstatechange = () => context!.state === 'running' && open();
    void context.resume().catch(() => {});
    // The sound of this very click shall be heard too.
    if (navigator.userActivation?.isActive) open();
  };
  for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown'])
    window.addEventListener(type, wake, true);

  return {
    get ready() {
      return ready;
    },
    whenReady(fn) {
      if (ready) fn();
      else waiting.push(fn);
    },
    play(sound, volume, loop, ended) {
      const gain = context!.createGain();
      const player = context!.createBufferSource();
      gain.gain.value = volume;
      player.buffer = sound.source as AudioBuffer;
      player.loop = loop;
      player.onended = () => {
        gain.disconnect();
        ended();
      };
      player.connect(gain).connect(context!.destination);
      player.start();
      return {
        setVolume: (value) => gain.gain.setTargetAtTime(value, context!.currentTime, 0.02),
        stop: () => player.stop(),
      };
    },
  };
}
