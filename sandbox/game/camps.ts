/** Immortals against demons. Whoever falls comes over to the other side; the king of the demons hides among all. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { row } from '../tables';
import { Role } from '../world';
import { witness } from '../world/deeds';
import type { Fighter } from '../world/Fighter';
import { everySecond, type GameMap } from '../world/GameMap';
import { distance } from '../world/Ground';
import { Hunter } from '../world/Hunter';
import { award } from './mail';
import { forget, lend } from './skills';

const TRACKER = 'ShenmoTrack';
const Camp = { none: 0, demon: 1, immortal: 2, king: 3, hero: 4 } as const;
/** Milliseconds: without demons before their king shows himself, of a battle, and until the next. */
const [PEACE, LENGTH, PAUSE] = [12_000, 240_000, 20_000];
const BOTS = 6;
const SCORE = { common: 10, king: 50 } as const;
/** What those who stand alone add to their strength. */
const MIGHT: Readonly<Record<number, number>> = { [Camp.king]: 1, [Camp.hero]: 2 };
/** Skills of those who stand alone, for as long as they do. */
const ARTS: Readonly<Record<number, readonly string[]>> = {
  [Camp.king]: ['14021001', '14022001', '14023001'],
  [Camp.hero]: ['14031001', '14032001', '14033001'],
};
const REWARDS = [1000, 700, 500, 300, 200].map((count, i) => ({
  rank: i + 1,
  itemList: [
    { strValue: '280601', intValue: count },
    { strValue: '280401', intValue: count },
    ...(i < 3 ? [{ strValue: '310002', intValue: 3 - i }] : []),
  ],
}));

/** A row of `MsgData`, and one of `ActivityData`. */
const [OVER, EVENT] = [46, 'hd_xianmo'];

interface Battle {
  readonly begins: number;
  /** When there were demons last. */
  calm: number;
  readonly scores: Map<Role, number>;
}
const battles = new WeakMap<GameMap, Battle>();

const everybody = (map: GameMap): Role[] => [...map.actors.values()].filter((actor) => actor instanceof Role);
/** Whoever keeps to the safe place at the entrance decides nothing. */
const fighters = (map: GameMap): Role[] => everybody(map).filter((role) => map.ground.isArena(role));
const isDemon = ({ camp }: Role) => camp === Camp.demon || camp === Camp.king;

/** What it makes of him, before anybody hears of it. */
function become(role: Role, camp: number): void {
  for (const art of ARTS[role.camp] ?? []) forget(role, art);
  role.camp = camp;
  role.courage = MIGHT[camp] ?? 0;
  if (role.isPlayed) lend(role, ARTS[camp] ?? [], LENGTH);
}

function join(role: Role, camp: number): void {
  if (role.camp === camp) return;
  become(role, camp);
  role.set(NET_ATT.net_group, camp ? (isDemon(role) ? 'demons' : 'immortals') : '');
  role.map.push(MsgId.S2C_1452, { intValue: camp, strValue: role.id });
}

/** The last of the immortals becomes a hero, until he has company again. */
function balance(map: GameMap): void {
  const all = fighters(map);
  const immortals = all.filter((role) => !isDemon(role));
  const [last] = immortals;
  if (immortals.length === 1 && all.length > 3) join(last!, Camp.hero);
  else for (const role of immortals) if (role.camp === Camp.hero) join(role, Camp.immortal);
}

/** Fights whoever stands on the other side. */
class Partisan extends Hunter {
  protected override mayFight(foe: Fighter): boolean {
    return foe instanceof Role && foe.main.group !== this.main.group && this.map.ground.isArena(foe);
  }
  protected override notice(): Fighter | null {
    const foes = fighters(this.map).filter((role) => !role.isDead && this.mayFight(role));
    return foes.sort((a, b) => distance(a, this) - distance(b, this))[0] ?? null;
  }
}

function ranking({ scores }: Battle): [role: Role, score: number][] {
  return [...scores].sort(([, a], [, b]) => b - a);
}

/** Of its clock players hear with each battle. */
function begin(map: GameMap, pause = 0): Battle {
  const { now } = map.world;
  const begins = now + pause;
  const battle = { begins, calm: begins, scores: new Map() };
  battles.set(map, battle);
  map.push(MsgId.S2C_1451, panel(map));
  return battle;
}

function populate(map: GameMap): void {
  const [x, y] = map.row.hangupPoints![0]! as [number, number];
  for (let i = 0; i < BOTS; i++) {
    map.add(new Partisan({ mapId: map.id, lv: 80, x, y }, i), map.near({ x, y }, 5));
  }
}

/** Until the next one nobody has a side, also who is out of the game. */
function finish(map: GameMap, battle: Battle): void {
  const winners = fighters(map).every(isDemon) ? '魔族' : '仙族';
  const list = ranking(battle).map(([role]) => role);
  const { name } = row('ActivityData', EVENT)!;
  const tell = (role: Role, gain: string) =>
    role.session?.push(MsgId.S2C_103, { id: OVER, strs: [winners, gain, `${PAUSE / 1000}`] });
  for (const [i, role] of list.entries()) {
    if (!role.isPlayed) continue;
    const { itemList } = REWARDS[Math.min(i, REWARDS.length - 1)]!;
    const items = itemList.map(({ strValue, intValue }) => [strValue, intValue] as const);
    const isPaid = award(role, name, ['camps', [i + 1], { items }]);
    tell(role, `你名列第${i + 1}，${isPaid ? '奖励已寄到邮箱' : '今日奖励已满'}`);
  }
  for (const role of map.players) {
    if (!list.includes(role)) tell(role, '你没有得分，没有奖励');
  }
  for (const role of new Set([...everybody(map), ...map.guests])) join(role, Camp.none);
}

everySecond.set(TRACKER, (map) => {
  const { now } = map.world;
  let battle = battles.get(map);
  if (!battle) {
    populate(map);
    battle = begin(map);
  }
  const all = fighters(map);
  const isOn = now >= battle.begins;
  // It is over as soon as one side is.
  if (isOn && (all.every(isDemon) || now > battle.begins + LENGTH)) {
    finish(map, battle);
    battle = begin(map, PAUSE);
  } else if (isOn) {
    for (const role of all) if (!role.camp) join(role, Camp.immortal);
    const alive = all.filter((role) => !role.isDead);
    if (alive.some(isDemon)) battle.calm = now;
    else if (alive.length && now > battle.calm + PEACE) {
      // The last one is out of the game.
      for (const role of map.guests) if (role.camp === Camp.king) join(role, Camp.none);
      join(map.world.pick(alive), Camp.king);
    }
  }
  const list = ranking(battle);
  const names = list.map(([{ main }, intValue]) => ({ strValue: main.name, intValue }));
  for (const role of map.players) {
    const place = list.findIndex(([one]) => one === role);
    role.session!.push(MsgId.S2C_1453, { list: names.slice(0, 10) });
    role.session!.push(MsgId.S2C_1454, { intValue: place + 1, intValue2: list[place]?.[1] ?? 0 });
  }
});

// Elsewhere there are no sides.
witness((role, deed) => {
  if (deed === 'enter' && role.camp && role.map.row.trackId !== TRACKER) become(role, Camp.none);
});

witness((role, deed, id) => {
  const battle = deed === 'slay' && battles.get(role.map);
  const victim = battle && role.map.actors.get(id);
  if (!victim) return;
  const fallen = victim as Role;
  const worth = fallen.camp === Camp.king ? SCORE.king : SCORE.common;
  battle.scores.set(role, (battle.scores.get(role) ?? 0) + worth);
  join(fallen, fallen.camp === Camp.king || !isDemon(fallen) ? Camp.demon : Camp.immortal);
  balance(role.map);
});

const panel = (map: GameMap) => {
  const { now } = map.world;
  return { time: Math.max(0, (battles.get(map)?.begins ?? now) + LENGTH - now), rewardList: REWARDS };
};

export default {
  1451: (_request, { role }) => {
    // He hears at once on which side the others are.
    for (const { id, camp } of everybody(role.map)) {
      if (camp) role.session?.push(MsgId.S2C_1452, { intValue: camp, strValue: id });
    }
    return panel(role.map);
  },
} satisfies Replies;
