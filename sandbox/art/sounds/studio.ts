/** Lays sounds over one another, lets the room answer, and makes recordings as loud as they shall be. */
import { RATE } from './instruments';

/** What rings on beyond the end is heard at the beginning. */
export function lay(out: Float32Array, sound: Float32Array, seconds: number, gain: number): void {
  let to = Math.round(seconds * RATE) % out.length;
  for (const sample of sound) {
    out[to] += gain * sample;
    if (++to === out.length) to = 0;
  }
}

/** The room answers. What goes round is heard at the beginning, too. */
export function hall(dry: Float32Array, share: number, goesRound: boolean): Float32Array {
  const out = dry.slice();
  const echoes = [557, 593, 641, 677, 709, 743].map((length) => ({
    line: new Float32Array(length),
    at: 0,
    soft: 0,
  }));
  const smears = [277, 113].map((length) => ({ line: new Float32Array(length), at: 0 }));
  for (let turn = goesRound ? 0 : 1; turn < 2; turn++) {
    // The first turn only fills the room.
    const from = turn ? 0 : Math.max(0, dry.length - 2 * RATE);
    for (let i = from; i < dry.length; i++) {
      let wet = 0;
      for (const echo of echoes) {
        const back = echo.line[echo.at];
        wet += back;
        echo.soft = 0.7 * back + 0.3 * echo.soft;
        echo.line[echo.at] = dry[i] + 0.86 * echo.soft;
        if (++echo.at === echo.line.length) echo.at = 0;
      }
      for (const smear of smears) {
        const back = smear.line[smear.at];
        const mixed = wet + 0.5 * back;
        smear.line[smear.at] = mixed;
        if (++smear.at === smear.line.length) smear.at = 0;
        wet = back - 0.5 * mixed;
      }
      if (turn) out[i] += (share / echoes.length) * wet;
    }
  }
  return out;
}

/** ITU-R BS.1770 at our rate: the head strengthens high tones, the deepest hardly count. */
const EARS = [
  [1.47983, -2.17073, 0.86084, -1.33831, 0.50824],
  [1, -2, 1, -1.9784, 0.97851],
] as const;
const BLOCK = 0.4 * RATE;

/** In decibels, 0 is the loudest possible: of the loudest moment, or of everything but the pauses. */
function loudness(samples: Float32Array, ofAll: boolean): number {
  const heard = samples.slice();
  for (const [b0, b1, b2, a1, a2] of EARS) {
    let [s1, s2] = [0, 0];
    for (let i = 0; i < heard.length; i++) {
      const x = heard[i];
      const y = b0 * x + s1;
      s1 = b1 * x - a1 * y + s2;
      s2 = b2 * x - a2 * y;
      heard[i] = y;
    }
  }
  const blocks: number[] = [];
  for (let from = 0; from === 0 || from + BLOCK <= heard.length; from += BLOCK / 4) {
    const block = heard.subarray(from, from + BLOCK);
    blocks.push(block.reduce((sum, sample) => sum + sample * sample, 0) / BLOCK);
  }
  const loudest = Math.max(...blocks);
  const counted = ofAll ? blocks.filter((power) => power > loudest / 100) : [loudest];
  return 10 * Math.log10(counted.reduce((sum, power) => sum + power, 0) / counted.length) - 0.69;
}

/** What is louder than the first is bent, so that nothing is cut off at the second. */
const [STRAIGHT, HIGHEST] = [0.6, 0.95];
const ROOM = HIGHEST - STRAIGHT;

export function level(samples: Float32Array, wanted: number, ofAll = false): Float32Array {
  const gain = 10 ** ((wanted - loudness(samples, ofAll)) / 20);
  return samples.map((sample) => {
    const over = Math.abs(gain * sample) - STRAIGHT;
    return over > 0 ? Math.sign(sample) * (STRAIGHT + ROOM * Math.tanh(over / ROOM)) : gain * sample;
  });
}

/** Rises and sinks in so many seconds: what begins or ends at once clicks. */
export const edged = (samples: Float32Array, rise: number, sink: number) =>
  samples.map((sample, i) => sample * Math.min(1, (i + 1) / RATE / rise, (samples.length - i) / RATE / sink));
