/** Plain values, messages and their bytes: one reader and writer for all classes made from the protocol file. */
import protobuf, { type Reader, type Writer } from 'protobufjs/minimal.js';
import { MyLog } from '../kit/MyLog';

export type FieldType = 'text' | 'int' | 'double' | MessageClass;
/** A type in brackets is a list. */
export type FieldRow = readonly [number: number, name: string, type: FieldType | readonly [FieldType]];

export interface MessageClass<T = any> {
  new (): T;
  readonly fields: readonly FieldRow[];
}

/** What a message can be made from: any of its fields, numbers and texts in either form. */
export type Plain<T> = { readonly [K in keyof T]?: PlainValue<T[K]> | null };
type PlainValue<V> = V extends string | number | null | undefined
  ? string | number | boolean
  : V extends readonly (infer E)[]
    ? readonly PlainValue<E>[]
    : Plain<V>;

/** A message of the class; values are converted to their fields' kinds, names that it lacks are dropped. */
export function create<T>(type: MessageClass<T>, values: Plain<T>): T {
  const message: any = new type();
  for (const { name, list, convert } of layoutOf(type).fields) {
    const value: any = values[name as keyof T];
    if (value !== undefined && value !== null)
      message[name] = list ? Array.from(value, convert) : convert(value);
  }
  return message;
}

export function encode<T>(type: MessageClass<T>, values: Plain<T>): Uint8Array {
  const writer = protobuf.Writer.create();
  write(layoutOf(type), create(type, values), writer);
  return writer.finish();
}

/** Never throws: bytes that are no such message give undefined and a line in the log, under the message's id. */
export function decode<T>(type: MessageClass<T>, bytes: Uint8Array, id: number): T | undefined {
  try {
    const reader = protobuf.Reader.create(bytes);
    return read(layoutOf(type), reader, reader.len) as T;
  } catch (error) {
    MyLog.error(`message ${id} cannot be read: ${(error as Error).message}`);
    return undefined;
  }
}

const TEXT = 0;
const INT = 1;
const DOUBLE = 2;
const RECORD = 3;
const KINDS = { text: TEXT, int: INT, double: DOUBLE };
/** How the bytes of each kind are laid out, as the lowest bits of a field's tag say it. */
const WIRE = [2, 0, 1, 2];

interface Field {
  readonly name: string;
  readonly tag: number;
  readonly kind: number;
  readonly list: boolean;
  /** Of a new message: 0, an empty text, null for a record, undefined where absence means something. */
  readonly initial: unknown;
  readonly record: Layout | null;
  readonly convert: (value: any) => unknown;
}

interface Layout {
  readonly type: MessageClass;
  readonly fields: readonly Field[];
  readonly byTag: readonly (Field | undefined)[];
}

const layouts = new Map<MessageClass, Layout>();

function layoutOf(type: MessageClass): Layout {
  let layout = layouts.get(type);
  if (!layout) layouts.set(type, (layout = layOut(type)));
  return layout;
}

function layOut(type: MessageClass): Layout {
  const initial = new type();
  const byTag: Field[] = [];
  const fields = type.fields.map(([number, name, listed]): Field => {
    const list = typeof listed === 'object';
    const entry = list ? listed[0] : listed;
    const kind = typeof entry === 'string' ? KINDS[entry] : RECORD;
    const field = {
      name,
      tag: (number << 3) | WIRE[kind]!,
      kind,
      list,
      initial: initial[name],
      record: typeof entry === 'string' ? null : layoutOf(entry),
      convert: typeof entry === 'string' ? CONVERT[entry] : (value: any) => create(entry, value),
    };
    byTag[field.tag] = field;
    // A list of numbers may also come in one piece.
    if (list) byTag[(number << 3) | 2] = field;
    return field;
  });
  return { type, fields, byTag };
}

const CONVERT = {
  text: String,
  int: (value: unknown) => Math.max(-(2 ** 31), Math.min(2 ** 31 - 1, Math.trunc(Number(value)) || 0)),
  double: (value: unknown) => Number(value) || 0,
};

function read(layout: Layout, reader: Reader, end: number): unknown {
  const message = new layout.type();
  while (reader.pos < end) {
    const tag = reader.tag();
    const field = layout.byTag[tag];
    if (field === undefined) reader.skipType(tag & 7, 0, tag >>> 3);
    else if (!field.list) message[field.name] = readValue(field, reader);
    else if (tag === field.tag) message[field.name].push(readValue(field, reader));
    else
      for (const stop = endOf(reader); reader.pos < stop; )
        message[field.name].push(readValue(field, reader));
  }
  if (reader.pos !== end) throw new RangeError('a field runs over the end of its record');
  return message;
}

function readValue(field: Field, reader: Reader): unknown {
  switch (field.kind) {
    case TEXT:
      return reader.string();
    case INT:
      return reader.int32();
    case DOUBLE:
      return reader.double();
    case RECORD:
      return read(field.record!, reader, endOf(reader));
  }
}

function endOf(reader: Reader): number {
  const length = reader.uint32();
  return reader.pos + length;
}

function write(layout: Layout, message: any, writer: Writer): void {
  for (const field of layout.fields) {
    const value = message[field.name];
    if (field.list) for (const entry of value) writeValue(field, entry, writer);
    else if (value !== field.initial) writeValue(field, value, writer);
  }
}

function writeValue(field: Field, value: any, writer: Writer): void {
  writer.uint32(field.tag);
  switch (field.kind) {
    case TEXT:
      writer.string(value);
      break;
    case INT:
      writer.int32(value);
      break;
    case DOUBLE:
      writer.double(value);
      break;
    case RECORD:
      write(field.record!, value, writer.fork());
      writer.ldelim();
  }
}
