/**
 * Presses every button that there is, with a bag that is full or holds one thing too many: whoever is refused has all that
 * he had. What a request may hold is found by the tables that its handler reads, by what the server tells, and by what lies
 * in the bag; so whoever writes a new handler needs to do nothing here.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { ItemIndex } from '#src/data/const/items';
import { MessageProto } from '#src/net/MessageProto';
import { create, type FieldType, type MessageClass } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { reply } from '../codec';
import type { Session } from '../game';
import { Refusal } from '../Refusal';
import { replies, type Sandbox, startSandbox } from '../server';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { purses } from '../world/goods';

/** Tables that were read, and whatever features keep for each character. */
const seen = vi.hoisted(() => ({ tables: new Set<string>(), states: [] as ((role: unknown) => unknown)[] }));
vi.mock('../tables', async (load) => {
  const actual = await load<{ row: typeof row; rows: typeof rows }>();
  const read =
    <A extends readonly unknown[], R>(from: (name: never, ...more: A) => R) =>
    (name: string, ...more: A) => {
      seen.tables.add(name);
      return from(name as never, ...more);
    };
  return { ...actual, row: read(actual.row), rows: read(actual.rows) };
});
vi.mock('../world/perRole', async (load) => {
  const actual = await load<Record<string, (make: unknown) => (one: unknown) => unknown>>();
  const noted = (name: string) => (make: unknown) => {
    const state = actual[name]!(make);
    seen.states.push(state);
    return state;
  };
  return { ...actual, perRole: noted('perRole'), perDay: noted('perDay'), perMerge: noted('perMerge') };
});

const BAG = ItemIndex.packge;
const { storage, xunBaoStoreIndex, liemingBagIndex, renhun, xingxiuEquip, liemingEquipIndex } = ItemIndex;
const ELSEWHERE = [storage, xunBaoStoreIndex, liemingBagIndex, renhun, xingxiuEquip, liemingEquipIndex];
const BAG_FULL = 140;
/** A row of `ErrorData`: something is missing, and this is its name. */
const MISSING = 3;
/** Logins, steps, and the commands of game masters. */
const OTHERS: readonly number[] = [1, 2, 6, 12, 13, 15, 33, 184, 186, 218];
/** Questions whose answers name what buttons are about. */
const QUESTIONS = [MsgId.C2S_251, MsgId.C2S_404, MsgId.C2S_1825, MsgId.C2S_2206];
/** Presses of each button, and of one that takes something. */
const [TRIES, MORE] = [200, 600];
/** Tables that count as its own: what the strength of a character asks for comes later. */
const TABLES = 12;

let seed = 1;
const dice = (sides: number) => (seed = (seed * 48_271) % 0x7fff_ffff) % sides;
const pick = <T>(list: readonly T[]): T => list[dice(list.length)]!;

type Value = string | number;
/** All that a window knows of one thing: a button sends some of it. */
type Subject = readonly Value[];

const valuesOf = (cell: unknown): Value[] => {
  if (typeof cell === 'object' && cell) return Object.values(cell).slice(0, 20).flatMap(valuesOf);
  return typeof cell === 'string' || typeof cell === 'number' ? [cell] : [];
};

/** Mostly of one subject, often in the order in which its values stand there. */
function fill(type: MessageClass, subjects: readonly Subject[]): object {
  const main = pick(subjects);
  const isOrderly = dice(2) === 0;
  const used = { string: 0, number: 0 };
  const valueFor = (kind: FieldType): any => {
    if (typeof kind === 'function') return fill(kind, subjects);
    const wanted = kind === 'text' ? 'string' : 'number';
    const fitting = (dice(8) ? main : pick(subjects)).filter((value) => typeof value === wanted);
    const next = fitting[used[wanted]++];
    if (isOrderly && next !== undefined) return next;
    if (dice(2) && fitting.length) return pick(fitting);
    return pick<Value>(kind === 'text' ? ['', '1', '2'] : [0, 1, 1, 2, 3, 5, 7]);
  };
  const values = type.fields.map(([, name, kind]) => {
    const isOne = typeof kind === 'string' || typeof kind === 'function';
    return [name, isOne ? valueFor(kind) : [valueFor(kind[0])]];
  });
  return create(type, Object.fromEntries(values));
}

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  sandbox.game.world.step();
});
afterAll(() => sandbox.close());

/** Somebody with something in every window, and enough money for all. */
function somebody(name: string): Role {
  const role = sandbox.game.account(`sample${name}`).roles[0]!;
  const silent = { send() {}, push() {}, pushError() {}, account: null, pid: '' };
  role.session = { ...silent, role, game: sandbox.game } as unknown as Session;
  sandbox.game.world.enter(role, '1001', { x: 50, y: 50 });
  role.earn({ money: 1e8, bindMoney: 1e8, gold: 1e7, bindGold: 1e7, honour: 1e6, essence: 1e6 });
  return role;
}

/** Things by their ids, wherever they lie, and money. */
function ownedBy(role: Role): Map<string, number> {
  const sums = new Map(Object.entries(purses).map(([name, { to }]) => [name, role.get(to)]));
  for (let container = 0; container < ItemIndex.Max; container++)
    for (const { id, count } of role.items.in(container)) sums.set(id, (sums.get(id) ?? 0) + count);
  return sums;
}
/** Whatever is known of somebody, as far as it is his own. */
function recordOf(role: Role): string[] {
  const spell = (value: unknown): unknown => {
    if (typeof value === 'function') return null;
    if (typeof value !== 'object' || !value) return value;
    if (Array.isArray(value)) return value.map(spell);
    if (value instanceof Map || value instanceof Set) return [...value].map(spell);
    const isPlain = value.constructor === Object || 'fields' in value.constructor;
    return isPlain ? Object.entries(value).map(([key, one]) => [key, spell(one)]) : null;
  };
  const { main, growth, appearance, tasks, others } = role;
  const states = seen.states.map((state) => state(role));
  return [main, growth, appearance, tasks, others, ...states].map((part) => JSON.stringify(spell(part)));
}

const ask = (role: Role, id: number, request: object | null): unknown =>
  replies[id as MsgId]!(request as never, role.session!);

/** What comes of it: the code with which he is refused, 0 when he is not; and of what he has more or less. */
function press(role: Role, id: number, request: object | null) {
  const before = ownedBy(role);
  let refusal: Refusal | null = null;
  try {
    const answer = ask(role, id, request);
    // It can be sent.
    if (answer !== undefined) reply(id, answer as never);
  } catch (error) {
    if (!(error instanceof Refusal)) throw new Error(`${id} ${JSON.stringify(request)}`, { cause: error });
    refusal = error;
  }
  const after = ownedBy(role);
  const { code = 0, error } = refusal ?? {};
  return {
    code,
    lost: [...before].filter(([thing, count]) => (after.get(thing) ?? 0) < count),
    gained: [...after].flatMap(([thing, count]) => ((before.get(thing) ?? 0) < count ? thing : [])),
    lacks: error?.errorNum === MISSING ? String(error.param![0]) : null,
  };
}

/** Beside what he has in any case: things of which the tables speak, records that he was told, and what lies in his bag. */
function subjectsFor(role: Role, tables: Iterable<string>, told: readonly Subject[]): Subject[] {
  const listed = [...tables].map((name) => valuesOf(pick(rows(name as 'ItemData'))));
  for (const value of dice(10) ? [] : listed.flat()) {
    const isPiece = row('EquipsData', String(value));
    if (typeof value === 'string' && (isPiece || row('ItemData', value)))
      role.items.add({ id: value, count: isPiece ? 1 : 50, isBinded: dice(2) });
  }
  const held = [BAG, BAG, BAG, BAG, pick(ELSEWHERE)].flatMap((container): Subject[] => {
    const things = role.items.in(container);
    const thing = dice(2) ? things.at(-1) : pick(things);
    return thing ? [[container, thing.currentIndexY, thing.count, thing.realId, thing.id]] : [];
  });
  return [...listed, ...held, pick(told), pick(told)];
}

test('whoever is refused has all that he had, and no bag holds more than its cells', () => {
  const traded = new Set<number>();
  const refused = new Set<number>();
  let role = somebody('');
  for (const [i, id] of Object.keys(replies).map(Number).entries()) {
    if (OTHERS.includes(id)) continue;
    if (i % 10 === 0) role = somebody(String(i));
    const told = QUESTIONS.flatMap((question) => {
      const answer = ask(role, question, { typeList: [] }) as object;
      return Object.values(answer).flatMap((list) => (Array.isArray(list) ? list.map(valuesOf) : []));
    });
    const type = MessageProto.reqProtoMap.get(id);
    const tables = new Set<string>();
    const codes = new Set<number>();
    for (let n = 0; n < (!type ? 2 : traded.has(id) ? MORE : TRIES); n++) {
      const request = type ? fill(type, subjectsFor(role, tables, told)) : null;
      const fillBag = () => {
        role.main.packExpand += role.items.in(BAG).length - (n % 2) - role.sizeOf(BAG);
      };
      fillBag();
      seen.tables.clear();
      let outcome = press(role, id, request);
      for (let given = 0; outcome.lacks && given < 4; given++) {
        role.items.add({ id: outcome.lacks, count: 1e6 });
        fillBag();
        outcome = press(role, id, request);
      }
      for (const table of seen.tables) if (tables.size < TABLES) tables.add(table);

      const { code, lost, gained } = outcome;
      const what = `${id} ${JSON.stringify(request)}, refused with ${code}`;
      if (code) expect(lost, what).toEqual([]);
      else if (lost.length) traded.add(id);
      if (code === BAG_FULL) refused.add(id);
      expect(role.items.in(BAG).length - role.sizeOf(BAG), what).toBeLessThanOrEqual(n % 2);
      // The next one needs a cell of its own.
      for (const item of role.items.in(BAG)) if (gained.includes(item.id)) role.items.setCount(item, 0);
      if (!code || codes.has(code)) continue;
      codes.add(code);
      // Whatever is only kept from now on is there by the second time.
      const before = recordOf(role);
      if (press(role, id, request).code === code) expect(recordOf(role), what).toEqual(before);
    }
  }
  // It does reach them: some less than today.
  expect(traded.size).toBeGreaterThan(50);
  expect(refused.size).toBeGreaterThan(25);
});

/** None, less than none and far too many; names that every object has, and what parts the values of a text. */
const STRANGE: Subject = [-1, 0, 99_999, 2 ** 31 - 1, -(2 ** 31), '__proto__', '-1', '1,2', ' '];
/** Where somebody may be when he asks, and what he may be like. */
const scenes: readonly ((role: Role) => void)[] = [
  () => {},
  ({ main }) => Object.assign(main, { death: 1 }),
  ({ main }) => Object.assign(main, { lv: 1, zslv: 0 }),
  (role) => sandbox.game.world.enter(role, pick(rows('MapData')).id),
];
const HOSTILE = 10;

test('requests that no client sends break nothing, and take nothing from others', () => {
  const [role, other] = [somebody('stranger'), somebody('neighbour')];
  const { death, lv, zslv } = role.main;
  const ids = Object.keys(replies).map(Number);
  for (const id of ids.filter((one) => !OTHERS.includes(one))) {
    const type = MessageProto.reqProtoMap.get(id);
    seen.tables.clear();
    for (const set of scenes) {
      sandbox.game.world.enter(role, '1001', { x: 50, y: 50 });
      Object.assign(role.main, { death, lv, zslv });
      set(role);
      for (let n = 0; n < (type ? HOSTILE : 1); n++) {
        const { id: theirs, main } = other;
        const thing = pick(other.items.in(BAG));
        const his: Subject = [
          theirs,
          main.name,
          main.bpId,
          thing.realId,
          thing.id,
          BAG,
          thing.currentIndexY,
          thing.count,
        ];
        const own = subjectsFor(role, [...seen.tables].slice(0, TABLES), [his]);
        const request = type ? fill(type, dice(2) ? [STRANGE, his] : [STRANGE, ...own]) : null;
        const before = ownedBy(other);
        const cells = Math.max(role.items.in(BAG).length, role.sizeOf(BAG));
        press(role, id, request);
        const what = `${id} ${JSON.stringify(request)}`;
        const after = ownedBy(other);
        expect(
          [...before].filter(([one, count]) => (after.get(one) ?? 0) < count),
          what,
        ).toEqual([]);
        const isSound = (count: number) => Number.isInteger(count) && count >= 0;
        expect(
          [...ownedBy(role)].filter(([, count]) => !isSound(count)),
          what,
        ).toEqual([]);
        expect(role.items.in(BAG).length, what).toBeLessThanOrEqual(cells);
      }
    }
  }
  for (let seconds = 0; seconds < 60; seconds++) sandbox.game.world.step(1000);
});
