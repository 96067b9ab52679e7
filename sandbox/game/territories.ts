/** The war for four territories. Whoever strikes an altar last takes it, and with all its altars the territory. */
import type { RowOf } from '#src/data/config/rows/index';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perWorld, Role } from '../world';
import type { Shown } from '../world/Actor';
import { battlefields, eventOn } from '../world/battlefields';
import { hurt, lasting, SHIELD, showCast } from '../world/blows';
import type { Fighter } from '../world/Fighter';
import { distance, type Spot } from '../world/Ground';
import { Monster } from '../world/Monster';
import type { Side, Soldier } from '../world/Soldier';
import { eventFor, MapEvent } from './MapEvent';
import type { Prize } from './mail';
import { announce } from './people';

const AREAS = [1, 2, 3, 4];
/** It opens later. */
const MIDST = 1;
/** Minutes until then, unless all others are taken before. */
const OPENING = 15;
/** Honour, every so many seconds; each territory multiplies it. */
const [HONOUR, PACE] = [30, 10];
const [WORTH, WORTH_OF_MIDST] = [1.3, 1.5];
/** Milliseconds until a fallen altar burns for its new owner, and without a blow until one heals. */
const [REBUILT, PEACE] = [4000, 6000];
/** Cells around an altar in which its rites work. */
const REACH = 7;
/** A row of `ErrorData`, and two of `MsgData`. */
const [FAILED, CONQUEST, NOBODY] = [1, 35, 44];
const HEALING = '45106';
/** The side of monsters whom clients do not offer to attack. */
const NOBODYS_FOE = 'wudi_g';

/** What altars do for their owners, by the skill. */
const rites: Readonly<Record<string, (altar: Altar, by: Role) => void>> = {
  160010(altar, by) {
    for (const friend of altar.around(by, true)) lasting(by, friend, HEALING, 8, -5);
  },
  160020(altar, by) {
    for (const friend of altar.around(by, true)) friend.bear(SHIELD, 15);
  },
  160030(altar, by) {
    // The blows are struck first, as the cast that is shown carries their results.
    const actors = altar.around(by, false).map((foe) => ({ ...hurt(foe, foe.maxHp / 4, by), status: 1 }));
    showCast(by, { skillId: 11_020_001, dir: by.dir, targetX: altar.x, targetY: altar.y, actors });
  },
};

/**
 * An altar keeps its side for life. A change of owner means a new object in its place, whose
 * cooldowns and time of the last blow start afresh.
 */
class Altar extends Monster {
  #lastBlow = 0;
  /** When each rite is ready again. */
  readonly #ready = new Map<string, number>();

  constructor(
    readonly war: TerritoryWar,
    readonly holding: RowOf<'JitanData'>,
    readonly side: Side | null,
  ) {
    // The monster has the same id as the altar's own row, and the first of its points, given as
    // text, is where it stands.
    const kind = row('MonsterData', holding.id)!;
    const [x, y] = kind.referPoints![0]!;
    super(kind, { x: Number(x), y: Number(y) });
  }

  override show(): Shown {
    const [, monster] = super.show() as Extract<Shown, readonly [24, unknown]>;
    const { id = '', name = '' } = this.side ?? {};
    // While the area is closed, the group is the one that clients don't offer to attack. The
    // answer depends on isOpen at the moment of showing, which is why the altars of the midst are
    // rebuilt when it opens.
    const group = this.war.isOpen(this.holding.areaid) ? id : NOBODYS_FOE;
    return [24, { ...monster, targetId: id, targetName: name, group }];
  }

  override act(): void {
    // With the last blow at 10000, the altar is whole again at the first act from 16000 on.
    // Healing is complete, not gradual.
    if (this.isDead || this.hp === this.maxHp || this.map.world.now < this.#lastBlow + PEACE) return;
    this.hp = this.maxHp;
    this.tellLife();
  }

  /**
   * The war must be running, the area open, and the role in a guild other than the owner's. An
   * altar without an owner is open to any guild.
   */
  override isPreyOf(role: Role): boolean {
    const isOpen = this.war.isRunning && this.war.isOpen(this.holding.areaid);
    return isOpen && !!role.main.bpId && role.main.bpId !== this.side?.id;
  }
  override belongs() {
    return { ...super.belongs(), name: this.side?.name ?? '无归属' };
  }
  /** However strong the blow is. */
  override feel(): number {
    return 1;
  }
  override onStruck(): void {
    this.#lastBlow = this.map.world.now;
  }
  override onDeath(by: Fighter): void {
    if (by instanceof Role) this.war.take(this, by);
  }

  /** Friends or enemies of somebody who are near. */
  around(by: Role, areFriends: boolean): Role[] {
    return [...this.map.actors.values()].filter(
      (actor): actor is Role =>
        actor instanceof Role &&
        !actor.isDead &&
        distance(actor, this) <= REACH &&
        (areFriends ? actor.main.bpId === by.main.bpId : this.war.areEnemies(by, actor)),
    );
  }

  get cooling() {
    const { now } = this.map.world;
    // The seconds are rounded up, so 1200 ms are shown as 2. A rite whose time ends right now is
    // left out, as perform accepts it at that same moment.
    return [...this.#ready].flatMap(([strValue2, end]) =>
      end > now ? { strValue: this.row.id, strValue2, intValue: Math.ceil((end - now) / 1000) } : [],
    );
  }

  perform(by: Role, skill: string): void {
    const { skillid, cdtime } = this.holding;
    const { now } = this.map.world;
    // The position in `skillid` is also the position of its cooldown in `cdtime`, in milliseconds,
    // so both lists must run in parallel.
    const at = skillid?.indexOf(skill) ?? -1;
    const isReady = (this.#ready.get(skill) ?? 0) <= now;
    // He may stand up to 14 cells away, though the rite itself works within 7 of the altar, so he
    // can be out of its reach himself.
    const isHis = by.main.bpId === this.side?.id && !by.isDead && distance(by, this) <= 2 * REACH;
    if (at < 0 || !isReady || !isHis) throw new Refusal(FAILED);
    this.#ready.set(skill, now + cdtime![at]!);
    // The first six characters of the skill choose the rite. One without an entry in `rites` does
    // nothing, but its cooldown has begun.
    rites[skill.slice(0, 6)]?.(this, by);
  }
}

/** Who holds the territories from one war to the next. */
const holders = perWorld(
  () =>
    new Map<number, Side>([
      [2, { id: '凌霄阁', name: '凌霄阁' }],
      [3, { id: '血煞盟', name: '血煞盟' }],
    ]),
);

class TerritoryWar extends MapEvent {
  protected readonly camp = { x: 10, y: 50 };
  protected override readonly barrier = 0;
  readonly #altars = new Map<string, Altar>();
  readonly #honour = new Map<Role, number>();
  #isMidstOpen = false;

  protected override prepare(): void {
    // A war begins with all altars unowned, whoever held the territories after the last one.
    for (const holding of rows('JitanData')) this.#build(holding, null);
  }
  override close(): void {
    for (const altar of this.#altars.values()) this.map.remove(altar);
    super.close();
  }

  #build(holding: RowOf<'JitanData'>, side: Side | null): void {
    const altar = new Altar(this, holding, side);
    this.#altars.set(holding.id, altar);
    this.map.add(altar, altar.home);
  }

  /**
   * The entry in `#altars` now points to the new object, and by that take can tell an altar that
   * has been replaced.
   */
  #rebuild(altar: Altar, side: Side | null): void {
    this.map.remove(altar);
    this.#build(altar.holding, side);
  }

  altar(id: string): Altar | undefined {
    return this.#altars.get(id);
  }
  #altarsOf(area: number): Altar[] {
    return [...this.#altars.values()].filter(({ holding }) => holding.areaid === area);
  }
  isOpen(area: number): boolean {
    return area !== MIDST || this.#isMidstOpen;
  }
  /** Who has all its altars. */
  #holderOf(area: number): Side | null {
    // The first altar is compared with the others by the id of its side. One that belongs to
    // somebody else, or to nobody, is enough for null, as is an area without altars.
    const [first, ...others] = this.#altarsOf(area);
    const side = first?.side ?? null;
    return others.every((altar) => altar.side?.id === side?.id) ? side : null;
  }

  /**
   * The side is read at once, the altar changes hands after REBUILT. Until then the fallen one
   * stays in `#altars` with its old side and still counts for its former owner.
   */
  take(altar: Altar, by: Role): void {
    const side = this.sideOf(by);
    this.map.world.after(REBUILT, () => {
      // In those four seconds the war may have given way on this map, or the altar may have been
      // replaced; then nothing must be built.
      if (eventOn(this.map) !== this || this.#altars.get(altar.holding.id) !== altar) return;
      this.#rebuild(altar, side);
      this.tellAll();
    });
  }

  tell(role: Role): void {
    role.session?.push(MsgId.S2C_2102, this.stateFor(role));
  }
  stateFor(role: Role) {
    return {
      time: Math.ceil(this.left / 1000),
      honorNum: this.#honour.get(role) ?? 0,
      dataMsg: AREAS.map((area) => ({
        intValue: area,
        intValue2: Number(this.isRunning && this.isOpen(area)),
        strValue2: this.#holderOf(area)?.name ?? '',
      })),
      jitanMsg: [...this.#altars.values()].map(({ holding, side }) => ({
        strValue: holding.id,
        strValue3: side?.name ?? '',
      })),
    };
  }

  protected pulse(seconds: number): void {
    const others = [...this.#altars.values()].filter(({ holding }) => holding.areaid !== MIDST);
    // The other altars need some owner, not the same one, for the midst to open early.
    const isTime = seconds * 1000 >= this.minutes(OPENING) || others.every(({ side }) => side);
    if (isTime && !this.#isMidstOpen) {
      // The flag comes before the rebuilding, because the new altars ask isOpen when they are
      // shown.
      this.#isMidstOpen = true;
      // Now they are enemies.
      for (const altar of this.#altarsOf(MIDST)) this.#rebuild(altar, null);
      this.tellAll();
    }
    if (seconds % PACE) return;
    for (const player of this.map.players) {
      const held = AREAS.filter((area) => this.#holderOf(area)?.id === player.main.bpId);
      // The factors multiply: 30 without a territory, 39 with one ordinary one, 50.7 with two,
      // paid as 51, and 98.865 with all four, paid as 99.
      const worth = held.reduce((sum, area) => sum * (area === MIDST ? WORTH_OF_MIDST : WORTH), HONOUR);
      player.earn({ honour: Math.round(worth) });
      this.#honour.set(player, (this.#honour.get(player) ?? 0) + Math.round(worth));
      this.tell(player);
    }
  }

  protected aim(soldier: Soldier): Spot {
    const prey = [...this.#altars.values()].filter((altar) => !altar.isDead && altar.isPreyOf(soldier));
    // Picking one of the two nearest keeps soldiers from all running to the same altar. If a
    // single one can be attacked, it is taken; if none, any altar serves as the goal. The sort
    // works on a filtered copy and leaves `#altars` alone.
    const [near, next] = prey.sort((a, b) => distance(a, soldier) - distance(b, soldier));
    const altar = near && this.map.world.pick([near, next ?? near]);
    return this.map.near(altar ?? this.map.world.pick([...this.#altars.values()]), 2);
  }
  override areEnemies(one: Role, other: Fighter): boolean {
    return other instanceof Altar ? other.isPreyOf(one) : super.areEnemies(one, other);
  }
  override nearestEnemy(soldier: Soldier, steps: number): Fighter | null {
    // Fighters come first, and altars count within half the distance: with 12 steps, up to 6 cells
    // away. Of several, the first in the order of `#altars` is taken, not the nearest.
    const altars = [...this.#altars.values()].filter(
      (altar) => !altar.isDead && altar.isPreyOf(soldier) && distance(altar, soldier) <= steps / 2,
    );
    return super.nearestEnemy(soldier, steps) ?? altars[0] ?? null;
  }

  protected finish(): void {
    const { world } = this.map;
    const last = holders(world);
    // Emptied first, so a territory that nobody holds completely at the end becomes vacant even if
    // it had a holder before. The prizes below read this map, so it must be filled by then.
    last.clear();
    for (const area of AREAS) {
      const holder = this.#holderOf(area);
      if (!holder) continue;
      last.set(area, holder);
      announce(world, CONQUEST, holder.name, String(area));
    }
    if (!last.size) this.call(NOBODY);
    for (const player of this.attendants()) {
      const held = AREAS.filter((area) => last.get(area)?.id === player.main.bpId);
      // One prize per territory, so a guild that holds several gets several.
      const prizes = held.map(
        (area): Prize => [
          `territory${area}`,
          [],
          { items: [[area === MIDST ? '251403' : '251402', 10]], gold: 100 },
        ],
      );
      if (prizes.length) this.reward(player, ...prizes);
    }
  }
  protected override readonly noGain = '本帮没有占领领土，没有奖励';
}
battlefields.set('hd_ltzd', { mapId: '6081', Event: TerritoryWar, call: 22 });

const war = (role: Role) => eventFor(role, TerritoryWar);
/**
 * An id that isn't among the altars of this war is refused here, so the handlers below can rely on
 * getting one.
 */
function altar(role: Role, id: string): Altar {
  const found = war(role).altar(id);
  if (!found) throw new Refusal(FAILED);
  return found;
}

export default {
  // This reads what the last finished war has left and needs no war to be going on, unlike 2102,
  // which asks the event itself.
  2101: (_request, { role }) => ({
    dataMsg: AREAS.map((area) => ({
      intValue: area,
      strValue: 's1',
      strValue2: holders(role.map.world).get(area)?.name ?? '',
    })),
  }),
  2102: (_request, { role }) => war(role).stateFor(role),

  2103: ({ strValue: id, strValue2: skill }, { role }) => {
    const place = altar(role, id);
    place.perform(role, skill);
    // The list is made after perform, so it already holds the cooldown of the rite just begun.
    role.session?.push(MsgId.S2C_2104, { list: place.cooling });
    return null;
  },
  2104: ({ strValue: id }, { role }) => ({ list: altar(role, id).cooling }),
} satisfies Replies;
