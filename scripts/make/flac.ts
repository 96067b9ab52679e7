/** Recordings as FLAC files: half as large as plain waves, and music begins anew without a gap. */
import { RATE } from '../../sandbox/art/sounds/instruments';

/** Samples of a frame. */
const FRAME = 1024;
/** Of the 16 bits of a sample nobody hears the last ones. */
const SPARED = 4;

class Bits {
  readonly bytes: number[] = [];
  #open = 0;
  #count = 0;

  put(value: number, count: number): this {
    for (let left = count; left > 0; ) {
      const now = Math.min(left, 8 - this.#count);
      left -= now;
      this.#open = (this.#open << now) | (left < 32 ? (value >>> left) & ((1 << now) - 1) : 0);
      this.#count += now;
      if (this.#count < 8) break;
      this.bytes.push(this.#open & 255);
      this.#count = 0;
    }
    return this;
  }
  /** Up to the next whole byte. */
  fill(): this {
    return this.put(0, (8 - this.#count) % 8);
  }
  /** Of all that was written. */
  check(polynomial: number, width: number): this {
    const top = 1 << (width - 1);
    let sum = 0;
    for (const byte of this.bytes) {
      sum ^= byte << (width - 8);
      for (let i = 0; i < 8; i++) sum = (sum << 1) ^ (sum & top ? polynomial : 0);
    }
    return this.put(sum, width);
  }
}

export function writeFlac(recording: Float32Array): Buffer {
  const samples = [...recording].map((sample) => Math.round(sample * (2 ** (15 - SPARED) - 1)));
  // "fLaC", and 34 bytes about the whole.
  const out = new Bits().put(0x664c6143, 32).put(0x80000022, 32).put(FRAME, 16).put(FRAME, 16).put(0, 48);
  // One channel of 16 bits.
  out.put(RATE, 20).put(15, 8).put(samples.length, 36).put(0, 128);
  const frames = Array.from({ length: Math.ceil(samples.length / FRAME) }, (_, i) =>
    writeFrame(i, samples.slice(i * FRAME, (i + 1) * FRAME)),
  );
  return Buffer.concat([out.bytes, ...frames].map((bytes) => Buffer.from(bytes)));
}

function writeFrame(index: number, samples: readonly number[]): readonly number[] {
  const out = new Bits().put(0xfff87000, 32);
  if (index < 128) out.put(index, 8);
  else out.put(0xc080 | ((index >> 6) << 8) | (index & 63), 16);
  out.put(samples.length - 1, 16).check(0x07, 8);

  // What is left when every sample is foretold from those before it, in the best of five ways.
  const ways = [samples];
  for (let way = 1; way < Math.min(5, samples.length); way++)
    ways.push(ways[way - 1].slice(1).map((value, i) => value - ways[way - 1][i]));
  const sizes = ways.map((rest) => rest.reduce((sum, value) => sum + Math.abs(value), 0));
  const way = sizes.indexOf(Math.min(...sizes));
  const short = Math.max(0, Math.min(14, Math.round(Math.log2((1.4 * sizes[way]) / samples.length || 1))));

  out
    .put(8 | way, 7)
    .put(1, 1)
    .put(1, SPARED);
  for (const sample of samples.slice(0, way)) out.put(sample, 16 - SPARED);
  out.put(short, 10);
  for (const value of ways[way]) {
    const folded = value < 0 ? -2 * value - 1 : 2 * value;
    out.put(1, (folded >> short) + 1).put(folded, short);
  }
  return out.fill().check(0x8005, 16).bytes;
}
