/** The game connection as the server sees it: takes the clients' frames apart and writes its own. */
import { MESSAGE, MOVEMENT } from '#src/net/frame';
import { MessageProto, type ReplyValues } from '#src/net/MessageProto';
import { decode, encode, type Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { ErrorMsg } from '#src/net/proto/messages';

MessageProto.init();

export interface Request {
  readonly type: typeof MESSAGE;
  readonly id: number;
  /** Goes back with the answer. */
  readonly serial: number;
  /** The request's message: null when it has no body class, undefined when its body cannot be read. */
  readonly values: any;
}

export interface Movement {
  readonly type: typeof MOVEMENT;
  readonly id: number;
  readonly mapId: string;
  readonly dir: number;
  readonly x: number;
  readonly y: number;
  /** 0 walk, 1 run, 2 stop. */
  readonly mode: number;
}

/** Null for bytes that are no frame of a client. */
export function readClientFrame(bytes: Uint8Array): Request | Movement | null {
  if (bytes.length < 8) return null;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  const length = view.getUint16(0, true);
  const type = view.getUint16(2, true);
  const id = view.getUint16(4, true);
  const serial = view.getUint16(6, true);
  if (type === MESSAGE && length === bytes.length - 2) {
    const body = MessageProto.reqProtoMap.get(id);
    return { type, id, serial, values: body ? decode(body, bytes.subarray(8), id) : null };
  }
  // The last byte of a movement is not counted.
  const end = bytes.indexOf(0, 8);
  if (type !== MOVEMENT || length !== bytes.length - 3 || end !== bytes.length - 8) return null;
  return {
    type,
    id,
    mapId: String.fromCharCode(...bytes.subarray(8, end)),
    dir: view.getInt8(end + 1),
    x: view.getInt16(end + 2, true),
    y: view.getInt16(end + 4, true),
    mode: view.getInt8(end + 6),
  };
}

/** An answer or an unasked message. It always has a body, or the client would see no message at all. */
export function reply<Id extends number>(
  id: Id,
  values: ReplyValues<Id> | null = null,
  serial = 0,
): Uint8Array {
  const type = MessageProto.respProtoMap.get(id);
  if (values && !type) throw new Error(`reply ${id} has no body`);
  return serverFrame(MESSAGE, id, type ? encode(type, values ?? {}) : null, serial);
}

/**
 * A refusal. A result above 0 is the number of an error text; one below 0 has a meaning of its own for the
 * request, and may bring an error text with its parameters.
 */
export function refuse(
  id: number,
  result: number,
  serial = 0,
  error: Plain<ErrorMsg> | null = null,
): Uint8Array {
  return serverFrame(MESSAGE, id, error && encode(ErrorMsg, error), serial, result);
}

/** Another actor moves (184), is put right (185, without `mode`) or leads its pet (218). */
export function movement(
  id: 184 | 185 | 218,
  actor: string,
  { dir, x, y, mode }: { dir: number; x: number; y: number; mode?: number },
): Uint8Array {
  const end = mode === undefined ? [] : [mode];
  return serverFrame(MOVEMENT, id, Uint8Array.of(...text(actor), dir, ...int16(x), ...int16(y), ...end));
}

/** A monster's way, beginning with the cell where it stands. */
export function monsterPath(actor: string, points: readonly (readonly [x: number, y: number])[]): Uint8Array {
  const cells = points.flatMap(([x, y]) => [...int16(x), ...int16(y)]);
  return serverFrame(MOVEMENT, MsgId.S2C_184, Uint8Array.of(...text(actor), points.length, ...cells));
}

function serverFrame(type: number, id: number, body: Uint8Array | null, serial = 0, result = 0): Uint8Array {
  const frame = new Uint8Array(14 + (body?.length ?? 0));
  const view = new DataView(frame.buffer);
  view.setInt32(0, body ? frame.length - 4 : 0, true);
  view.setUint16(4, type, true);
  view.setUint16(6, id, true);
  view.setUint16(8, serial, true);
  view.setInt32(10, result, true);
  if (body) frame.set(body, 14);
  return frame;
}

const int16 = (value: number) => [value & 255, (value >> 8) & 255];
/** Ends with a zero byte, as in the movements that the client sends. */
const text = (value: string) => [...new TextEncoder().encode(value), 0];
