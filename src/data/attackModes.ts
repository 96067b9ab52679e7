/** Whom an attack mode allows to strike. Client and server read it here: whoever is shown as an enemy can be hurt. */
import { NET_ATT } from './attr/NetAtt';
import { ATTACK_MODE, PK_RELATION } from './const/combat';

const { FRIEND, ENEMY, NEUTRAL } = PK_RELATION;

/** Gives an attribute of a player as text; empty when he has none. */
type Read = (id: NET_ATT) => string;
type Rule = (own: Read, other: Read) => PK_RELATION;

/** The same guild or team; whoever has none has no friends. */
const together =
  (id: NET_ATT): Rule =>
  (own, other) =>
    own(id) !== '' && own(id) === other(id) ? FRIEND : ENEMY;
/** The same server or alliance; those without any belong together. */
const alike =
  (id: NET_ATT): Rule =>
  (own, other) =>
    own(id) === other(id) ? FRIEND : ENEMY;
const everybody: Rule = () => ENEMY;

const rules: Readonly<Partial<Record<number, Rule>>> = {
  [ATTACK_MODE.GOODBAD]: (_own, other) =>
    Number(other(NET_ATT.net_pkvalue)) > 0 || Number(other(NET_ATT.net_chengming)) !== 0 ? ENEMY : NEUTRAL,
  [ATTACK_MODE.FAMLIY]: together(NET_ATT.net_guild_id),
  [ATTACK_MODE.SP_FAMILY]: together(NET_ATT.net_guild_id),
  [ATTACK_MODE.SP_FAMILY_12]: together(NET_ATT.net_guild_id),
  [ATTACK_MODE.TEAM]: together(NET_ATT.net_teamid),
  [ATTACK_MODE.ALL]: everybody,
  [ATTACK_MODE.SP_ALL]: everybody,
  [ATTACK_MODE.SP_KILL]: everybody,
  [ATTACK_MODE.LIANMENG]: alike(NET_ATT.attr_kf_lm_id),
  [ATTACK_MODE.SERVER]: alike(NET_ATT.net_serverid),
};

/** What another player is to somebody. Sides that the server has formed count before his own choice. */
export function relationOf(mode: number, own: Read, other: Read): PK_RELATION {
  const side = own(NET_ATT.net_group);
  if (side) return side === other(NET_ATT.net_group) ? FRIEND : ENEMY;
  return rules[mode]?.(own, other) ?? NEUTRAL;
}
