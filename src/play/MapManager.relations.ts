/** Friend and foe among the actors. */
import { relationOf } from '../data/attackModes';
import { NET_ATT } from '../data/attr/NetAtt';
import type { NetData } from '../data/attr/NetData';
import { ConfigManager } from '../data/config/ConfigManager';
import { ATTACK_MODE, PK_RELATION } from '../data/const/combat';
import { ThingType } from '../data/const/ThingConst';
import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { textOf } from '../data/text/LanguageConst';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { AREA_SHIFT } from '../world/map/grid';
import { MapBgLayer } from '../world/map/MapBgLayer';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';
import { isLeftAlone } from './leftAlone';

const { FRIEND, ENEMY } = PK_RELATION;
const events = EventCenter.instance;

const ownText = (id: NET_ATT) => GlobalData.playerData.getNetString(id);

/** Of another player; in the player's own attack mode, or in another one. */
export function getPkRelation(data: NetData, mode = GlobalData.playerData.attackMode): PK_RELATION {
  const { level } = GlobalData.playerData;
  const protectedLevel = ConfigManager.getGlobalInt('pkLv');
  if (level <= protectedLevel || data.getNumber(NET_ATT.net_level) <= protectedLevel) return FRIEND;
  return relationOf(mode, ownText, (id) => data.getString(id));
}

/** Why the player cannot strike another one, and what helps; null when he can. */
export function whyNoFoe(data: NetData): string | null {
  const isFoe = (mode?: number) => getPkRelation(data, mode) === ENEMY;
  if (isFoe()) return null;
  const modes = currentMapRow()?.pkmodes ?? [];
  const mode = modes.find(
    (one) => isFoe(one) && (one !== ATTACK_MODE.FAMLIY || ownText(NET_ATT.net_guild_id)),
  );
  return mode === undefined ? '这里不能攻击对方' : `切换到“${textOf(`pc_pkname${mode}`)}”模式才能攻击对方`;
}

const friendIf = (isFriend: boolean) => (isFriend ? FRIEND : ENEMY);
const peacefulGroups = ['wudi_g', 'yewai', 'P'];

export function getMonsterRelation(data: NetData): PK_RELATION {
  const group = data.getString(NET_ATT.net_group);
  if (group) return friendIf(peacefulGroups.includes(group) || group === ownText(NET_ATT.net_group));
  const isOwn = data.getString(NET_ATT.net_owner_id) === GlobalData.selfId;
  return friendIf(isOwn || data.getBoolen(NET_ATT.net_not_selected));
}

/** Whether the player's settings hide another player. */
export function isHidden(relation: PK_RELATION): boolean {
  if (SetManager.isOn(UserConfigConst.blockPlayer)) return true;
  return relation === FRIEND && SetManager.isOn(UserConfigConst.blockPKFriend);
}

/** After something of an actor changed on which relations depend: for the player's own part, the one to everybody. */
export function updatePkRelation(data: NetData, raiseEvents = true): void {
  const type = data.getNumber(NET_ATT.net_type);
  if (type === ThingType.THING_SELF) updateAroundPKRelation();
  const isMonster = type === ThingType.THING_MONSTER;
  if (!isMonster && type !== ThingType.THING_USER) return;
  const before = data.getValue(NET_ATT.net_pk_relation);
  const relation = isMonster ? getMonsterRelation(data) : getPkRelation(data);
  if (relation === before) return;
  const id = data.getString(NET_ATT.net_id);
  const thing = ThingManager.instance.getThing(id);
  thing?.setAttValue(NET_ATT.net_pk_relation, relation);
  if (!isMonster) thing?.setAttValue(NET_ATT.net_hide, isHidden(relation));
  if (!raiseEvents) return;
  if (before === ENEMY) events.emit(EventType.REMOVE_ENEMY, id);
  if (relation === ENEMY) events.emit(EventType.ADD_ENEMY, data);
}

export function updateAroundPKRelation(): void {
  const { instance } = ThingManager;
  for (const player of instance.getThingByType(ThingType.THING_USER)) {
    updatePkRelation(player.getData(), false);
  }
  // What belongs to the player's side is no enemy: an event may name his side only after he has come.
  for (const monster of instance.getThingByType(ThingType.THING_MONSTER)) {
    if (monster.getData().getString(NET_ATT.net_group)) updatePkRelation(monster.getData());
  }
  events.emit(EventType.PK_RELATION_CHANGE);
}

/** By the steps to walk there; `THING_NONE` asks for enemies of any kind, `rows` only for those of the monsters' table. */
export function getNearEnemy(
  kind: ThingType = ThingType.THING_MONSTER,
  rows: readonly string[] | null = null,
): ThingBase | null {
  return nearest(kind, (thing) => !rows || rows.includes(thing.getData().getString(NET_ATT.net_template_id)));
}

/**
 * Whom automatic fighting strikes by itself besides monsters: where the server has formed sides, players of another one,
 * unless their place protects them.
 */
export const isOpponent = (thing: ThingBase): boolean =>
  thing.type === ThingType.THING_USER && ownText(NET_ATT.net_group) !== '' && !isProtected(thing);
export const getNearOpponent = (): ThingBase | null => nearest(ThingType.THING_USER, isOpponent);

/** A player whom nobody can strike where he stands. */
export function isProtected({ type, logicX, logicY }: ThingBase): boolean {
  const map = MapBgLayer.instance;
  if (type !== ThingType.THING_USER || !map) return false;
  return !map.getAreaPk(map.getLogicState(logicX, logicY) >> AREA_SHIFT);
}

function nearest(kind: ThingType, counts: (thing: ThingBase) => boolean): ThingBase | null {
  const { instance } = ThingManager;
  const own = instance.playerThing;
  if (!own) return null;
  let found: ThingBase | null = null;
  let shortest = Number.POSITIVE_INFINITY;
  for (const thing of instance.getAroundThings(kind)) {
    const data = thing.getData();
    if (data.getValue(NET_ATT.net_pk_relation) !== ENEMY) continue;
    if (!counts(thing)) continue;
    if (spared.some((mark) => data.getBoolen(mark)) || isLeftAlone(thing.id)) continue;
    const distance = Math.abs(thing.logicX - own.logicX) + Math.abs(thing.logicY - own.logicY);
    if (distance >= shortest) continue;
    found = thing;
    shortest = distance;
  }
  return found;
}
const spared = [NET_ATT.net_not_selected, NET_ATT.net_bemonster, NET_ATT.attr_yinshen];
