/*
 * Checks that messages survive the way to bytes and back, that loose values are converted, and
 * that unreadable bytes raise no error. Some tests call the reader and writer directly with a
 * class, the others go through ProtoUtil with an id. The round trip and the random damage run over
 * one shared list of the exported classes, so a new class is covered without a change here.
 */
import { describe, expect, test, vi } from 'vitest';
import { MessageProto } from './MessageProto';
import { create, decode, encode, type FieldType, type MessageClass } from './message';
import { ProtoUtil } from './ProtoUtil';
import { MsgId } from './proto/MsgId';
import * as messages from './proto/messages';

ProtoUtil.init();
const classes = Object.entries(messages) as [string, MessageClass][];

/** A message with a value of its own in every field and two entries in every list. */
function filled(type: MessageClass): any {
  // Counting starts at 2, so no value equals a field's default, which the writer would leave out.
  // A text gets 名2, a whole number 2000 for 2 but -3 for 3, a double 20000000000.5. A nested
  // record counts afresh.
  let next = 1;
  const value = (kind: FieldType): unknown => {
    if (typeof kind !== 'string') return filled(kind);
    next++;
    return { text: `名${next}`, int: next % 2 ? -next : next * 1000, double: next * 1e10 + 0.5 }[kind];
  };
  const message = new type();
  for (const [, name, kind] of type.fields) {
    // Only a list's type is an object, namely an array; a class is a function.
    message[name] = typeof kind === 'object' ? [value(kind[0]), value(kind[0])] : value(kind);
  }
  return message;
}

test('every message comes back as it was sent, full and empty', () => {
  for (const [name, type] of classes) {
    for (const message of [filled(type), new type()]) {
      // An empty message becomes no bytes at all, and reading those must give the defaults again.
      // The strict comparison also tells an undefined field from a missing one.
      expect(decode(type, encode(type, message), 0), name).toStrictEqual(message);
    }
  }
});

test('each id has its name and its class', () => {
  expect([MsgId.C2S_15, MsgId.S2C_15, MsgId.S2C_1113]).toEqual([15, 15, 1113]);
  const { reqProtoMap, respProtoMap } = MessageProto;
  const nameless = [
    ...[...reqProtoMap.keys()].map((id) => `C2S_${id}`),
    ...[...respProtoMap.keys()].map((id) => `S2C_${id}`),
  ].filter((name) => !(name in MsgId));
  expect(nameless).toEqual([]);
  // One id can stand for different classes in the two directions.
  expect([reqProtoMap.get(6), respProtoMap.get(6)]).toEqual([messages.IdMsg, messages.IntIdMsg]);
});

test('plain values take the kind of their field', () => {
  const values = { intValue: '7', strValue: 8, other: 9 };
  expect(ProtoUtil.fromObject(MsgId.C2S_14, values)).toStrictEqual(
    Object.assign(new messages.IntStrMsg(), { intValue: 7, strValue: '8' }),
  );
  expect(ProtoUtil.fromObject(MsgId.C2S_14, values, true)).toEqual(
    ProtoUtil.encodeByPb(MsgId.C2S_14, values),
  );
  // No request class is known for 9, hence null instead of a message.
  expect(ProtoUtil.fromObject(9 as number, {})).toBeNull();
  // An empty slot of the quick bar
  const { list } = ProtoUtil.fromObject(MsgId.C2S_316, { list: [{ intValue: -1, strValue: null }] })!;
  expect(list[0]).toMatchObject({ intValue: -1, strValue: '' });
});

test.each([
  [3e9, 2 ** 31 - 1],
  [-3e9, -(2 ** 31)],
  [2.9, 2],
  ['', 0],
  ['x', 0],
  [true, 1],
])('%j in a field for whole numbers is %j', (value, whole) => {
  expect(create(messages.IntIdMsg, { intValue: value }).intValue).toBe(whole);
});

test('a field whose absence means something stays absent', () => {
  const bytes = encode(messages.ItemChangeResp, { updateList: [{ id: '1' }, { id: '2', indexX: 0 }] });
  // The first item has no index and the second has 0. Since the default is undefined, 0 differs
  // from it and is written.
  expect(ProtoUtil.decode(MsgId.S2C_307, bytes)!.updateList.map(({ indexX }) => indexX)).toEqual([
    undefined,
    0,
  ]);
  for (const [type, name] of [
    [messages.FellItemResp, 'result'],
    [messages.OpenActivityPanelResp, 'time'],
    [messages.LiaotianRes, 'type'],
  ] as [MessageClass, string][]) {
    expect(decode(type, encode(type, { [name]: 0 }), 0)[name]).toBe(0);
    expect(decode(type, new Uint8Array(), 0)[name]).toBeUndefined();
  }
});

test('lists of numbers may come in one piece, unknown fields are passed over', () => {
  // Field 2 comes packed as 5 and 128 (0x80, 1), then once more singly as 9; field 1 is 15. The
  // rest belongs to the unknown field 15, first with a length, then as four fixed bytes.
  const packed = Uint8Array.of(0x12, 3, 5, 0x80, 1, 0x10, 9, 0x08, 15, 0x7a, 1, 0, 0x7d, 0, 0, 0, 0);
  expect(decode(messages.IdxIntListMsg, packed, 0)).toMatchObject({ weidu: 15, lvs: [5, 128, 9] });
});

describe('bytes that are no message', () => {
  test('give nothing but a line in the log', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    // A player whose record is said to be longer than the list
    expect(ProtoUtil.decode(MsgId.S2C_23, Uint8Array.of(0x0a, 9, 0x0a, 1, 65))).toBeUndefined();
    expect(log).toHaveBeenCalledOnce();
    expect(log.mock.calls[0]![0]).toContain('message 23 ');
    expect(ProtoUtil.decode(MsgId.S2C_7, Uint8Array.of(1))).toBeNull();
  });

  test('never raise an error, cut short or random', () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // A fixed seed repeats the same damage in every run, so a failure can be reproduced.
    let seed = 1;
    const random = (below: number) => (seed = (seed * 48271) % 0x7fffffff) % below;
    for (const [, type] of classes) {
      const whole = encode(type, filled(type));
      for (let i = 0; i < 40; i++) {
        decode(type, whole.slice(0, random(whole.length + 1)), 0);
        const broken = whole.slice();
        // A class without fields encodes to no bytes, and a remainder by 0 would be no index.
        for (let k = 0; k < 3 && broken.length; k++) broken[random(broken.length)] = random(256);
        decode(type, broken, 0);
        decode(
          type,
          Uint8Array.from({ length: random(60) }, () => random(256)),
          0,
        );
      }
    }
  });
});
