/** Music and sounds, made up of plucked strings, bells and wood. Browsers read the waves whatever their name ends in. */
import type { Files } from '../content';

const RATE = 22_050;
/** Steps of the pentatonic scale, in semitones. */
const SCALE = [0, 2, 4, 7, 9];

/** A tune that begins anew where it ends: what rings on at the end is heard at the beginning. */
interface Tune {
  readonly seed: number;
  /** Of the lowest string, in Hz. */
  readonly base: number;
  /** Seconds of a beat. */
  readonly beat: number;
  /** How seldom a note is left out, 0 to 1. */
  readonly density: number;
}

const tunes: Record<string, Tune> = {
  qingqiu: { seed: 7, base: 110, beat: 0.42, density: 0.62 },
  wuchuan: { seed: 21, base: 123.5, beat: 0.36, density: 0.7 },
  tower: { seed: 5, base: 92.5, beat: 0.5, density: 0.5 },
  war: { seed: 12, base: 98, beat: 0.26, density: 0.85 },
};

const sounds: Record<string, () => Float32Array> = {
  /** A tap on wood. */
  click: () => wave(0.09, (t) => 0.5 * Math.sin(6000 * t * (1 - 2 * t)) * Math.exp(-70 * t)),
  /** A blade that cuts the air and strikes. */
  slash: () =>
    strikeOf(
      0.32,
      5,
      (t) => 0.2 + 0.7 * hump(t / 0.14),
      (t) => thud(t - 0.12, 150),
    ),
  fire: () =>
    strikeOf(
      0.7,
      9,
      (t) => 0.12 + 0.1 * hump(t / 0.5),
      (t) => thud(t - 0.12, 80),
    ),
  quake: () =>
    strikeOf(
      0.8,
      13,
      () => 0.05,
      (t) => thud(t, 55) + 0.6 * thud(t - 0.16, 45),
    ),
  thunder: () =>
    strikeOf(
      0.9,
      17,
      (t) => 0.5 * Math.exp(-9 * t) + 0.04,
      (t) => thud(t - 0.05, 60),
    ),
  ice: () => chime(0.7, [19, 22, 16, 24, 20], 0.05),
  talisman: () => chime(0.5, [11, 15], 0.07),
  heal: () => chime(1, [10, 12, 14, 17], 0.1),
  /** A thing drops into the bag. */
  pickup: () => chime(0.22, [20, 22], 0.04),
  reward: () => chime(0.9, [10, 13, 15], 0.09),
  newskill: () => chime(1.2, [12, 10, 15, 17], 0.12),
  levelup: () => chime(1.5, [5, 7, 10, 12, 15, 20], 0.08),
  rarefind: () => chime(1.7, [15, 17, 19, 22, 20, 25], 0.1),
  /** The hero's last breath, and a bell far away. */
  fall: () => toll(1.8, 65, [5, 3, 0]),
  bossdeath: () => toll(1.8, 45, [0, 5, 10, 15]),
  /** Bells that climb, over a breath of wind. */
  transport() {
    const out = new Float32Array(1.6 * RATE);
    const random = dice(3);
    let wind = 0;
    for (let i = 0; i < out.length; i++) {
      const t = i / RATE;
      wind += (random() - 0.5 - wind) * (0.05 + 0.12 * t);
      out[i] = 0.7 * wind * Math.sin(Math.min(1, t / 1.2) * Math.PI);
    }
    for (let n = 0; n < 7; n++) bell(out, 0.09 * n, note(440, n), 0.16);
    return out;
  },
};

const made = new Map<string, Buffer>();

export default {
  'sound/:name.mp3': ({ name }) => {
    const known = made.get(name!);
    if (known) return known;
    const make = Object.hasOwn(sounds, name!)
      ? sounds[name!]
      : Object.hasOwn(tunes, name!) && (() => play(tunes[name!]!));
    if (!make) return undefined;
    const file = wav(make());
    made.set(name!, file);
    return file;
  },
} satisfies Files;

// ---- instruments ----

/** The same numbers for the same seed. */
function dice(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 1_103_515_245 + 12_345) % 2_147_483_648;
    return state / 2_147_483_648;
  };
}

const note = (base: number, step: number) => {
  const octave = Math.floor(step / SCALE.length);
  return base * 2 ** (octave + SCALE[step - octave * SCALE.length]! / 12);
};

function wave(seconds: number, at: (t: number) => number): Float32Array {
  return Float32Array.from({ length: seconds * RATE }, (_, i) => at(i / RATE));
}

const hump = (t: number) => Math.sin(Math.PI * Math.min(1, Math.max(0, t)));
/** Something heavy lands. */
const thud = (t: number, frequency: number) =>
  t < 0 ? 0 : Math.sin(2 * Math.PI * frequency * t * (1 - 0.6 * Math.min(1, t * 3))) * Math.exp(-14 * t);

/** Noise, brighter the more of it is let through, and what strikes in it. */
function strikeOf(
  seconds: number,
  seed: number,
  brightness: (t: number) => number,
  body: (t: number) => number,
): Float32Array {
  const random = dice(seed);
  let air = 0;
  return wave(seconds, (t) => {
    air += (random() * 2 - 1 - air) * brightness(t);
    return (0.5 * air * hump((t + 0.02) / seconds) ** 2 + 0.5 * body(t)) * Math.min(1, (seconds - t) * 20);
  });
}

/** Bells, one after the other. */
function chime(seconds: number, steps: readonly number[], pause: number): Float32Array {
  const out = new Float32Array(seconds * RATE);
  for (const [i, step] of steps.entries()) bell(out, i * pause, note(220, step), 0.2);
  return out;
}

/** A heavy fall, and bells that answer it. */
function toll(seconds: number, depth: number, steps: readonly number[]): Float32Array {
  const out = wave(seconds, (t) => 0.7 * thud(t, depth));
  for (const [i, step] of steps.entries()) bell(out, 0.25 + 0.16 * i, note(110, step), 0.22);
  return out;
}

function bell(out: Float32Array, start: number, frequency: number, gain: number): void {
  for (let i = Math.round(start * RATE); i < out.length; i++) {
    const t = i / RATE - start;
    const ring = Math.sin(2 * Math.PI * frequency * t) + 0.3 * Math.sin(5.4 * Math.PI * frequency * t);
    out[i]! += gain * ring * Math.exp(-5 * t) * Math.min(1, t * 200);
  }
}

/** A string: a burst of noise that goes round and loses its edges. */
function pluck(out: Float32Array, start: number, frequency: number, gain: number): void {
  const random = dice(Math.round(frequency));
  const period = RATE / frequency + 0.5;
  const string = new Float32Array(Math.floor(period));
  let soft = 0;
  for (let i = 0; i < string.length; i++) string[i] = soft += (random() * 2 - 1 - soft) * 0.45;
  // Holds back the part of a sample by which the string is too short, or high notes would be out of tune.
  const rest = period - string.length;
  const hold = (1 - rest) / (1 + rest);
  let [before, held] = [0, 0];
  const from = Math.round(start * RATE);
  for (let i = 0, p = 0; i < 3.2 * RATE; i++) {
    const next = p + 1 === string.length ? 0 : p + 1;
    const sample = string[p]!;
    const mild = 0.4985 * (sample + string[next]!);
    held = hold * (mild - held) + before;
    before = mild;
    string[p] = held;
    p = next;
    const fade = Math.min(1, (3.2 * RATE - i) / (0.4 * RATE));
    out[(from + i) % out.length]! += gain * fade * sample;
  }
}

/** Four phrases of sixteen beats: a theme, its answer, something new, and the theme that comes home. */
function play({ seed, base, beat, density }: Tune): Float32Array {
  const out = new Float32Array(Math.round(64 * beat * RATE));
  const random = dice(seed);
  const phrase = (from: number) => {
    let step = from;
    return Array.from({ length: 16 }, (_, i) => {
      // Mostly to the neighbouring string, and never far from where the phrase began.
      step += Math.round(random() * 4 - 2 + (from - step) * 0.3);
      return i % 4 === 0 || random() < density ? step : null;
    });
  };
  const theme = phrase(10);
  const home = [...theme.slice(0, 12), 11, null, 10, null];
  for (const [i, part] of [theme, phrase(12), phrase(8), home].entries()) {
    for (const [n, step] of part.entries()) {
      const time = (i * 16 + n) * beat;
      if (step !== null) pluck(out, time, note(base, step), n % 4 ? 0.2 : 0.28);
      if (n % 8 === 0) pluck(out, time, note(base, [0, 3, 2, 0][i]!), 0.3);
      if (n % 8 === 4) pluck(out, time, note(base, 5 + [0, 3, 2, 0][i]!), 0.16);
    }
  }
  // The room answers, round the end into the beginning.
  const delay = Math.round(1.5 * beat * RATE);
  const dry = out.slice();
  for (const [turn, gain] of [0.3, 0.14, 0.06].entries()) {
    for (let i = 0; i < out.length; i++) out[(i + delay * (turn + 1)) % out.length]! += gain * dry[i]!;
  }
  return out;
}

/** 16 bits, one channel. */
function wav(samples: Float32Array): Buffer {
  const file = Buffer.alloc(44 + 2 * samples.length);
  file.write('RIFF');
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  [16, 1 | (1 << 16), RATE, 2 * RATE, 2 | (16 << 16)].forEach((value, i) => {
    file.writeUInt32LE(value, 16 + 4 * i);
  });
  file.write('data', 36);
  file.writeUInt32LE(2 * samples.length, 40);
  const peak = Math.max(
    1,
    samples.reduce((max, sample) => Math.max(max, Math.abs(sample)), 0),
  );
  for (const [i, sample] of samples.entries())
    file.writeInt16LE(Math.round((32_000 * sample) / peak), 44 + 2 * i);
  return file;
}
