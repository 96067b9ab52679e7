import type { RowOf } from '#src/data/config/rows/index';
import { MsgId } from '#src/net/proto/MsgId';
import { row as rowOf, rows } from '../tables';
import { monsterOf } from './Boss';
import type { GameMap } from './GameMap';
import type { Spot } from './Ground';
import { CORPSE, type Monster } from './Monster';

/** Milliseconds after which a boss is back of whom no list tells; the mightiest take no longer. */
const LONGEST = 120_000;
const MINUTE = 60_000;

/** What players on the maps with this tracker are told as soon as a boss has come, fallen or gone. */
export const whenBossesChange = new Map<string, (map: GameMap) => void>();

/** Where a boss lives. */
export class Lair {
  boss!: Monster;
  /** When he comes back, by the clock of the world. */
  #back = 0;

  /** From 1 on: where one boss comes after the other, how many have fallen. */
  level = 1;

  constructor(
    readonly map: GameMap,
    readonly row: RowOf<'MonsterData'>,
    readonly home: Spot,
  ) {
    this.#wake();
  }

  /** He stays away until somebody calls him. */
  isAbsent = false;
  banish(): void {
    if (this.isAbsent) return;
    this.isAbsent = true;
    this.#sendAway();
  }
  call(): void {
    if (!this.isAbsent) return;
    this.isAbsent = false;
    this.#wake();
  }

  /** Who has fallen lies there for a while. */
  #sendAway(): void {
    const { map, boss } = this;
    if (!boss.isDead) {
      boss.hp = 0;
      map.remove(boss);
    }
    this.#tell();
  }
  #tell(): void {
    const { map } = this;
    if (map.players.size) whenBossesChange.get(map.row.trackId)?.(map);
  }

  get isAwake(): boolean {
    return !this.boss.isDead;
  }
  /** Milliseconds until he is back. */
  get wait(): number {
    return this.isAwake ? 0 : Math.max(0, this.#back - this.map.world.now);
  }

  /** He goes away without a fight, or falls in one; after some time he is back. */
  rest(): void {
    const { map, row } = this;
    const rest = CORPSE + restOf(row);
    this.#back = map.world.now + rest;
    map.world.after(rest, () => {
      if (!this.isAbsent && !this.isAwake) this.#wake();
    });
    this.#sendAway();
  }

  #wake(): void {
    const { map, home } = this;
    const kinds = spawnOf(this.row)?.monConfig.split(',') ?? [];
    const row = rowOf('MonsterData', kinds[this.level - 1] ?? '') ?? this.row;
    const boss = monsterOf(row, home);
    const { onDeath } = boss;
    boss.onDeath = (by) => {
      // First: whoever hears of his end may ask when he is back.
      if (this.level < kinds.length) this.level++;
      this.rest();
      onDeath.call(boss, by);
    };
    this.boss = boss;
    map.add(boss, map.near(home, 2));
    const { x, y } = home;
    map.push(MsgId.S2C_103, { id: 1, strs: [row.id, map.id, map.id, `${x}~${y}`] });
    this.#tell();
  }
}

/** The row of the lists about it. */
const spawnOf = ({ id }: RowOf<'MonsterData'>) =>
  rows('TJBossData').find(({ monConfig }) => monConfig.split(',').includes(id));

/** How a boss of the lists is: 1 awake, 2 away for so many milliseconds, 3 not yet there. Where nobody has been yet, all are awake. */
export function stateOf(
  { maps }: { readonly maps: Iterable<GameMap> },
  { mapId, monConfig }: RowOf<'TJBossData'>,
): { state: number; wait: number; level: number } {
  const map = [...maps].find(({ id }) => id === mapId);
  const lair = map?.lairs.find(({ row }) => monConfig.split(',').includes(row.id));
  const state = lair?.isAbsent ? 3 : lair?.isAwake === false ? 2 : 1;
  return { state, wait: lair?.wait ?? 0, level: lair?.level ?? 1 };
}

function restOf(row: RowOf<'MonsterData'>): number {
  const welfare = rows('FuLiBossData').find(({ monsterIds }) => monsterIds === row.id);
  const minutes = spawnOf(row)?.openTime ?? welfare?.reliveTime;
  return minutes ? minutes * MINUTE : Math.min(row.maxHp, LONGEST);
}
