/** Forty players and sixty monsters around the own character, as a server would tell of them. */

import type { Point } from '#engine';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { Attack_Result } from '#src/data/const/combat';
import type { DIR } from '#src/data/const/ThingConst';
import { GlobalData } from '#src/data/player/GlobalData';
import { MESSAGE, MOVEMENT } from '#src/net/frame';
import { encode, type MessageClass, type Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import {
  AroundMonster,
  AroundPlayer,
  type MonsterMsg,
  type PlayerMsg,
  ReleaseSkillResp,
  type Actor as Struck,
  UpdateBuffResp,
} from '#src/net/proto/messages';
import { ThingUtils } from '#src/world/map/ThingUtils';

/**
 * Just the sum with MONSTERS is used, as the number of cells. The split comes from i % 5 in the
 * constructor, which makes 40 of 100 players.
 */
const PLAYERS = 40;
const MONSTERS = 60;
/** Life of a monster, which falls after some forty blows. */
const LIFE = 4000;
const BLOW = 100;
/** Milliseconds: between two blows, from a monster's death to the next one's coming, of a buff, and from step to step. */
const PACE = { player: 1000, monster: 2000 };
const REST = 1500;
const BUFF = 3000;
const STEP = 2000;
const BUFFS = ['45101', '45102', '45103', '45104', '45105', '45106'];
/** The usual attack, a strike at all around, and one from afar, by job. */
const SKILLS = [
  [10_000_001, 10_020_001, 10_010_001],
  [11_000_001, 11_010_001, 11_020_001],
  [12_000_001, 12_010_001, 12_030_001],
] as const;

type Frame = readonly [id: number, body: Uint8Array, type: number];
interface News {
  readonly frames: readonly Frame[];
  readonly target: string;
}

/**
 * The id of a monster changes when the next one takes its place, but the object stays, so the
 * lists of foes remain valid. next is the time of the coming blow on the battle's clock.
 */
interface Fighter {
  id: string;
  readonly isPlayer: boolean;
  readonly job: number;
  readonly life: number;
  cell: Point;
  hp: number;
  foes: Fighter[];
  next: number;
}

/**
 * Runs on a clock of its own that moves only in next(). Blows, steps and delayed events gather
 * frames in #frames, and each call of next() hands over what has gathered.
 */
export class Battle {
  #now = 0;
  /**
   * Must not be 0, from which #random() would give nothing but zeros.
   */
  #seed = 7;
  #count = 0;
  #frames: Frame[] = [];
  readonly #later: { readonly at: number; readonly run: () => void }[] = [];
  readonly #own: Fighter;
  readonly #fighters: Fighter[];

  constructor(here: Point) {
    const { selfId, playerData } = GlobalData;
    const life = playerData.getNetNumber(NET_ATT.net_maxhp);
    // The id made up by #fighter() is replaced by the one that the client knows, and its real life
    // counts instead of LIFE.
    this.#own = { ...this.#fighter(here, true, playerData.job), id: selfId, life, hp: life };
    const cells = around(here).slice(0, PLAYERS + MONSTERS);
    // Three of five are monsters, also among those next to the own character.
    this.#fighters = cells.map((cell, i) => this.#fighter(cell, i % 5 > 2, i % 3));
    const all = [this.#own, ...this.#fighters];
    for (const fighter of all) {
      const near = ({ cell }: Fighter) => distance(cell, fighter.cell);
      // filter() makes a new array, so the sorting below leaves the order of all untouched.
      const foes = all.filter(({ isPlayer }) => isPlayer !== fighter.isPlayer);
      fighter.foes = foes.sort((a, b) => near(a) - near(b)).slice(0, 4);
    }
    const [players, monsters] = [true, false].map((kind) =>
      this.#fighters.filter((one) => one.isPlayer === kind),
    );
    // These wait in #frames until the first next(), so everybody is announced before the first
    // blow.
    this.#tell(MsgId.S2C_23, AroundPlayer, { playerList: players!.map(playerMsg) });
    this.#tell(MsgId.S2C_24, AroundMonster, { monsterMsgList: monsters!.map(monsterMsg) });
    // Each player sets off at a random moment within the first STEP, so that they do not all walk
    // in the same frame.
    for (const player of players!) this.#after(this.#random(STEP), () => this.#step(player, 2));
  }

  #fighter(cell: Point, isPlayer: boolean, job: number): Fighter {
    const id = `${isPlayer ? 'p' : 'm'}${++this.#count}`;
    return { id, isPlayer, job, life: LIFE, hp: LIFE, cell, foes: [], next: this.#random(PACE.monster) };
  }

  /** What the server tells in the next milliseconds, and whom the own character strikes. */
  next(ms: number): News {
    this.#now += ms;
    for (const fighter of [this.#own, ...this.#fighters]) {
      // The fallen do not strike until #replace() gives them life again.
      if (fighter.next > this.#now || fighter.hp <= 0) continue;
      // Counted from now, not from the planned time: a blow planned for 1000 but dealt at 1016 is
      // followed by one at 2016, and a long pause is not made up for.
      fighter.next = this.#now + PACE[fighter.isPlayer ? 'player' : 'monster'];
      this.#strike(fighter);
    }
    // Picked out before anything runs, as each run may add to #later.
    const due = this.#later.filter(({ at }) => at <= this.#now);
    for (const one of due) {
      this.#later.splice(this.#later.indexOf(one), 1);
      one.run();
    }
    const frames = this.#frames;
    // A new array, so the one handed over does not change any more.
    this.#frames = [];
    return { frames, target: this.#own.foes.find(({ hp }) => hp > 0)?.id ?? '' };
  }

  #strike(by: Fighter): void {
    const chance = this.#random(10);
    // Of the ten chances of a player, six are the usual attack, three the strike at all around and
    // one the attack from afar. Monsters have just the first, but draw a number all the same.
    const kind = !by.isPlayer || chance < 6 ? 0 : chance < 9 ? 1 : 2;
    const alive = by.foes.filter(({ hp }) => hp > 0);
    // The own character hits all its living foes with each kind of attack; others do so with kind
    // 1 alone.
    const struck = kind === 1 || by === this.#own ? alive : alive.slice(0, 1);
    if (!struck[0]) return;
    const { x: targetX, y: targetY } = struck[0].cell;
    this.#tell(MsgId.S2C_371, ReleaseSkillResp, {
      id: by.id,
      skillId: SKILLS[by.isPlayer ? by.job : 0]![kind],
      source: 0,
      targetX,
      targetY,
      dir: ThingUtils.getLogicPosDir(by.cell.x, by.cell.y, targetX, targetY),
      actors: struck.map((foe) => this.#hurt(foe)),
    });
    if (kind === 2) this.#curse(struck[0]);
  }

  #hurt(foe: Fighter): Plain<Struck> {
    // Of 20 numbers, 0 is a miss, 1 and 2 are critical and the other 17 plain hits. A critical
    // blow takes no more life than a plain one.
    const luck = this.#random(20);
    const attackResult = luck > 2 ? Attack_Result.SUCCESS : luck ? Attack_Result.CRIT : Attack_Result.MISS;
    if (!luck) return { id: foe.id, attackResult, curHp: -1, neili: -1 };
    foe.hp -= BLOW + this.#random(BLOW / 2);
    // Players are healed in time.
    if (foe.isPlayer && foe.hp < foe.life / 2) foe.hp = foe.life;
    // hp itself may fall below 0, while the client is told 0.
    const curHp = Math.max(foe.hp, 0);
    // The fallen are left out of later strikes, so one death brings one replacement.
    if (!curHp) this.#after(REST, () => this.#replace(foe));
    return { id: foe.id, status: 1, attackResult, curHp, neili: -1, death: curHp ? 0 : 1 };
  }

  #replace(fallen: Fighter): void {
    // The new monster keeps the cell and the job of the fallen one.
    Object.assign(fallen, { id: `m${++this.#count}`, hp: LIFE });
    this.#tell(MsgId.S2C_24, AroundMonster, { monsterMsgList: [monsterMsg(fallen)] });
  }

  /**
   * Takes the id at this moment, so the end of the buff goes to the one who got it, even if
   * another monster has taken its place since.
   */
  #curse({ id: bearId }: Fighter): void {
    const templateId = BUFFS[this.#random(BUFFS.length)]!;
    const told = (layer: number) =>
      this.#tell(MsgId.S2C_381, UpdateBuffResp, {
        bearId,
        buffers: [{ uuid: `${bearId}-${templateId}`, templateId, layer, lastTime: BUFF }],
      });
    told(1);
    this.#after(BUFF, () => told(0));
  }

  /** To the cell beside, and back the next time. */
  #step(player: Fighter, dir: DIR): void {
    player.cell = ThingUtils.getOffsetPosByDir(player.cell, dir);
    const id = new TextEncoder().encode(player.id);
    // Seven bytes follow the id: a zero, the direction, two each for x and y, and a last zero. For
    // "p12" the direction is byte 4, x starts at 5 and y at 7.
    const body = new Uint8Array(id.length + 7);
    body.set(id);
    const view = new DataView(body.buffer, id.length + 1);
    view.setUint8(0, dir);
    view.setInt16(1, player.cell.x, true);
    view.setInt16(3, player.cell.y, true);
    this.#frames.push([184, body, MOVEMENT]);
    // Four of eight directions further is the opposite: 2 becomes 6, then 2 again.
    this.#after(STEP, () => this.#step(player, ((dir + 4) % 8) as DIR));
  }

  #tell<T>(id: number, type: MessageClass<T>, values: Plain<T>): void {
    // Encoded at once, so the frame keeps the values of this moment even if a fighter changes
    // before it is handed over.
    this.#frames.push([id, encode(type, values), MESSAGE]);
  }
  #after(ms: number, run: () => void): void {
    // Runs in the first next() whose clock has reached the time, which may be somewhat later.
    this.#later.push({ at: this.#now + ms, run });
  }
  /** The same in every run. */
  #random(below: number): number {
    // The first seed is 7 * 48271 = 337897, which gives 1897 below 2000. Products stay far under
    // 2^53, so they are exact.
    this.#seed = (this.#seed * 48271) % 2147483647;
    return this.#seed % below;
  }
}

/**
 * A diagonal step counts as one: from (0, 0) to (3, 2) it is 3.
 */
const distance = (a: Point, b: Point) => Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));

/** Every second cell, the nearest first. */
function around({ x, y }: Point): Point[] {
  const cells: Point[] = [];
  // Of 15 by 19 cells, this pattern leaves 142 without the middle, enough for the 100 fighters.
  for (let dy = -7; dy <= 7; dy++) {
    for (let dx = -9; dx <= 9; dx++)
      if ((dx + dy) % 2 === 0 && (dx || dy)) cells.push({ x: x + dx, y: y + dy });
  }
  return cells.sort((a, b) => distance(a, { x, y }) - distance(b, { x, y }));
}

const playerMsg = ({ id, job, cell }: Fighter, i: number): Plain<PlayerMsg> => ({
  id,
  name: `侠客${i}`,
  serverId: 1,
  vocation: job,
  sex: i % 2,
  lv: 60 + i,
  moveSpeed: 100,
  curX: cell.x,
  curY: cell.y,
  curHp: LIFE,
  maxHp: LIFE,
  curMp: 100,
  maxMp: 100,
  bpId: `${i % 3}`,
  bpName: ['凌霄阁', '血煞盟', '沧浪门'][i % 3]!,
  curYiFu: ['E4011', 'E3011', 'E2011'][i % 3]!,
  curWuQi: ['E4001', 'E3002', 'E2003'][i % 3]!,
  titleList: i % 4 ? [] : [{ strValue: '1001', intValue: 1 }],
});

/**
 * Tells full life, which holds as monsters are announced just at the start and right after
 * #replace() has restored them.
 */
const monsterMsg = ({ id, job, cell }: Fighter): Plain<MonsterMsg> => ({
  id,
  templateId: 2001 + job,
  x: cell.x,
  y: cell.y,
  dir: 4,
  moveSpeed: 100,
  curHp: LIFE,
  maxHp: LIFE,
});
