/** The floors of the eight trigrams: how often one may win there, and what the guild's helpers do. The beasts' mountain closes after some time. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal, SILENT } from '../Refusal';
import { row } from '../tables';
import { perDay, perRole, type Role } from '../world';
import { whenFallen } from '../world/Boss';
import { witness } from '../world/deeds';
import type { GameMap } from '../world/GameMap';
import { guildOf } from '../world/Guild';
import { whenBossesChange } from '../world/Lair';
import { ofMap } from './bossLists';
import { doors, limitStay } from './maps';
import { callFriends, helpersOf, isCalled } from './welfareBoss';

/** Rows of `ErrorData`. */
const [NO_GUILD, NOT_ALLOWED, NO_TRIES, SOLD_OUT] = [325, 402, 1302, 1303];
const FLOORS = ['6231', '6232', '6233'];
/** Up to the cliff one comes from the mountain. */
const [MOUNTAIN, CLIFF] = ['6221', '6222'];
const DAILY = { fights: 5, helps: 5, sales: 3 } as const;
const visits = perRole(() => ({ end: 0 }));
/** Seconds that a visit to the beasts lasts. */
const VISIT = 600;

const setting = (key: string) => Number(row('GlobalParsData', key)!.value);
const todayOf = perDay((role) => {
  role.set(NET_ATT.baguaboss_canbuycount, DAILY.sales);
  return { fights: DAILY.fights as number, helps: DAILY.helps as number };
});

/** Tries that were paid for last until they are used. */
const bought = perRole(() => ({ fights: 0 }));
const fightsOf = (role: Role) => todayOf(role).fights + bought(role).fights;

function tell(role: Role): void {
  const { helps } = todayOf(role);
  const awake = role.map.lairs.filter(({ isAwake }) => isAwake).length;
  role.session?.push(MsgId.S2C_2078, { intValue: fightsOf(role), intValue2: helps, intValue3: awake });
}
const tellAll = ({ players }: GameMap) => {
  for (const role of players) tell(role);
};
whenBossesChange.set('BaguaTrack', tellAll);

// Whoever enters the mountain gives his token away.
doors.set(MOUNTAIN, (role) => role.take('225003'));
doors.set(CLIFF, ({ map }) => {
  if (map.id !== MOUNTAIN) throw new Refusal(NOT_ALLOWED);
});
for (const floor of FLOORS) {
  doors.set(floor, (role) => {
    if (fightsOf(role) <= 0 && !isCalled(role, floor)) throw new Refusal(NO_TRIES);
  });
}
whenFallen((boss) => {
  const { map, owner } = boss;
  if (!FLOORS.includes(map.id)) return;
  if (owner?.session && fightsOf(owner) > 0)
    (todayOf(owner).fights > 0 ? todayOf(owner) : bought(owner)).fights--;
  for (const role of helpersOf(boss)) {
    if (todayOf(role).helps <= 0) continue;
    todayOf(role).helps--;
    role.earn({ honour: setting('kuafubossCanReward') });
  }
  tellAll(map);
});
witness((role, deed, mapId) => {
  if (deed === 'enter' && row('MapData', mapId)?.trackId === 'ShengShouBossTrack') {
    visits(role).end = role.map.world.now + VISIT * 1000;
    limitStay(role, VISIT * 1000);
  }
});

export default {
  /** The list of beasts asks for other maps, too; whoever is there hears how long he may stay. */
  2501: ({ strValue: mapId }, { role }) => {
    const left = Math.ceil((visits(role).end - role.map.world.now) / 1000);
    if (mapId === role.map.id && left > 0) role.session?.push(MsgId.S2C_2504, { intValue: left });
    return ofMap(role, mapId);
  },

  2077: (_request, { role }) => {
    tell(role);
    return null;
  },
  2079: (_request, { role }) => {
    // A new day sells as much again.
    todayOf(role);
    const left = role.get(NET_ATT.baguaboss_canbuycount);
    if (left <= 0) throw new Refusal(SOLD_OUT);
    role.pay({ gold: setting('kuafubossCanBuyGold') });
    role.set(NET_ATT.baguaboss_canbuycount, left - 1);
    bought(role).fights += setting('kuafubossCanBuy');
    tell(role);
    return null;
  },
  2080: (_request, { role }) => {
    if (!guildOf(role)) throw new Refusal(NO_GUILD);
    if (!FLOORS.includes(role.map.id)) throw new Refusal(SILENT);
    callFriends(role);
    return null;
  },
} satisfies Replies;
