/** A whole client on a slow line: its player walks on until it hears that he stands elsewhere. */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { AUTOMOVE_TYPE } from '#src/data/const/ThingConst';
import { readFrame } from '#src/net/frame';
import { MsgId } from '#src/net/proto/MsgId';
import { me, play, step } from '../../tests/client';
import { until as wait } from '../../tests/network';
import type { Sandbox } from '../server';
import type { Role } from '../world';
import { travel } from './maps';

/** Milliseconds in each direction. */
const DELAY = 250;

let sandbox: Sandbox;
let role: Role;
/** How often he was thrown back. */
let corrections = 0;

/**
 * Both ends advance together while a test waits: the world by a sixtieth of a second, then the
 * client by one step.
 */
const until = (condition: () => unknown) =>
  wait(condition, () => {
    sandbox.game.world.step(1000 / 60);
    step();
  });
const walkTo = (x: number, y: number) => me()!.startAutoMove2Pos(x, y, AUTOMOVE_TYPE.move_to_pos);
const sees = (x: number, y: number) => me()!.logicX === x && me()!.logicY === y;
const arrives = (x: number, y: number) =>
  until(() => me()!.isIdle && sees(x, y) && role.x === x && role.y === y);

beforeAll(async () => {
  ({ sandbox, role } = await play('lv20'));
  const { world } = sandbox.game;
  const session = role.session!;
  // Bound before the session gets its slow versions, or these would call themselves.
  const [send, receive] = [session.send.bind(session), session.receive.bind(session)];
  session.send = (frame) => {
    // Counted on sending, so a correction still on the line is included.
    if (readFrame(frame)?.id === MsgId.S2C_185) corrections++;
    world.after(DELAY, () => send(frame));
  };
  session.receive = (frame) => world.after(DELAY, () => receive(frame));
});
afterAll(() => sandbox.close());
beforeEach(() => {
  corrections = 0;
});

test('whoever is sent elsewhere on his way is not thrown back, and goes on from there', async () => {
  walkTo(40, 50);
  await until(() => role.x < 47);
  // The client hears of this 250 ms later, and what it sent until then needs another 250 ms: for
  // half a second steps from the old place still come in.
  travel(role, role.map.id, { x: 40, y: 40 });
  await until(() => sees(40, 40));
  walkTo(30, 40);
  await arrives(30, 40);
  expect(corrections).toBe(0);
});

test('whoever stands elsewhere than he thinks is put right once, and goes on to where he was going', async () => {
  walkTo(40, 40);
  await until(() => role.x > 32);
  // The client is not told. From 33 he is put on 32, so a step to 34 no longer fits, since the
  // server reckons with 33. Further misfits within `HEARD` bring no second correction.
  role.x--;
  await arrives(40, 40);
  expect(corrections).toBe(1);
});
