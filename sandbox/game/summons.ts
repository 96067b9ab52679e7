/** Members of a guild call each other to where they stand. */
import { MsgId } from '#src/net/proto/MsgId';
import { Refusal } from '../Refusal';
import { perRole, type Role } from '../world';
import { distance, type Spot } from '../world/Ground';
import { guildOf } from '../world/Guild';
import { botsOf, whileHere } from './people';

/** A row of `ErrorData`. */
const LAPSED = 337;
/** Milliseconds: how long a call can be answered, between two calls of the bots, and between two looks at how they fare. */
const [LIFE, PAUSE, LOOK] = [60_000, 180_000, 2000];

/** Cells. */
const NEAR = 12;

const calls = perRole(() => new Map<string, number>());
const keyOf = (mapId: string, place: string) => `${mapId}:${place}`;

/** Those who are here hear it. */
export function call(by: Role, members: readonly Role[]): void {
  const { main, map, x, y } = by;
  const place = `${x},${y}`;
  for (const other of members) {
    if (other === by || !other.session) continue;
    calls(other).set(keyOf(map.id, place), map.world.now + LIFE);
    other.session.push(MsgId.S2C_1845, { strValue: main.name, strValue2: map.id, strValue3: place });
  }
}

/** To where somebody has called the player, once. */
export function answer(role: Role, mapId: string, place: string, go: (to: Spot) => void): void {
  const { world } = role.map;
  const until = calls(role).get(keyOf(mapId, place)) ?? 0;
  if (until < world.now) throw new Refusal(LAPSED);
  const [x, y] = place.split(',').map(Number);
  go(world.map(mapId)!.near({ x: x!, y: y! }, 2));
  calls(role).delete(keyOf(mapId, place));
}

export function presence(role: Role, isHere: boolean): void {
  if (!isHere) return;
  whileHere(role, LOOK, () => {
    const guild = guildOf(role);
    const bots = botsOf(role.map.world);
    const needy = guild && bots.find((bot) => guildOf(bot) === guild && isInNeed(bot, role));
    if (needy) call(needy, [role]);
    return needy ? PAUSE : LOOK;
  });
}

/** Somebody strikes him where players are about, and the player is not beside him already. */
function isInNeed(bot: Role, role: Role): boolean {
  const isNear = bot.map === role.map && distance(bot, role) <= NEAR;
  return !bot.isDead && bot.hp < bot.maxHp / 2 && bot.map.players.size > 0 && !isNear;
}
