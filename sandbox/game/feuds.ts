/** Whoever strikes the innocent bears a name that others may hunt, and his victims remember him. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { FriendType } from '#src/data/const/social';
import { MsgId } from '#src/net/proto/MsgId';
import { perRole, Role } from '../world';
import { witness } from '../world/deeds';
import { guildOf } from '../world/Guild';
import { relations } from './friends';
import { known } from './people';

const { net_pkvalue, net_chengming } = NET_ATT;
/** Milliseconds for which a blow is held against somebody. */
const MARKED = 60_000;
const GUILT = 20;
const MOST_GUILT = 200;
/** A row of `MsgData`. */
const GUILTY = 90;

const lastBlow = perRole(() => ({ at: 0 }));

/** Battles and wars of guilds are fair, and so is hunting those whose names are marked. */
function isInnocent(victim: Role, by: Role): boolean {
  const foes = guildOf(victim);
  const isFair = by.main.group || by.map.row.trackId || (foes && guildOf(by)?.enemies.has(foes));
  return !isFair && !victim.get(net_pkvalue) && !victim.get(net_chengming);
}

/** Before the blow falls. */
export function assault(by: Role, victim: Role): void {
  if (!isInnocent(victim, by)) return;
  const { world } = by.map;
  lastBlow(by).at = world.now;
  if (by.get(net_chengming)) return;
  by.set(net_chengming, 1);
  const forgive = () => {
    const left = lastBlow(by).at + MARKED - world.now;
    if (left > 0) world.after(left, forgive);
    else by.set(net_chengming, 0);
  };
  forgive();
}

witness((role, deed, id) => {
  const victim = deed === 'slay' && role.session && role.map.actors.get(id);
  if (!(victim instanceof Role) || !isInnocent(victim, role)) return;
  role.set(net_pkvalue, Math.min(MOST_GUILT, role.get(net_pkvalue) + GUILT));
  role.session!.push(MsgId.S2C_103, { id: GUILTY, strs: [victim.main.name, String(GUILT)] });
  relations(victim).enemies.add(role);
  victim.session?.push(MsgId.S2C_156, { ...known(role), type: FriendType.MyEnemy });
});
