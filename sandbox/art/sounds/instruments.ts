/** Everything that sounds is made of these: what rings after a blow, what is blown, and air that rushes by. */

export const RATE = 22_050;

/** The same numbers from 0 to 1 for the same seed. */
export function dice(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** A part of a tone: how many times as high as it, how loud, and the seconds in which it sinks to a third. */
type Part = readonly [ratio: number, gain: number, decay: number];

/** Gives a tone of any height. */
export type Instrument = (frequency: number, seconds: number) => Float32Array;

/** What was struck or plucked rings in all its parts, each of which dies away in its own time. */
function ring(frequency: number, parts: readonly Part[]): Float32Array {
  const longest = Math.max(...parts.map(([, , decay]) => decay));
  const out = new Float32Array(6 * longest * RATE);
  for (const [ratio, gain, decay] of parts) {
    const turn = (2 * Math.PI * frequency * ratio) / RATE;
    // Nothing above the highest tone of the recording.
    if (turn > 0.9 * Math.PI) continue;
    const shrink = Math.exp(-1 / (decay * RATE));
    const [back, further] = [2 * shrink * Math.cos(turn), shrink * shrink];
    const end = Math.min(out.length, 6 * decay * RATE);
    let [before, now] = [0, gain * shrink * Math.sin(turn)];
    for (let i = 1; i < end; i++) {
      out[i] += now;
      [before, now] = [now, back * now - further * before];
    }
  }
  return out;
}

/** A string, plucked at a part of its length. */
const plucked =
  (place: number, lasting: number) =>
  (frequency: number): Float32Array => {
    const decay = lasting * (300 / frequency) ** 0.45;
    const parts = Array.from({ length: 14 }, (_, i): Part => {
      const n = i + 1;
      const stiffness = Math.sqrt(1 + 0.0002 * n * n);
      return [
        n * stiffness,
        Math.sin(Math.PI * place * n) / n ** 1.15,
        decay / (1 + 0.45 * i + 0.03 * i * i),
      ];
    });
    return ring(frequency, parts);
  };
export const zither = plucked(0.13, 0.9);
export const lute = plucked(0.2, 0.22);

export const bell = (frequency: number) =>
  ring(frequency, [
    [1, 1, 0.45],
    [1.003, 0.4, 0.6],
    [2.01, 0.3, 0.25],
    [3.02, 0.15, 0.1],
    [5.4, 0.06, 0.03],
  ]);

export const wood = (frequency: number) =>
  ring(frequency, [
    [1, 1, 0.022],
    [2.57, 0.45, 0.01],
    [4.9, 0.15, 0.004],
  ]);

/** Its skin is heard where small loudspeakers are deaf to its depth. */
export const drum = (frequency: number) =>
  ring(frequency, [
    [1, 0.8, 0.13],
    [1.59, 0.7, 0.1],
    [2.14, 0.6, 0.08],
    [2.92, 0.6, 0.06],
    [4.2, 0.5, 0.04],
    [6.6, 0.4, 0.018],
    [11, 0.2, 0.007],
  ]);

export const gong = (frequency: number) =>
  ring(frequency, [
    [1, 0.7, 1.1],
    [1.007, 0.5, 0.9],
    [1.52, 0.5, 0.7],
    [2.03, 0.6, 0.6],
    [2.71, 0.45, 0.45],
    [3.44, 0.4, 0.35],
    [4.22, 0.3, 0.25],
    [5.57, 0.2, 0.15],
    [7.3, 0.1, 0.08],
  ]);

/** Tones that last, with their breath, and a trembling that comes after a while. */
const blown =
  (parts: readonly number[], breath: number): Instrument =>
  (frequency, seconds) => {
    const out = air(seconds + 0.15, frequency, () => frequency, 6);
    let phase = 0;
    for (let i = 0; i < out.length; i++) {
      const t = i / RATE;
      const swell = Math.min(1, t / 0.06) * Math.min(1, (seconds + 0.15 - t) / 0.15);
      const depth = 0.005 * Math.min(1, Math.max(0, t - 0.2) / 0.5);
      phase +=
        ((2 * Math.PI * frequency) / RATE) * (1 + depth * Math.sin(33 * t) - 0.02 * Math.exp(-t / 0.02));
      // Each part of the tone follows from the two before it.
      const turn = 2 * Math.cos(phase);
      let [before, now, tone] = [0, Math.sin(phase), 0];
      for (const part of parts) {
        tone += part * now;
        [before, now] = [now, turn * now - before];
      }
      out[i] =
        swell *
        (tone * (0.85 + 0.15 * Math.exp(-t / 0.15)) + breath * (1 + 2 * Math.exp(-t / 0.04)) * out[i]);
    }
    return out;
  };
/** Of bamboo. */
export const flute = blown([1, 0.3, 0.14, 0.04], 0.25);
/** Of brass, for war. */
export const horn = blown([0.7, 0.6, 0.5, 0.36, 0.25, 0.16, 0.1, 0.05], 0.1);

/** Noise around a height that may move; the sharper, the more it whistles. */
export function air(
  seconds: number,
  seed: number,
  height: (t: number) => number,
  sharpness: number,
): Float32Array {
  const random = dice(Math.round(seed));
  const out = new Float32Array(seconds * RATE);
  let [low, band] = [0, 0];
  for (let i = 0; i < out.length; i++) {
    // A filter of two integrators: what passes both is low, what passes one lies around the height.
    const g = Math.tan((Math.PI * Math.min(height(i / RATE), 0.45 * RATE)) / RATE);
    const high = (random() * 2 - 1 - (1 / sharpness + g) * band - low) / (1 + g / sharpness + g * g);
    const middle = g * high + band;
    const depth = g * middle + low;
    band = g * high + middle;
    low = g * middle + depth;
    out[i] = middle / Math.sqrt(sharpness);
  }
  return out;
}
