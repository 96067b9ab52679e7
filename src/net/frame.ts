/** The frames of the game connection as the client writes and reads them. All numbers are little-endian. */
import { MyLog } from '../kit/MyLog';

/** Frame types: a message of the protocol file, or a movement in a short form of its own. */
export const MESSAGE = 3;
export const MOVEMENT = 5;

const HEADER = 14;
/** What the 16 bits of the length field leave for a body. */
const MAX_BODY = 32_761;

export interface Frame {
  readonly type: number;
  readonly id: number;
  readonly serial: number;
  /** 0 for success; above it the number of an error text; below it the body is an error message. */
  readonly result: number;
  readonly payload: Uint8Array | null;
}

/** Null, with a line in the log, for a body that no frame can hold. */
export function messageFrame(id: number, body: Uint8Array | null, serial = 0): Uint8Array | null {
  const size = body?.length ?? 0;
  if (size > MAX_BODY) {
    MyLog.error(`message ${id} is too long to be sent: ${size} bytes`);
    return null;
  }
  const frame = new Uint8Array(8 + size);
  const view = new DataView(frame.buffer);
  [size + 6, MESSAGE, id, serial].forEach((value, i) => {
    view.setInt16(2 * i, value, true);
  });
  if (body) frame.set(body, 8);
  return frame;
}

/** `mode`: 0 walk, 1 run, 2 stop. */
export function movementFrame(
  id: number,
  mapId: string,
  dir: number,
  x: number,
  y: number,
  mode: number,
): Uint8Array {
  const size = mapId.length;
  const frame = new Uint8Array(size + 16);
  const view = new DataView(frame.buffer);
  view.setInt16(0, size + 13, true);
  view.setInt16(2, MOVEMENT, true);
  view.setInt16(4, id, true);
  for (let i = 0; i < size; i++) frame[8 + i] = mapId.charCodeAt(i);
  view.setInt8(9 + size, dir);
  view.setInt16(10 + size, x, true);
  view.setInt16(12 + size, y, true);
  view.setInt8(14 + size, mode);
  return frame;
}

/** Null, with a line in the log, for bytes that are no frame. */
export function readFrame(bytes: Uint8Array): Frame | null {
  if (bytes.length < HEADER) {
    MyLog.error(`a frame of ${bytes.length} bytes has no header`);
    return null;
  }
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  return {
    type: view.getUint16(4, true),
    id: view.getUint16(6, true),
    serial: view.getUint16(8, true),
    result: view.getInt32(10, true),
    payload: view.getInt32(0, true) > 0 ? bytes.subarray(HEADER) : null,
  };
}
