/** What lives and lies on a map: all that the tables name there, bots, and now and then something on the ground. */

import { BANNER, OwnedMonster } from '#src/data/const/ThingConst';
import { PLACES } from '../bosses';
import { rows } from '../tables';
import type { Actor } from './Actor';
import { Bot } from './Bot';
import { OF_EVENT } from './battlefields';
import { BOTS } from './bots';
import { Collectable } from './Collectable';
import { Drop } from './Drop';
import type { GameMap } from './GameMap';
import type { Spot } from './Ground';
import { Hunter } from './Hunter';
import { Lair } from './Lair';
import { Monster } from './Monster';

/** How many of a kind live around each of their places, and after how many milliseconds another one comes. */
const ORDINARY = { count: 4, rest: 15_000 };
const PLANT = { count: 3, rest: 20_000 };
/** What travellers lose where others arrive, and how often. */
const LOST = ['210001', '210005', '280001'];
const LOSS = 25_000;

/** They come with their event. */
const OF_EVENTS: readonly number[] = [OwnedMonster.altar, OwnedMonster.escort, BANNER, OF_EVENT];

export function settle(map: GameMap): void {
  const isHere = ({ mapId, subType }: { mapId: string; subType?: number }) =>
    mapId === map.id && !OF_EVENTS.includes(subType ?? 0);
  for (const row of rows('MonsterData').filter(isHere)) {
    for (const home of spots(row.referPoints)) {
      if (row.mainType === 1) keep(map, home, ORDINARY, () => new Monster(row, home));
      else map.lairs.push(new Lair(map, row, home));
    }
  }
  for (const row of rows('CollectData').filter(isHere)) {
    for (const place of spots(row.mapPoints)) keep(map, place, PLANT, () => new Collectable(row));
  }
  for (const plan of BOTS.filter(isHere)) map.add(new Bot(plan), spots(plan.stops)[0]!);
  bringHunters(map);
  // Whoever plays by himself would leave a battle to fetch it.
  if (!map.row.isSpecial) lose(map);
}

/** On maps of their own few meet a boss alone. */
function bringHunters(map: GameMap): void {
  const { hunters = 0 } = PLACES.find(({ id }) => id === map.id) ?? {};
  const [lair] = map.lairs;
  if (!lair) return;
  const { home, row } = lair;
  for (let i = 0; i < hunters; i++) {
    map.add(new Hunter({ mapId: map.id, lv: row.lv, ...home }, i), map.near(home, 5));
  }
}

const spots = (places: readonly (readonly (number | string)[])[] | null): Spot[] =>
  (places ?? []).map(([x, y]) => ({ x: Number(x), y: Number(y) }));

/** Puts them around a place. Whichever goes is followed by another one. */
function keep(map: GameMap, place: Spot, { count, rest }: typeof ORDINARY, make: () => Actor): void {
  const come = () => {
    const actor = make();
    actor.onGone = () => map.world.after(rest, come);
    map.add(actor, map.near(place, 4));
  };
  for (let i = 0; i < count; i++) come();
}

function lose(map: GameMap): void {
  new Drop(map, map.near(map.entrance(), 8), map.world.pick(LOST), 1);
  map.world.after(LOSS, () => lose(map));
}
