import protobuf from 'protobufjs/minimal.js';

/** Reads the fields of a short binary message one after the other; beyond its end it throws a RangeError. */
export class MyByteArray {
  readonly #view: DataView;
  #at = 0;

  constructor(readonly bytes: Uint8Array) {
    this.#view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  }

  /** Texts end with a zero byte. */
  readString(): string {
    const end = this.bytes.indexOf(0, this.#at);
    if (end < 0) throw new RangeError('a text has no end');
    const text = protobuf.util.utf8.read(this.bytes, this.#at, end);
    this.#at = end + 1;
    return text;
  }

  readUint8(): number {
    return this.#view.getUint8(this.#at++);
  }

  readInt16(): number {
    const value = this.#view.getInt16(this.#at, true);
    this.#at += 2;
    return value;
  }
}
