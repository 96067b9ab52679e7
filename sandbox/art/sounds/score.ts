/** Reads scores in numbered notation, and plays them. */
import { dice, type Instrument, RATE } from './instruments';
import { edged, hall, lay, level } from './studio';

/**
 * Bars stand between "|". The words of a bar share it evenly, and the signs of a word its share: 1 to 7 are tones, an
 * octave higher with "'" and deeper with ",", "-" holds the last one, 0 is silence. A voice that is shorter than the
 * tune begins again.
 */
type Voice = readonly [instrument: Instrument, gain: number, score: string];

export interface Tune {
  /** Of its "1", in Hz. */
  readonly home: number;
  /** Seconds of a bar. */
  readonly bar: number;
  /** The tone on which each bar stands. */
  readonly roots: string;
  readonly voices: readonly Voice[];
  /** These count from the root of the bar. */
  readonly under: readonly Voice[];
}

interface Tone {
  /** From the home tone. */
  readonly step: number;
  /** When it begins and how long it lasts, in bars. */
  readonly at: number;
  length: number;
}

/** Well under everything that happens. */
const LEVEL = -27;
const SEMITONES = [0, 2, 4, 5, 7, 9, 11];

function read(bar: string): Tone[] {
  const tones: Tone[] = [];
  const words = bar.trim().split(/\s+/);
  for (const [i, word] of words.entries()) {
    const signs = word.match(/[0-7-][',]*/g)!;
    const length = 1 / words.length / signs.length;
    for (const [n, [sign, ...octaves]] of signs.entries()) {
      if (sign === '-') tones.at(-1)!.length += length;
      else if (sign !== '0') {
        const up = octaves.reduce((sum, mark) => sum + (mark === "'" ? 7 : -7), 0);
        tones.push({ step: Number(sign) - 1 + up, at: i / words.length + n * length, length });
      }
    }
  }
  return tones;
}

const octaveOf = (step: number) => Math.floor(step / 7);
const inOctave = (step: number) => step - 7 * octaveOf(step);
const pitchOf = (home: number, step: number) => home * 2 ** (octaveOf(step) + SEMITONES[inOctave(step)] / 12);

/** Roots lie low. What does not belong to the five tones gives way to its neighbour. */
function above(root: number, step: number): number {
  const tone = step + (root > 3 ? root - 8 : root - 1);
  const isStrange = inOctave(tone) === 6 || (inOctave(tone) === 3 && root !== 4);
  return isStrange ? tone - 1 : tone;
}

function play({ home, bar, roots, voices, under }: Tune): Float32Array {
  const bars = [...roots.replaceAll(' ', '')].map(Number);
  const out = new Float32Array(Math.round(bars.length * bar * RATE));
  const random = dice(bars.length);
  for (const voice of [...voices, ...under]) {
    const [instrument, gain, score] = voice;
    const tones = score.split('|').map(read);
    const known = new Map<string, Float32Array>();
    for (const [n, root] of bars.entries()) {
      for (const { step, at, length } of tones[n % tones.length]) {
        const pitch = pitchOf(home, under.includes(voice) ? above(root, step) : step);
        const key = `${pitch} ${length}`;
        const sound = known.get(key) ?? instrument(pitch, length * bar);
        known.set(key, sound);
        // Nobody plays like a clock; phrases of four bars swell, and the first beat leads.
        const swell = 0.85 + 0.15 * Math.sin((((n % 4) + at) / 4) * Math.PI);
        const accent = at === 0 ? 1.1 : 0.9 + 0.15 * random();
        lay(out, sound, (n + at) * bar + 0.005 + 0.012 * random(), gain * swell * accent);
      }
    }
  }
  return out;
}

export const recordTune = (tune: Tune): Float32Array =>
  edged(level(hall(play(tune), 0.5, true), LEVEL, true), 0.004, 0.004);
