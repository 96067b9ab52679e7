/**
 * Single sounds, with the loudness of each. What is heard all the time is soft and short, what is rare may ring. Blows
 * land when their effects are seen. All tones belong to the scales of the music.
 */
import { air, bell, dice, drum, flute, gong, type Instrument, RATE, wood, zither } from './instruments';
import { edged, hall, lay, level } from './studio';

/** When it begins, how loud it is, and what it is. */
type Layer = readonly [at: number, gain: number, sound: Float32Array];

interface Effect {
  readonly level: number;
  readonly layers: () => readonly Layer[];
  /** How much the room answers. */
  readonly echo?: number;
}

const [D, E, A, B] = [293.66, 329.63, 440, 493.88];

const hump = (t: number) => Math.sin(Math.PI * Math.min(1, Math.max(0, t)));
const shaped = (sound: Float32Array, loud: (t: number) => number) => sound.map((x, i) => x * loud(i / RATE));
const fades = (seconds: number) => (t: number) => Math.min(1, t / 0.003) * Math.exp(-t / seconds);

/** One after the other. */
const row = (instrument: Instrument, pause: number, tones: readonly number[], gain = 1, from = 0) =>
  tones.map((tone, i): Layer => [from + i * pause, gain, instrument(tone, pause)]);

/** A blade through the air. */
const swish = (seconds: number, height: number) =>
  shaped(
    air(seconds, height, (t) => height * (0.5 + hump(t / seconds)), 1.4),
    (t) => hump(t / seconds) ** 2,
  );
/** What breaks, or rolls. */
const burst = (seconds: number, height: number, sharpness = 0.8) =>
  shaped(
    air(5 * seconds, height, () => height, sharpness),
    fades(seconds),
  );
/** Stones that roll, sparks that fly: so many in a second. */
const crumbs = (seconds: number, height: number, density: number) => {
  const random = dice(height);
  let push = 0;
  return shaped(
    air(4 * seconds, height, () => height, 1.5),
    (t) => {
      push = random() < density / RATE ? 0.4 + 0.6 * random() : push * 0.9965;
      return push * Math.exp(-t / seconds);
    },
  );
};

export const effects: Readonly<Record<string, Effect>> = {
  /** A tap on wood. */
  click: { level: -29, layers: () => [[0, 1, wood(2 * A)]] },
  /** A thing drops into the bag. */
  pickup: {
    level: -28,
    layers: () => [
      [0, 0.5, wood(2 * E)],
      [0.03, 0.5, shaped(bell(4 * E), fades(0.07))],
    ],
  },

  slash: {
    level: -19,
    layers: () => [
      [0, 1, swish(0.16, 1700)],
      [0.115, 1.3, burst(0.025, 1100)],
      [0.115, 0.5, drum(165)],
      [0.115, 0.06, shaped(gong(1270), fades(0.07))],
    ],
  },
  fire: {
    level: -19,
    layers: () => [
      [0, 0.6, swish(0.3, 800)],
      [0.14, 1.6, burst(0.09, 700, 0.7)],
      [0.14, 0.3, drum(110)],
      [0.15, 1, crumbs(0.15, 1900, 60)],
    ],
  },
  ice: {
    level: -19,
    layers: () => [
      [0.09, 0.25, burst(0.03, 3200)],
      ...row(bell, 0.035, [4 * B, 4 * D, 4 * A, 4 * E, 2 * B], 0.35, 0.09),
    ],
    echo: 0.3,
  },
  thunder: {
    level: -16.5,
    layers: () => [
      [0.09, 1.6, burst(0.04, 1700, 0.5)],
      [0.1, 0.4, drum(90)],
      [0.13, 1, burst(0.25, 330, 0.7)],
      [0.13, 1.6, crumbs(0.25, 800, 40)],
    ],
    echo: 0.4,
  },
  quake: {
    level: -17,
    layers: () => [
      [0, 0.5, drum(80)],
      [0, 1.4, burst(0.06, 520)],
      [0.15, 0.4, drum(66)],
      [0.15, 0.8, burst(0.05, 400)],
      [0.03, 1.8, crumbs(0.2, 650, 45)],
    ],
  },
  talisman: {
    level: -21,
    layers: () => [
      [0, 0.9, swish(0.14, 1500)],
      [0.1, 0.8, burst(0.018, 1100)],
      [0.1, 0.5, wood(B)],
      [0.11, 0.1, shaped(gong(980), fades(0.09))],
    ],
  },
  heal: { level: -20, layers: () => row(bell, 0.09, [2 * D, 2 * E, 2 * A, 2 * B, 4 * D], 0.3), echo: 0.6 },

  reward: { level: -18, layers: () => row(zither, 0.1, [2 * D, 2 * A, 4 * D]), echo: 0.3 },
  newskill: {
    level: -16,
    layers: () => [
      ...row(zither, 0.11, [2 * A, 2 * E, 2 * B, 4 * E]),
      [0.33, 0.3, bell(4 * E)],
      [0.33, 0.15, gong(A)],
    ],
    echo: 0.4,
  },
  levelup: {
    level: -14,
    layers: () => [
      [0, 0.6, drum(98)],
      ...row(zither, 0.045, [D, E, A, B, 2 * D, 2 * E, 2 * A, 2 * B], 0.6),
      ...[2 * D, 2 * A, 4 * D].map((tone): Layer => [0.4, 0.8, zither(tone)]),
      [0.4, 0.3, bell(4 * D)],
      [0.4, 0.7, drum(73)],
      [0.4, 0.25, gong(D)],
    ],
    echo: 0.5,
  },
  rarefind: {
    level: -15,
    layers: () => [
      [0, 0.4, gong(2 * D)],
      ...row(bell, 0.07, [2 * A, 2 * B, 4 * D, 4 * E, 4 * A], 0.35),
      ...row(bell, 0.16, [4 * E, 4 * A], 0.25, 0.5),
    ],
    echo: 0.7,
  },
  bossdeath: {
    level: -14,
    layers: () => [
      [0, 1, drum(62)],
      [0, 0.5, burst(0.15, 300)],
      [0.02, 0.6, gong(A / 2)],
      ...row(zither, 0.15, [D, A, 2 * D, 2 * A], 0.7, 0.35),
      [0.8, 0.8, drum(73)],
    ],
    echo: 0.5,
  },
  /** The hero's last breath. */
  fall: {
    level: -17,
    layers: () => [
      [0, 0.8, drum(60)],
      [0, 0.4, burst(0.06, 400)],
      ...row(flute, 0.3, [2 * E, 2 * D, B], 0.25, 0.2),
    ],
    echo: 0.6,
  },
  /** Strings that climb, over a breath of wind. */
  transport: {
    level: -20,
    layers: () => [
      [0, 0.6, swish(1, 900)],
      ...row(zither, 0.07, [D, E, A, B, 2 * D, 2 * E, 2 * A, 2 * B], 0.3, 0.1),
    ],
    echo: 0.5,
  },
};

export function recordEffect({ level: wanted, layers, echo }: Effect): Float32Array {
  const all = layers();
  const seconds = Math.max(...all.map(([at, , sound]) => at + sound.length / RATE));
  const out = new Float32Array((seconds + (echo ? 0.8 : 0)) * RATE + 1);
  for (const [at, gain, sound] of all) lay(out, sound, at, gain);
  const whole = level(echo ? hall(out, echo, false) : out, wanted);
  // Until nobody hears it any more.
  const end = whole.findLastIndex((sample) => Math.abs(sample) > 0.003);
  return edged(whole.subarray(0, end), 0, 0.02);
}
