/** Red packets: members of a guild hand out diamonds, in portions for whoever comes first. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { newId, perDay, perRole, type Role, type World } from '../world';
import { type Guild, guildOf, welcomes } from '../world/Guild';
import { own } from './guild';
import { botsOf, inform, whileHere } from './people';

/** Rows of `ErrorData`. */
const [FAILED, NO_GUILD, GONE] = [1, 325, 336];
/** A row of `MsgData`. */
const RETURNED = 100;
/** Portions of one that comes as an item. */
const [FEWEST, MOST] = [10, 50];
/** Milliseconds: what is left then goes back; how often somebody thinks of sending one; before the first grab. */
const DAY = 86_400_000;
/**
 * The first wait after a player comes, then the pause between two thoughts of a bot: 30 seconds
 * and ten minutes.
 */
const [FIRST, MOOD] = [30_000, 600_000];
/**
 * Milliseconds between the grabs of two bots: the first in the list tries after 4 seconds, the
 * second after 8.
 */
const THOUGHT = 4000;
/**
 * Packets from bots in a day, counted for each player and not for the guild.
 */
const PRESENTS = 5;

/**
 * An emptied packet stays in the list of its guild, so that its takers can still be looked up,
 * until its day is over.
 */
interface Packet {
  readonly id: string;
  readonly sender: Role;
  /**
   * Those still to be had. They are taken from the front, and their sum is what is left.
   */
  readonly portions: number[];
  /** Of what is left. They stay bound, whoever gets them. */
  bound: number;
  /**
   * Who got how much, in the order of grabbing. It also keeps anybody from grabbing twice.
   */
  readonly taken: Map<Role, number>;
}

const waiting = new WeakMap<Guild, Packet[]>();
const today = perDay(() => ({ packets: 0, diamonds: 0, presents: 0 }));
/** How many he could still grab when he heard of it last. */
const known = perRole(() => ({ count: 0 }));
const limit = (name: string) => Number(row('FamilyConstData', `redBag${name}`)!.value);

/** The latest first. */
function packetsOf(guild: Guild): Packet[] {
  const packets = waiting.get(guild) ?? [];
  waiting.set(guild, packets);
  return packets;
}

/**
 * The number counts from the oldest: of three packets the first in the list is 3 and the last is
 * 1. It shifts when an old one goes, so requests name the id.
 */
const seenBy = (role: Role) => (packet: Packet, i: number, all: readonly Packet[]) => ({
  strValue: packet.id,
  strValue2: String(all.length - i),
  strValue3: packet.sender.main.name,
  intValue: packet.taken.has(role) ? 1 : 0,
  intValue2: packet.taken.get(role) ?? 0,
});

/**
 * Pushes only when the number has changed. It is noted even if nobody is connected, which is why
 * `greet` sets it back to 0 first.
 */
function tellCount(role: Role, packets: readonly Packet[]): void {
  const { length: count } = packets.filter(({ portions, taken }) => portions.length && !taken.has(role));
  if (count === known(role).count) return;
  known(role).count = count;
  role.session?.push(MsgId.S2C_593, { intValue: count });
}

/**
 * To be called after each change of a packet. The list is built for each member, since it says
 * what he himself has taken.
 */
function tell(guild: Guild): void {
  const packets = packetsOf(guild);
  for (const role of guild.members) {
    role.session?.push(MsgId.S2C_579, { list: packets.map(seenBy(role)) });
    tellCount(role, packets);
  }
}

/** Each gets one diamond at least, and none more than twice his fair share. */
function split(diamonds: number, count: number, world: World | null): number[] {
  let rest = diamonds;
  return Array.from({ length: count }, (_, i) => {
    const others = count - i - 1;
    const fair = Math.floor(rest / (others + 1));
    const share = others ? 1 + (world ? world.random(2 * fair - 1) : fair - 1) : rest;
    rest -= share;
    return share;
  });
}

/**
 * Only puts the packet into the list: nobody is told, no bot is called and no timer ends it.
 * `prepare` relies on that; otherwise use `send`.
 */
function pack(guild: Guild, sender: Role, count: number, diamonds: number, bound = 0): Packet {
  const portions = split(diamonds, count, sender.map?.world ?? null);
  const packet = { id: newId(), sender, portions, bound, taken: new Map<Role, number>() };
  packetsOf(guild).unshift(packet);
  return packet;
}

function send(guild: Guild, sender: Role, count: number, diamonds: number, bound = 0): void {
  const packet = pack(guild, sender, count, diamonds, bound);
  tell(guild);
  const { world } = sender.map;
  for (const [i, bot] of botsOf(world).entries()) {
    if (guildOf(bot) !== guild || bot === sender) continue;
    world.after(THOUGHT * (i + 1), () => {
      // Asked when the time has come and not before, as others may have emptied the packet by
      // then.
      if (packet.portions.length && grab(packet, bot)) tell(guild);
    });
  }
  world.after(DAY, () => {
    // Taking the portions out first leaves nothing to grab. The sender gets back what was not
    // taken, bound as far as `bound` still reaches.
    const left = packet.portions.splice(0).reduce((sum, one) => sum + one, 0);
    packetsOf(guild).splice(packetsOf(guild).indexOf(packet), 1);
    give(packet, sender, left);
    if (left) inform(sender, RETURNED, String(left));
    tell(guild);
  });
}

/** One that lay ready in a bag: only how many share it is left to say. */
export function handOut(role: Role, count: number, diamonds: number): void {
  const guild = guildOf(role);
  if (!guild) throw new Refusal(NO_GUILD);
  if (!Number.isInteger(count) || count < FEWEST || count > MOST) throw new Refusal(FAILED);
  send(guild, role, count, diamonds, diamonds);
}

/**
 * Bound diamonds go first. Of 300 with 200 bound, a portion of 250 brings 200 bound and 50 free
 * ones, and the 50 that remain are free.
 */
function give(packet: Packet, role: Role, diamonds: number): void {
  const bindGold = Math.min(packet.bound, diamonds);
  packet.bound -= bindGold;
  role.earn({ bindGold, gold: diamonds - bindGold });
}

/**
 * The caller makes sure that a portion is left and that this role has none yet.
 */
function grab(packet: Packet, role: Role): number {
  const diamonds = packet.portions.shift()!;
  packet.taken.set(role, diamonds);
  give(packet, role, diamonds);
  return diamonds;
}

function find(guild: Guild, id: string): Packet {
  const packet = packetsOf(guild).find((one) => one.id === id);
  if (!packet) throw new Refusal(GONE);
  return packet;
}

export default {
  575: (_request, session) => {
    const { role } = session;
    const { packets, diamonds } = today(role);
    return {
      redPacketList: packetsOf(own(session)).map(seenBy(role)),
      todayReciveCount: packets,
      todayReciveGold: diamonds,
    };
  },

  576: ({ intValue: count, intValue2: diamonds }, session) => {
    const guild = own(session);
    // Both limits are included. `split` needs a diamond for each portion, so the least sum in the
    // table must not be below the highest count.
    const fits = (value: number, least: string, most: string) =>
      Number.isInteger(value) && value >= limit(least) && value <= limit(most);
    if (!fits(count, 'MinCount', 'MaxCount') || !fits(diamonds, 'GoldMin', 'GoldMax'))
      throw new Refusal(FAILED);
    const { role } = session;
    const free = role.get(NET_ATT.attr_gold);
    role.pay({ gold: diamonds });
    // What did not come out of `attr_gold` was bound: if 100 are paid and it falls from 70 to 0,
    // 30 stay bound in the packet.
    send(guild, role, count, diamonds, diamonds - (free - role.get(NET_ATT.attr_gold)));
  },

  578: ({ strValue: id }, session) => {
    const { portions, taken } = find(own(session), id);
    return {
      remainGold: portions.reduce((sum, one) => sum + one, 0),
      receivedList: [...taken].map(([{ main }, intValue]) => ({ strValue: main.name, intValue })),
    };
  },

  580: ({ strValue: id }, session) => {
    const guild = own(session);
    const { role } = session;
    const packet = find(guild, id);
    // Too late and already served get the same answer. Both must be ruled out before `grab`.
    if (!packet.portions.length || packet.taken.has(role)) throw new Refusal(GONE);
    const sum = today(role);
    sum.packets++;
    sum.diamonds += grab(packet, role);
    tell(guild);
    return { intValue3: sum.packets, intValue4: sum.diamonds };
  },
} satisfies Replies;

/**
 * Whoever has just come knows of nothing: from 0, any number but 0 is pushed to him.
 */
function greet(role: Role, guild: Guild): void {
  known(role).count = 0;
  tellCount(role, packetsOf(guild));
}
welcomes.push(greet);

/** Now and then one of the bots is generous, so often a day: nobody lives on it. */
export function presence(role: Role, isHere: boolean): void {
  if (!isHere) return;
  const guild = guildOf(role);
  if (guild) greet(role, guild);
  whileHere(role, FIRST, () => {
    // Looked up again each time, since he may have changed or left his guild in the meantime.
    const guild = guildOf(role);
    const bot = guild && botsOf(role.map.world).find((one) => guildOf(one) === guild);
    // Only when he has had a portion of every packet in the list. One that he missed holds this up
    // until it is removed; an empty list does not.
    if (bot && today(role).presents < PRESENTS && packetsOf(guild).every(({ taken }) => taken.has(role))) {
      today(role).presents++;
      send(guild, bot, 10, 288, 288);
    }
    return MOOD;
  });
}

/** Some have been sent already where somebody has something in every window. */
export function prepare(role: Role): void {
  const guild = guildOf(role);
  if (!guild) return;
  const [, vice, elder, other, member] = guild.members;
  for (const [sender, count, diamonds, takers] of [
    [other, 10, 100, [role, vice, member]],
    [elder, 20, 600, []],
    [vice, 12, 888, [elder]],
  ] as const) {
    if (!sender) continue;
    const packet = pack(guild, sender, count, diamonds);
    // Only noted as taken: nobody is paid for these portions.
    for (const taker of takers) if (taker) packet.taken.set(taker, packet.portions.shift()!);
  }
  // New packets go to the front, so the last is the one packed first, where this role took the
  // first portion. His totals for today have to match it.
  Object.assign(today(role), { packets: 1, diamonds: packetsOf(guild).at(-1)!.taken.get(role) });
}
