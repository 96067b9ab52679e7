/** A mini game loses its line: afterwards its player knows what a fresh login would have told him. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { readClientFrame } from '../../sandbox/codec';
import { Session } from '../../sandbox/game';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import type { Role } from '../../sandbox/world';
import { decode, encode, type MessageClass } from '../net/message';
import { TaskMonster } from '../net/proto/messages';

type Client = typeof import('../../tests/known');

const ACCOUNT = 'sample';
let sandbox: Sandbox;
let role: Role;
/** What clients have sent: ids and values. */
let asked = new Set<string>();

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  role = sandbox.game.account(ACCOUNT).roles[0]!;
  const { receive } = Session.prototype;
  vi.spyOn(Session.prototype, 'receive').mockImplementation(function (this: Session, bytes) {
    const frame = readClientFrame(bytes);
    if (frame && 'serial' in frame) asked.add(`${frame.id} ${JSON.stringify(frame.values ?? '')}`);
    receive.call(this, bytes);
  });
});
afterAll(() => sandbox.close());

let client: Client;
const until = (condition: () => unknown) => client.handFor(() => sandbox).until(condition);

/** Answers bring questions, and red dots take their time. */
async function rest(): Promise<void> {
  for (let i = 0; i < 3; i++) {
    await client.quiet(role);
    let frames = 0;
    await until(() => frames++ > 60);
  }
}

/** Another client, which knows nothing. */
async function logIn(): Promise<void> {
  vi.resetModules();
  client = await import('../../tests/known');
  client.enter(sandbox.url, ACCOUNT);
  await until(client.me);
  await rest();
}

async function loseLine(meanwhile: () => void): Promise<void> {
  client.host.platform.miniGame = 'wechat';
  Object.assign(client.GlobalConfig, { enterBGTimestamp: Date.now(), enterFGTimestamp: Date.now() });
  role.session!.kill();
  await until(() => !role.session);
  meanwhile();
  await until(() => role.session);
  await rest();
}

/** Who he is and where, and what nobody loses again; his team and his guild have more to say than their ids. */
const SAME =
  'id serverId mapId x y vocation sex crossStatus death teamId bpId bpName huangJinVip zuanshiVip wanzheVip'.split(
    ' ',
  );

/** Every field has another value, and every list is shorter. */
function change(message: any, isInside = false): void {
  for (const [, name] of (message.constructor as MessageClass).fields) {
    const value = message[name];
    const isGoal = message instanceof TaskMonster && name === 'intValue';
    if (SAME.includes(name) || isGoal) continue;
    if (typeof value === 'number') message[name] = value + 1;
    else if (Array.isArray(value)) {
      if (!isInside) value.pop();
      for (const one of value) if (typeof one === 'object') change(one, true);
    } else if (value && typeof value === 'object') change(value, true);
    else if (value && !isInside) message[name] = Number(value) ? String(Number(value) + 1) : `${value}x`;
  }
}

test('every field of the login records is told, whether it has grown or shrunk', async () => {
  const records = () => [role.main, role.growth, role.appearance, role.tasks] as const;
  const copies = records().map((record) => {
    const type: MessageClass = record.constructor as never;
    return decode(type, encode(type, record as object), 0);
  });
  await logIn();
  await loseLine(() => {
    for (const record of records()) change(record);
  });
  const shrunk = client.known();
  await logIn();
  expect(shrunk).toEqual(client.known());

  await loseLine(() => {
    for (const [i, record] of records().entries()) Object.assign(record, copies[i]);
  });
  const grown = client.known();
  await logIn();
  expect(grown).toEqual(client.known());
  expect(grown).not.toEqual(shrunk);
});

test('what the client asks for at a login it asks for again', async () => {
  asked = new Set();
  await logIn();
  const atLogin = asked;
  asked = new Set();
  await loseLine(() => {});
  // The way in, that the main interface stands, and settings: those of the device count.
  const once = /^(1|2|6|9|10|17|292|294|316) /;
  expect([...atLogin].filter((request) => !asked.has(request) && !once.test(request))).toEqual([]);
});
