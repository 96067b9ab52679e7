/*
 * Checks the server's codec against the client's own frame functions, so that both ends must agree
 * on the bytes. What the client writes goes through `readClientFrame`, and what `reply`, `refuse`,
 * `movement` and `monsterPath` write goes through `readFrame`. Exact byte lists pin down the
 * layout where two matching mistakes could cancel each other out.
 */
import { expect, test, vi } from 'vitest';
import { messageFrame, movementFrame, readFrame } from '#src/net/frame';
import { ProtoUtil } from '#src/net/ProtoUtil';
import { MsgId } from '#src/net/proto/MsgId';
import { monsterPath, movement, readClientFrame, refuse, reply } from './codec';

test('a request arrives and its answer finds the way back', () => {
  // 65,535 is the largest serial that fits the 16 bits of the header; it must come back unchanged
  // in both directions.
  const sent = messageFrame(
    MsgId.C2S_11,
    ProtoUtil.fromObject(MsgId.C2S_11, { strValue: 1, strValue2: '甲' }, true),
    65_535,
  )!;
  const request = readClientFrame(sent);
  expect(request).toMatchObject({ id: 11, serial: 65_535, values: { strValue: '1', strValue2: '甲' } });

  const frame = readFrame(reply(MsgId.S2C_11, { playerMsg: { name: '乙' } }, 65_535))!;
  expect(frame).toMatchObject({ type: 3, id: 11, serial: 65_535, result: 0 });
  expect(ProtoUtil.decode(MsgId.S2C_11, frame.payload!)!.playerMsg!.name).toBe('乙');
});

test('a request without a body is its header alone', () => {
  // The length does not count its own two bytes: 8 bytes in all give 6.
  expect([...messageFrame(MsgId.C2S_9, null)!]).toEqual([6, 0, 3, 0, 9, 0, 0, 0]);
  expect(readClientFrame(messageFrame(MsgId.C2S_9, null)!)).toMatchObject({ id: 9, values: null });
});

test('success always brings a message, a refusal only its reason', () => {
  // An empty body still counts the ten header bytes after the length, while a refusal without an
  // error writes length 0, which reads as null.
  expect(readFrame(reply(MsgId.S2C_310))!.payload).toHaveLength(0);
  expect(readFrame(refuse(MsgId.S2C_310, 5))).toMatchObject({ result: 5, payload: null });
  const { payload } = readFrame(refuse(MsgId.S2C_310, -1, 0, { errorNum: 12, param: ['a'] }))!;
  expect(ProtoUtil.decode(MsgId.S2C_8, payload!)).toEqual({ errorNum: 12, param: ['a'] });
});

test('movements travel in their short form', () => {
  const sent = movementFrame(184, '6210', 4, 300, -2, 1);
  // 8 header bytes, "6210" with its zero, 1 for the direction, 4 for the cell, 1 for the mode and
  // the closing zero make 20; the length field holds 20 - 3 = 17.
  expect([sent.length, sent[0], sent.at(-1)]).toEqual([20, 17, 0]);
  expect(readClientFrame(sent)).toEqual({ type: 5, id: 184, mapId: '6210', dir: 4, x: 300, y: -2, mode: 1 });

  const moved = readFrame(movement(184, 'p1', { dir: 2, x: 300, y: -2, mode: 0 }))!;
  expect(moved).toMatchObject({ type: 5, id: 184 });
  // "p1" and its zero, direction 2, then low bytes first: 300 is 44 + 1 * 256, and -2 is 254, 255.
  expect([...moved.payload!]).toEqual([0x70, 0x31, 0, 2, 44, 1, 254, 255, 0]);
  expect([
    ...readFrame(
      monsterPath('m', [
        [1, 2],
        [3, 4],
      ]),
    )!.payload!,
  ]).toEqual([0x6d, 0, 2, 1, 0, 2, 0, 3, 0, 4, 0]);
});

test('what is no frame is refused on both sides', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // With 6 counted header bytes, 32,761 makes 32,767, the largest signed 16-bit number; one more
  // byte is refused.
  expect(messageFrame(MsgId.C2S_18, new Uint8Array(32_762))).toBeNull();
  expect(readClientFrame(messageFrame(MsgId.C2S_18, new Uint8Array(32_761))!)).toMatchObject({ id: 18 });
  expect(readFrame(new Uint8Array(13))).toBeNull();
  for (const whole of [
    messageFrame(MsgId.C2S_2, Uint8Array.of(10, 1, 65))!,
    movementFrame(186, '1', 0, 1, 1, 2),
  ]) {
    // Every shorter piece must give null: below 8 bytes the header is incomplete, and from there
    // on the length field no longer matches.
    for (let length = 0; length < whole.length; length++) {
      expect(readClientFrame(whole.slice(0, length))).toBeNull();
    }
  }
  // The field announces 9 bytes and only one follows. The frame itself is whole, so the id
  // survives and only the values are undefined.
  const broken = messageFrame(MsgId.C2S_2, Uint8Array.of(10, 9, 65))!;
  expect(readClientFrame(broken)).toMatchObject({ id: 2, values: undefined });
});
