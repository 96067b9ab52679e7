/** A mini game loses its line: afterwards its player knows what a fresh login would have told him. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { now, skipToTomorrow } from '../../sandbox/clock';
import { readClientFrame } from '../../sandbox/codec';
import { Session } from '../../sandbox/game';
import { travel } from '../../sandbox/game/maps';
import { turnTo } from '../../sandbox/game/tasks';
import { teamOf } from '../../sandbox/game/team';
import { replies, type Sandbox, startSandbox } from '../../sandbox/server';
import { row, rows } from '../../sandbox/tables';
import type { Role } from '../../sandbox/world';
import { ItemIndex } from '../data/const/items';
import { TASK_STATUS, TASK_TYPE } from '../data/const/tasks';
import type { Emitter } from '../engine/emitter';
import type { Host } from '../engine/host';
import { EventType } from '../kit/EventType';
import { decode, encode, type MessageClass } from '../net/message';
import { MsgId } from '../net/proto/MsgId';
import { TaskMonster } from '../net/proto/messages';

/**
 * Only the type is fixed here, because each login imports the module afresh and so yields another
 * object of this shape.
 */
type Client = typeof import('../../tests/known');

const ACCOUNT = 'sample';
let sandbox: Sandbox;
let role: Role;
/** What clients have sent: ids and values. */
let asked = new Set<string>();

beforeAll(async () => {
  // No event begins or ends meanwhile.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(12, 0, 0, 0) });
  sandbox = await startSandbox({ alive: false });
  role = sandbox.game.account(ACCOUNT).roles[0]!;
  // Taken before the spy replaces it, so that the spy can still hand the bytes on to the real
  // method.
  const { receive } = Session.prototype;
  vi.spyOn(Session.prototype, 'receive').mockImplementation(function (this: Session, bytes) {
    const frame = readClientFrame(bytes);
    // The key is the id, a blank and the values as JSON, so request 9 without values becomes `9
    // ""`. The regular expression for what is asked once relies on that blank.
    if (frame && 'serial' in frame) asked.add(`${frame.id} ${JSON.stringify(frame.values ?? '')}`);
    // With no cut pending, or with a frame that cannot be read, this stays empty and the bytes go
    // through as usual.
    const when = frame?.id === cut?.id ? cut?.when : null;
    // Forgotten at once, so one cut hits one request. Tests also wait for this to learn that the
    // request has arrived.
    if (when) cut = null;
    // Must come before the request is handled: the server then acts on it, but what this session
    // would send is lost.
    if (when === 'in') this.send = () => {};
    if (when !== 'before') receive.call(this, bytes);
    // The delay lets the answer leave first when the cut is 'after'. Only Date is faked, so this
    // timer really runs.
    if (when) setTimeout(() => this.kill(), 20);
  });
});
afterAll(() => sandbox.close());

/** The line breaks before the server has the request, before the player has its answer, or right after. */
type Cut = 'before' | 'in' | 'after';
/**
 * Set by a test just before it sends the request, and cleared by the spy on `receive`.
 */
let cut: { readonly when: Cut; readonly id: number } | null = null;

let client: Client;
/**
 * Looks up `client` at each call, since a login replaces it.
 */
const until = (condition: () => unknown) => client.handFor(() => sandbox).until(condition);

/** Answers bring questions, and red dots take their time. */
async function rest(): Promise<void> {
  // One quiet moment is not enough: what arrives in it may make the client ask again. Each round
  // adds 62 checks of the condition, the first at which the old count exceeds 60.
  for (let i = 0; i < 3; i++) {
    await client.quiet(role);
    let frames = 0;
    await until(() => frames++ > 60);
  }
}

/** Another client, which knows nothing but what the device has kept. */
async function logIn(storage?: Host['storage']): Promise<void> {
  // Makes the following imports build all modules anew, so no singleton of the previous client
  // survives. Whatever a test imports from the client's side dynamically must therefore be
  // imported after this.
  vi.resetModules();
  client = await import('../../tests/known');
  client.enter(sandbox.url, ACCOUNT);
  // Comes from the same fresh set of modules as the client, so it is this client's host that gets
  // the kept storage.
  if (storage) (await import('../engine')).host.storage = storage;
  client.comeBackAlone();
  await until(client.me);
  await rest();
}

/**
 * Breaks the line, runs `meanwhile` while there is no session, and returns when the client has
 * come back by itself and is at rest.
 */
async function loseLine(meanwhile = () => {}): Promise<void> {
  // A pending cut brings its own kill when its request arrives; killing here as well would break
  // the line too early.
  if (!cut) role.session!.kill();
  await until(() => !role.session);
  // Without a session nothing of this can be told as it happens, so the client can learn of it
  // only by its return.
  meanwhile();
  await until(() => role.session);
  await rest();
}

/**
 * Who he is and where, what nobody loses again, and the container to which something belongs; his team and his guild have
 * more to say than their ids, and a merge of servers than its time.
 */
const SAME =
  'id serverId hefuTime mapId x y vocation sex crossStatus death teamId bpId bpName huangJinVip zuanshiVip wanzheVip weidu'.split(
    ' ',
  );

/** Every field has another value, and every list is shorter. */
function change(message: any, isInside = false): void {
  // Works in place and by the fields of the message's class: 7 becomes 8, '41' becomes '42', 'abc'
  // becomes 'abcx'. Empty strings and null stay as they are.
  for (const [, name] of (message.constructor as MessageClass).fields) {
    const value = message[name];
    const isGoal = message instanceof TaskMonster && name === 'intValue';
    if (SAME.includes(name) || isGoal) continue;
    if (typeof value === 'number') message[name] = value + 1;
    else if (Array.isArray(value)) {
      // Only lists of the record itself lose their last entry. Inside entries, lists keep their
      // length and strings their text, while numbers still grow.
      if (!isInside) value.pop();
      for (const one of value) if (typeof one === 'object') change(one, true);
    } else if (value && typeof value === 'object') change(value, true);
    else if (value && !isInside) message[name] = Number(value) ? String(Number(value) + 1) : `${value}x`;
  }
}

test('every field of the login records is told, whether it has grown or shrunk', async () => {
  const records = () => [role.main, role.growth, role.appearance, role.tasks] as const;
  // Encoding and decoding gives copies that share nothing with the records. That is needed because
  // `change` alters lists and their entries in place.
  const copies = records().map((record) => {
    const type: MessageClass = record.constructor as never;
    return decode(type, encode(type, record as object), 0);
  });
  await logIn();
  await loseLine(() => {
    for (const record of records()) change(record);
  });
  // What the returned client knows is taken before the next login replaces it; the fresh client is
  // the measure.
  const shrunk = client.known();
  await logIn();
  expect(shrunk).toEqual(client.known());

  await loseLine(() => {
    // Puts the old values back while the line is down, so the lists are now longer than what the
    // client last heard.
    for (const [i, record] of records().entries()) Object.assign(record, copies[i]);
  });
  const grown = client.known();
  await logIn();
  expect(grown).toEqual(client.known());
  // Without this the test would also pass if `known` showed none of the changes.
  expect(grown).not.toEqual(shrunk);
});

test('nobody is welcomed twice', async () => {
  await logIn();
  const { MsgManager, heard, me, EventCenter } = client;
  // Set after the login, on the modules of this very client, so the messages of the login itself
  // are not counted.
  const told = [vi.spyOn(MsgManager, 'showMsg'), vi.spyOn(MsgManager, 'addMsgLog')];
  const state = () => ({
    sounds: heard.sounds.length,
    messages: told.flatMap(({ mock }) => mock.calls.map(([text]) => text)),
    listeners: (EventCenter.instance as unknown as Emitter).listenerCount,
    windows: client.windows(),
  });
  const [before, actor] = [state(), me()];
  // He was walking.
  await loseLine(() => {
    // Only the server's position moves, so the client stands elsewhere when it returns.
    role.x -= 3;
  });
  expect(state()).toEqual(before);
  // The character must be the same object, not an equal one built anew.
  expect(me() === actor).toBe(true);
});

test('what the client asks for at a login it asks for again', async () => {
  asked = new Set();
  await logIn();
  const atLogin = asked;
  // A new set rather than an emptied one, because `atLogin` still holds the old one.
  asked = new Set();
  await loseLine();
  // The way in, that the main interface stands, and settings: those of the device count.
  const once = /^(1|2|6|9|10|17|292|294|316) /;
  // Checked in one direction only: the return may ask for more than the login did. The blank in
  // the pattern keeps request 14 from passing as request 1.
  expect([...atLogin].filter((request) => !asked.has(request) && !once.test(request))).toEqual([]);
});

test('whoever comes back to a map where time is short sees how much is left, by whatever door', async () => {
  const shown = () => client.textOf('timerComp', client.find('box_mapdjs'));
  await logIn();
  travel(role, '3311');
  await until(shown);
  let frames = 0;
  await until(() => frames++ > 300);
  await loseLine();
  // Any time from 00:09:00 to 00:09:59 fits, first after a lost line and below after a fresh
  // login.
  expect(shown()).toMatch(/^00:09:/);
  await logIn();
  expect(shown()).toMatch(/^00:09:/);
});

const { packge, xingxiuEquip, liemingBagIndex } = ItemIndex;
/**
 * The ids of all rows of this task type, gathered once.
 */
const hunts = new Set(rows('TaskData').flatMap(({ id, type }) => (type === TASK_TYPE.TASK_CHUMO ? id : [])));
/**
 * Needs the item to be in the bag already, so callers give it first.
 */
const slotOf = (id: string) => role.items.in(packge).find((item) => item.id === id)!.currentIndexY;

/**
 * The acts run once for each kind of cut on the same sandbox, so the names go 云游1, 云游2, 云游3 and
 * none is asked for twice.
 */
let names = 0;

/** What is done, and what it needs beforehand. */
const acts: readonly (() => readonly [id: MsgId, values: object])[] = [
  function handIn() {
    turnTo(role, 'TZ005');
    // Set directly on the server, so the task can be handed in without being played.
    role.tasks.acceptTasks.find(({ id }) => id === 'TZ005')!.status = TASK_STATUS.TASK_STATE_COMPLETE;
    return [MsgId.C2S_232, { strValue: 'TZ005' }];
  },
  function takeHunt() {
    // Hunts accepted in an earlier run are dropped, so that one can be taken again.
    role.tasks.acceptTasks = role.tasks.acceptTasks.filter(({ id }) => !hunts.has(id));
    // Calls the server's reply directly to learn which task it offers, and puts that id into the
    // request.
    return [MsgId.C2S_233, { strValue: replies[MsgId.C2S_235]!(null as never, role.session!)!.id! }];
  },
  function buy() {
    // The number of entries is the index of the pack: with two of them the third row is bought.
    // From there the way leads to the gift and, by its `goodId`, to the product.
    const pack = rows('GameBaFuJiHuaData')[role.main.hunHuanEquip.length]!;
    const gift = row('GiftData', pack.completeConditionPar[1]!)!;
    const product = rows('RechargeData').find(({ goodId }) => goodId === gift.goodId)!;
    return [MsgId.C2S_1821, { intValue: product.id, intValue2: Number(gift.id) }];
  },
  function learn() {
    role.give('270101');
    return [MsgId.C2S_306, { intValue: packge, intValue2: slotOf('270101'), intValue3: 1 }];
  },
  function leaveTeam() {
    // There must be a team to leave, so one is made unless he is already in one.
    if (!teamOf(role)) replies[MsgId.C2S_112]!({ strValue: '' } as never, role.session!);
    return [MsgId.C2S_119, { strValue: role.id }];
  },
  function hunt() {
    role.give('243001', 10);
    return [MsgId.C2S_1826, { intValue: 1 }];
  },
  function recast() {
    const worn = role.items.in(xingxiuEquip)[0]!;
    role.give(worn.id);
    // A second piece with the same id as the worn one, found in the bag, is what the recast uses
    // up.
    const victim = role.items.in(packge).find(({ id }) => id === worn.id)!;
    return [MsgId.C2S_2224, { strValue: victim.realId, intValue: worn.currentIndexY, intValue2: 0 }];
  },
  function rename() {
    role.give('223001');
    return [MsgId.C2S_14, { strValue: `云游${++names}`, intValue: 0 }];
  },
  function sell() {
    role.give('251401', 5);
    const item = role.items.in(packge).find(({ id, isBinded }) => id === '251401' && !isBinded)!;
    const { realId: itemUid, currentIndexY: itemY } = item;
    return [
      MsgId.C2S_254,
      { itemUid, itemX: packge, itemY, count: 1, currencyType: 0, buyNew: 500, jpprice: 400 },
    ];
  },
  function store() {
    role.give('E1001');
    // Other acts and earlier runs give the same item, so the last one in the bag is taken.
    const { realId, currentIndexY } = role.items.in(packge).findLast(({ id }) => id === 'E1001')!;
    const [indexX, indexY] = [ItemIndex.storage, -1];
    return [MsgId.C2S_312, { realId, currentIndexX: packge, currentIndexY, indexX, indexY }];
  },
  function wear() {
    role.give('E1001');
    const { realId, currentIndexY } = role.items.in(packge).findLast(({ id }) => id === 'E1001')!;
    return [MsgId.C2S_303, { intValue: packge, intValue2: currentIndexY, strValue: realId }];
  },
];

// The three runs share one sandbox and its role, which is why each act prepares what it needs.
test.each<Cut>(['before', 'in', 'after'])('%s each of these acts: client and server agree', async (when) => {
  await logIn();
  for (const act of acts) {
    const [id, values] = act();
    // What the act has prepared must reach the client before the request goes out.
    await client.quiet(role);
    // Set only now, so that nothing sent during the preparation can trigger the cut.
    cut = { when, id };
    client.NetClient.sendMsg(id as number, values as never);
    await loseLine();
  }
  // Compared once, after all acts: this client has lived through a lost line for each of them.
  const kept = client.known();
  await logIn();
  expect(kept).toEqual(client.known());
});

test('a midnight without a line is made up for', async () => {
  await logIn();
  // An offer with a personal limit, so that buying one leaves a count that the new day must reset.
  const { shopId } = rows('ShopData').find((offer) => Number(offer.personLimitMaxCount) > 0)!;
  client.NetClient.sendMsg(MsgId.C2S_319, { strValue: shopId, intValue: 1 });
  await rest();
  const yesterday = client.known();
  const newDay = vi.fn();
  client.EventCenter.instance.on(EventType.DAY_UPDATE, newDay);
  await loseLine(() => {
    // The server's day turns while the line is down, and the client's clock is set to the same
    // moment before it returns.
    skipToTomorrow();
    client.SvrTimeUtils.svrCurTime = now();
  });
  // What was left over from yesterday.
  await until(() => JSON.stringify(client.known().letters).includes('"due"'));
  await rest();
  const kept = client.known();
  await logIn();
  expect(kept).toEqual(client.known());
  // Equality with the fresh login would prove nothing if the shop had not changed at midnight.
  expect(kept.shop).not.toEqual(yesterday.shop);
  expect(newDay).toHaveBeenCalledTimes(1);
});

test('whoever was in the tower of gems is on his floor, and is not told so', async () => {
  travel(role, '7003');
  // The spy only watches; the real reply still runs.
  const climb = vi.spyOn(replies as Required<typeof replies>, MsgId.C2S_2192);
  await logIn();
  await until(() => climb.mock.calls.length);
  // One call that returned. A refusal is thrown, so it would show up as 'throw', and a second call
  // as a second entry.
  expect(climb.mock.results.map(({ type }) => type)).toEqual(['return']);
  expect(role.map.id).toBe('7003');
});

test('a page that is loaded anew while fates are devoured leaves none locked that was locked only meanwhile', async () => {
  role.items.add({ id: 'MG707', strengthenLv: 10 }, liemingBagIndex);
  role.tellItems();
  const locked = () => role.items.in(liemingBagIndex).filter(({ isBinded }) => isBinded).length;
  const before = locked();
  await logIn();
  // Kept from the first client before the next login resets the modules; it stands for the device.
  const { storage } = (await import('../engine')).host;
  const { LieMingManager } = await import('../fates/LieMingManager');
  // The server never gets this request, so nothing is devoured and the locks made for it remain.
  cut = { when: 'before', id: MsgId.C2S_1827 };
  LieMingManager.devourAll();
  await until(() => !cut);
  expect(locked()).toBeGreaterThan(before);
  // The new page has only the storage from which to learn which locks were temporary.
  await logIn(storage);
  expect(locked()).toBe(before);
});
