/** The siege of the imperial city: who holds its inner part at the end has won. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { perWorld, type Role, type World } from '../world';
import type { Actor } from '../world/Actor';
import { battlefields, eventOn } from '../world/battlefields';
import { type Guild, guildOf } from '../world/Guild';
import { type Side, Soldier } from '../world/Soldier';
import { reward } from './cityFund';
import { standing } from './guild';
import { MapEvent } from './MapEvent';
import { announce, playersOf } from './people';
import { handOn } from './wardrobe';

/** The inner city, and where its throne stands. */
const INNER = 2;
const THRONE = { x: 30, y: 24 };
/** Minutes before the end from which on nobody else is let in. */
const CLOSING = 10;
/** A row of `ErrorData`. */
const CLOSED = 412;
/** Rows of `MsgData`. */
const [VICTORY, CONQUEST, NOBODY] = [25, 33, 42];
/** Of the leader and of his people. */
const TITLES = ['gs0001', 'gs0006'] as const;

/** Whoever is first in the inner city holds it, until none of his side is left there. */
export class Siege extends MapEvent {
  protected readonly camp = { x: 30, y: 64 };
  protected readonly news: 890 | 1563 = MsgId.S2C_890;
  /** How its letters begin. */
  protected readonly letter: string = 'siege';
  protected readonly victory: number = VICTORY;
  holder: Side | null = null;

  get #untilClosed(): number {
    return Math.max(0, this.left - this.minutes(CLOSING));
  }

  override admit(role: Role): void {
    super.admit(role);
    if (!this.#untilClosed) throw new Refusal(CLOSED);
  }

  stateFor(role: Role) {
    return {
      time: this.left,
      canUseTime: this.untilStart,
      joinTime: this.stayOf(role),
      bangPaiName: this.holder?.name ?? '',
      map2CloseTime: this.#untilClosed,
    };
  }
  tell(role: Role): void {
    role.session?.push(this.news, this.stateFor(role));
  }

  protected get inside(): Role[] {
    return this.fighters.filter((fighter) => this.map.ground.areaOf(fighter) === INNER);
  }

  protected pulse(): void {
    const sides = this.inside.flatMap((fighter) => this.sideOf(fighter) ?? []);
    if (!sides.length || sides.some(({ id }) => id === this.holder?.id)) return;
    this.holder = sides[0]!;
    this.tellAll();
    this.call(CONQUEST, this.holder.name);
  }

  /** Defenders are slow to return: so the city changes hands. */
  override absenceOf(soldier: Soldier): number {
    return (this.sideOf(soldier)?.id === this.holder?.id ? 2 : 1) * super.absenceOf(soldier);
  }

  protected aim() {
    return this.map.near(THRONE, 10);
  }

  /** The guild that has won. */
  protected get winner(): Side | null {
    return this.holder;
  }

  protected finish(): void {
    const { winner } = this;
    const players = this.attendants();
    const winners = players.filter(({ main }) => main.bpId === winner?.id);
    for (const player of players) {
      const hasWon = winners.includes(player);
      const items = row('GlobalParsData', hasWon ? 'gongsha_item1' : 'gongsha_item2')!.value.split(';');
      const gifts = items.map((item) => item.split(',')).map(([id, count]) => [id!, Number(count)] as const);
      const letter = `${this.letter}${hasWon ? 'Won' : winner ? 'Lost' : 'Drawn'}`;
      this.reward(player, [letter, [winner?.name ?? ''], { items: gifts }]);
    }
    if (winner) announce(this.map.world, this.victory, winner.name);
    else this.call(NOBODY);
    this.crown(winners);
  }

  protected crown(winners: readonly Role[]): void {
    const { winner } = this;
    const { world, actors } = this.map;
    const guilds = [...this.attendants(0).map(guildOf), ...standing(world)];
    const guild = guilds.find((one) => one?.id === winner?.id);
    if (!guild) return;
    const isTheirs = (actor: Actor) => actor instanceof Soldier && actor.main.bpId === guild.id;
    reward(world, winners, [...actors.values()].filter(isTheirs).length);
    enthrone(world, guild);
  }
}
battlefields.set('hd006', { mapId: '6022', Event: Siege, call: 21 });

// ---- who holds the city from one siege to the next ----

const city = perWorld((world) => ({ guild: standing(world)[0]!, count: 1 }));
/** Which may have joined another one since. */
const lordOf = (world: World): Guild => city(world).guild.house;

/** How a character has grown, as its login tells; with it name plates learn whose the city is. */
export const growthOf = ({ growth, map }: Role) => ({
  ...growth,
  gongshaHanghuiId: lordOf(map.world).id,
});

function enthrone(world: World, guild: Guild): void {
  const throne = city(world);
  const isNew = lordOf(world) !== guild;
  throne.count = isNew ? 1 : throne.count + 1;
  handOn(TITLES, throne.guild, guild);
  throne.guild = guild;
  if (isNew) for (const player of playersOf(world)) player.session!.push(MsgId.S2C_3, growthOf(player));
}

/** Of the one that takes place where the player is. */
export function siegeState(role: Role) {
  const event = eventOn(role.map);
  return event instanceof Siege ? event.stateFor(role) : {};
}

export default {
  890: (_request, { role }) => siegeState(role),

  891: (_request, { role }) => {
    const { leader, name } = lordOf(role.map.world);
    const { count } = city(role.map.world);
    return { bangPaiName: name, count, huizhangName: leader.main.name, list: [leader.show()[1] as object] };
  },
} satisfies Replies;
