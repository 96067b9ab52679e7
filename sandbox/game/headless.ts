/** For tests that ask the server without a connection. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Session } from '../game';
import { outfit } from '../outfit';
import { Refusal } from '../Refusal';
import { presence, replies } from '../server';
import { Role, World } from '../world';
import { pay } from './recharge';

/** Somebody of level 100 in a world that is moved by hand, and what his player was told last by each message. */
export function begin() {
  const world = new World();
  const role = new Role('甲', 0, 1);
  const told = new Map<number, any>();
  const push = (id: number, values: unknown) => told.set(id, values);
  const game = { world, accounts: new Map() };
  role.session = { role, game, send() {}, push } as unknown as Session;
  outfit(role, 100);
  world.enter(role, '1001', { x: 50, y: 50 });
  return { world, role, told };
}

/** Somebody plays him, and nobody looks at what he is told. */
export function playSilently(role: Role, game: object): void {
  role.session = { role, game, send() {}, push() {} } as unknown as Session;
}

/** So many seconds go by, in which he stands up whenever he has fallen. */
export function live(role: Role, seconds: number): void {
  for (let i = 0; i < seconds * 10; i++) {
    if (role.isDead) role.revive();
    role.map.world.step(100);
  }
}

/** He logs out, or his line is lost. What it gives brings him back. */
export function leave(role: Role): () => void {
  const { session, map } = role;
  const tell = (isHere: boolean) => {
    for (const hear of presence) hear(role, isHere);
  };
  map.remove(role);
  role.session = null;
  tell(false);
  return () => {
    role.session = session;
    map.world.enter(role, role.main.mapId, role);
    tell(true);
  };
}

/** What the role's player hears, or the code with which he is refused. */
export function answer(role: Role, id: MsgId, request: object = {}): any {
  try {
    return replies[id]!(request as never, role.session!);
  } catch (error) {
    if (error instanceof Refusal) return error.code;
    throw error;
  }
}

/** The same for what must not be refused. */
export function ask(role: Role, id: MsgId, request?: object): any {
  const reply = answer(role, id, request);
  if (typeof reply === 'number') throw new Error(`${id} is refused with ${reply}`);
  return reply;
}

/** Orders something that is sold for real money, at times on the page of an activity, and pays it: a pack, or so many yuan. */
export function buy(role: Role, product: number, activity = '', row = '', packOrYuan = 0): void {
  const request = { intValue: product, intValue2: packOrYuan, strValue: activity, strValue2: row };
  const order = answer(role, MsgId.C2S_1821, request);
  if (typeof order === 'number' || !pay(order.strValue.split(',')[0]))
    throw new Error(`no order for ${product}: ${order}`);
}
