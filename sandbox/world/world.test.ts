/** Whole clients in one world, whose clock is moved by hand. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { until as wait } from '../../tests/network';
import { travel } from '../game/maps';
import { type Sandbox, startSandbox } from '../server';
import { Role } from '.';
import type { Actor } from './Actor';
import { Drop } from './Drop';
import { distance } from './Ground';
import { Monster } from './Monster';

/**
 * Only a type, so nothing is loaded here; the modules themselves come from the import in `join`.
 */
type Client = typeof import('../../tests/client');

let sandbox: Sandbox;
let a: Client;
let b: Client;
let first: Role;
let second: Role;
const clients: Client[] = [];

/** Time passes for everybody until it is so. */
const until = (condition: () => unknown) =>
  wait(condition, () => {
    // World and clients move by the same slice, 1000 / 60 or about 16.7, so that neither runs
    // ahead of the other.
    sandbox.game.world.step(1000 / 60);
    for (const client of clients) client.step();
  });

async function join(name: string): Promise<[Client, Role]> {
  const role = new Role(name, 0, 1);
  sandbox.game.account(name).roles.push(role);
  // Without this the second import would give the first client again, and both players would share
  // singletons such as `ThingManager.instance`.
  vi.resetModules();
  const client = await import('../../tests/client');
  // Before the wait below, because `until` steps only the clients in this list.
  clients.push(client);
  client.enter(sandbox.url, name);
  await until(() => client.me()?.logicX === role.x);
  return [client, role];
}

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  [a, first] = await join('甲');
  [b, second] = await join('乙');
});
afterAll(() => sandbox.close());

/** The ids of all frames that the player gets from now on. */
function told(role: Role): number[] {
  // Wraps `send` of the session that the role has now, so the role must have joined already.
  // Frames still go out, and the list goes on growing after the return.
  const ids: number[] = [];
  const { session } = role;
  const send = session!.send.bind(session);
  session!.send = (frame) => {
    // The id is a little-endian 16-bit number at byte 6. The frame may be a view into a larger
    // buffer, hence `byteOffset`.
    ids.push(new DataView(frame.buffer, frame.byteOffset).getUint16(6, true));
    send(frame);
  };
  return ids;
}

test('players see each other come, walk and go, on the way to another map and back', async () => {
  const frames = told(first);
  await until(() => a.see(second.id) && b.see(first.id));
  // A drop that the world counts as seen must also exist on the client's side.
  await until(() =>
    [...first.seen].some((actor) => actor instanceof Drop && a.ThingManager.instance.getThingBase(actor.id)),
  );
  const seen = () => b.see(first.id);

  a.PlayerControl.startAutoMoveToMap('1001', 44, 52);
  await until(() => seen()?.logicX === 44 && seen()?.logicY === 52 && !seen()!.isMoving);
  expect([first.x, first.y]).toEqual([44, 52]);

  a.PlayerControl.startAutoMoveToMap('1002', 60, 41);
  await until(() => !seen());
  // The second player has stayed behind, so sight ends only beyond 19.
  expect(distance(first, second)).toBeGreaterThan(19);
  await until(() => first.main.mapId === '1002' && a.me()!.logicX === 60);
  expect(a.see(second.id)).toBeFalsy();

  a.PlayerControl.startAutoMoveToMap('1001', 46, 52);
  await until(() => seen()?.logicX === 46 && a.see(second.id));
  // Nothing that an honest client did had to be put right.
  expect(frames).toContain(188);
  expect(frames).not.toContain(185);
});

test('a monster gives chase and goes home', async () => {
  // He must live to see the end of it.
  second.set(NET_ATT.net_maxhp, 1e6);
  second.refill();
  travel(second, '1001', { x: 38, y: 66 });
  const beside = (actor: Actor) =>
    actor instanceof Monster && actor.prey === second && distance(actor, second) === 1;
  await until(() => [...second.seen].some(beside));
  const fox = [...second.seen].find(beside) as Monster;
  // Where the client shows the monster, while `fox` itself is the world's: the checks below need
  // both sides to agree.
  const seen = () => b.see(fox.id)?.getLogicPos();
  await until(() => b.me()!.logicY === 66 && distance(seen()!, second) === 1);

  b.PlayerControl.startAutoMoveToMap('1001', 30, 58);
  // The way from 38, 66 to 30, 58 is long enough to draw the monster more than 4 from its home.
  await until(() => second.x === 30 && distance(seen()!, second) === 1);
  expect(distance(fox, fox.home)).toBeGreaterThan(4);

  b.PlayerControl.startAutoMoveToMap('1001', 22, 58);
  // `prey` is not asked: being shown within 4 of home is enough.
  await until(() => second.x === 22 && distance(seen()!, fox.home) <= 4);
});
