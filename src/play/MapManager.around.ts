/** What the server tells of those around the player: who comes, changes, dies and leaves. */

import { NET_ATT } from '../data/attr/NetAtt';
import { NetData } from '../data/attr/NetData';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { PK_RELATION } from '../data/const/combat';
import { AUTOMOVE_TYPE, ThingType } from '../data/const/ThingConst';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { NetDataManager } from '../data/player/NetDataManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { TimeManager } from '../kit/TimeManager';
import { walkAlong } from '../net/movement';
import type {
  AroundMonster,
  AroundPlayer,
  AroundTrap,
  FellItemMsg,
  FellItemResp,
  MonsterMsg,
  PetMsg,
  PlayerMsg,
  ReliveResp,
} from '../net/proto/messages';
import { LayerManager } from '../ui/LayerManager';
import { MapBgLayer } from '../world/map/MapBgLayer';
import type { Thing } from '../world/things/Thing';
import { ThingItem } from '../world/things/ThingItem';
import { ThingManager } from '../world/things/ThingManager';
import type { ThingTrap } from '../world/things/ThingTrap';
import { fighting } from './fighting';
import { MapControl } from './MapControl';
import {
  seenLooks,
  showMapTitle,
  showsMapTitles,
  updateHunHuanEffect,
  updateThingModel,
} from './MapManager.looks';
import {
  bannerValues,
  collectRecord,
  dropRecord,
  fill,
  isGatheredAtOnce,
  monsterRecord,
  petValues,
  trapRecord,
} from './MapManager.records';
import { getPkRelation, isHidden, updatePkRelation } from './MapManager.relations';
import { PickManager } from './PickManager';
import { PickPetManager } from './PickPetManager';
import { PlayerControl } from './PlayerControl';

const { ENEMY } = PK_RELATION;
const events = EventCenter.instance;
/**
 * The instance is looked up at each use, not while the module loads.
 */
const things = () => ThingManager.instance;
const control = () => PlayerControl.getInstance();

// ---- who comes. All that an actor reads when it is made is set before ----

export function addUsers({ playerList }: AroundPlayer): void {
  for (const player of playerList) addUser(player);
  // Announced after the whole list is in, so that listeners who look the ids up find their actors.
  announce(EventType.THING_PLAYER_ADD, playerList);
}

function announce(type: EventType, list: readonly { readonly id: string }[]): void {
  const ids = list.map(({ id }) => id);
  // Listeners are never called with an empty list.
  if (ids.length) events.emit(type, ids);
}

/** The buff of somebody who cannot be seen. */
const INVISIBLE = 'DS_YinShen';

/**
 * The record is completed first: the relation comes from it, hiding follows from the relation, and
 * the model from the looks. Only then is the actor made. Buffs, soul ring and title follow,
 * because they look up the finished actor by its id.
 */
function addUser(player: PlayerMsg): void {
  const data = NetDataManager.createByEyeUser(player);
  const relation = getPkRelation(data);
  fill(data, [
    [NET_ATT.net_pk_relation, relation],
    [NET_ATT.net_hide, isHidden(relation)],
    [NET_ATT.map_show_title, showsMapTitles() ? 1 : 0],
    ...seenLooks(player),
  ]);
  // No notification, since there is no actor yet that could be redrawn; it reads the finished
  // values when it is made.
  updateThingModel(data, false);
  const thing = things().addThing(player.id, data) as Thing;
  rooms.skills.initBuff(player.id, player.buffers);
  updateHunHuanEffect(thing);
  showMapTitle(player.id, player.sixTowerTitle || GameUtils.getMapTitleRes(player.smGroup));
  // The buffs set above decide: somebody invisible is marked as such and is not reported as an
  // enemy, whatever the relation.
  if (thing.buffData.has(INVISIBLE)) thing.setAttValue(NET_ATT.attr_yinshen, 1);
  else if (relation === ENEMY) events.emit(EventType.ADD_ENEMY, thing.getData());
}

export function addMonster({ monsterMsgList }: AroundMonster): void {
  for (const monster of monsterMsgList) {
    // Some are there for certain players only.
    const isSeen = !monster.pars.length || monster.pars.includes(GlobalData.selfId);
    if (isSeen) addOrUpdateMonster(monster);
  }
  announce(EventType.THING_MONSTER_ADD, monsterMsgList);
}

function addOrUpdateMonster(monster: MonsterMsg): void {
  // A monster already here is not made again. Its position, its ability to revive and its banner
  // are refreshed; buffs and way stay as they are.
  const known = things().getThing(monster.id);
  if (known) {
    fill(known.getData(), [
      [NET_ATT.net_x, monster.x],
      [NET_ATT.net_y, monster.y],
      [NET_ATT.net_can_relive, monster.canRelive !== 0],
    ]);
    dealDuoQiZhanMonsterChange(known, monster);
    return;
  }
  const row = ConfigManager.getData(DataFileName.MonsterData, monster.templateId);
  // The template id may belong to a monster or to something to be gathered; the second table is
  // read only when the first has no such row.
  const collect = row ? null : ConfigManager.getData(DataFileName.CollectData, monster.templateId);
  const data = row ? monsterRecord(monster, row) : collect && collectRecord(monster, collect);
  // An id in neither table is logged and skipped, and the rest of the list goes on.
  if (!data) {
    MyLog.log('not exits monster:', monster.templateId);
    return;
  }
  if (collect && isGatheredAtOnce(collect)) MapControl.instance.openTouchCollect();
  const thing = things().addThing(monster.id, data) as Thing;
  dealDuoQiZhanMonsterChange(thing, monster);
  rooms.skills.initBuff(monster.id, monster.buffers);
  // The rest of the way on which it was seen.
  if (row) walkAlong(thing, [monster, ...monster.list]);
  // Enemies that cannot be selected are not reported, so listeners do not get them as possible
  // targets.
  const isEnemy = data.getValue(NET_ATT.net_pk_relation) === ENEMY;
  if (isEnemy && !data.getBoolen(NET_ATT.net_not_selected)) events.emit(EventType.ADD_ENEMY, data);
}

/** The flags of the war for banners look like their owners. */
export function dealDuoQiZhanMonsterChange(thing: Thing, monster: MonsterMsg): void {
  const values = bannerValues(monster);
  // For monsters that are no banner there are no values, and nothing changes.
  if (!values) return;
  for (const [id, value] of values) thing.setAttValue(id, value);
  // Comes after all values are set, so that the redraw reads the complete set and not a mixture of
  // two owners.
  thing.notifyModelChange();
}

/** Those that fell just now fly to their cells. */
export function addDropsItems({ result, list }: FellItemResp): void {
  // Here the result of the whole message decides whether owners are checked, for all drops alike;
  // addDropItem on its own goes by the result of the single drop.
  for (const drop of list) addDropItem(drop, result === 1, true);
}

export function addDropItem(drop: FellItemMsg, checkOwner = drop.result === 1, isAnimated = false): void {
  const known = things().getThingBase(drop.uuId);
  if (known instanceof ThingItem) {
    // The player asked for it and did not get it: here it is again.
    if (!known.isDead()) return;
    // Brings the old item back instead of making a second one under the same id, and announces it
    // again. An item that is still lying there is left alone.
    known.setAttValue(NET_ATT.net_dead, false);
    events.emit(EventType.DROP_ITEM_ADDED, drop.uuId);
    return;
  }
  const data = dropRecord(drop, checkOwner, isAnimated);
  // dropRecord may yield nothing; then no item is made.
  if (data) things().addThing(drop.uuId, data);
}

export function addEyePets(pet: PetMsg): void {
  const known = things().getThing(pet.id);
  // Whoever has that id already is no pet.
  if (known && known.type !== ThingType.THING_FOLLOWER) return;
  const values = petValues(pet);
  // A known pet keeps its actor and gets fresh values; only an unknown one is made, from a new
  // record.
  if (known) {
    fill(known.getData(), values);
    known.updateAttValue(NET_ATT.net_name, known.getData().getString(NET_ATT.net_name));
    known.notifyModelChange();
  } else things().addThing(pet.id, fill(new NetData(), values));
  // Only the player's own pets are registered; those of others are merely shown.
  if (pet.playerId === GlobalData.selfId) PickPetManager.addPickPet(pet.id);
}

/** The pet's time has ended. */
export function updatePickPet({ id }: PetMsg): void {
  PickPetManager.removePickPet(id);
  things().removeThing(id);
}

export function addTraps({ trapList }: AroundTrap): void {
  for (const trap of trapList) {
    const row = ConfigManager.getData(DataFileName.TrapData, trap.templateId);
    // Traps without a row are skipped, and so are those already standing, so a repeated message
    // does not lay a trap twice.
    if (!row || things().getThingBase(trap.id)) continue;
    const thing = things().addThing(trap.id, trapRecord(trap)) as ThingTrap;
    thing.initTrapEffects(row.onAddEffect ?? 0, 0, 0, row.bottomEffect ?? 0, 0, row.bottomEffectLoop ?? 0);
    const size = row.mainAttrScopePars?.[2];
    // A range is drawn only for disType 1, with the first two numbers of the third entry in
    // mainAttrScopePars as its size.
    if (row.disType === 1 && size) thing.initTrapRange(1, size[0]!, size[1]!);
  }
}

// ---- who leaves, dies and comes back to life ----

export function removeThings(ids: readonly string[]): void {
  for (const id of ids) removeThing(id);
}

/**
 * Also copes with ids that no actor has: target, gathering and enemy listeners are still told,
 * while the steps that need the actor are left out.
 */
export function removeThing(id: string): void {
  const player = GlobalData.playerData;
  const thing = things().getThingBase(id);
  // An unknown actor counts as an enemy, so that REMOVE_ENEMY still goes out and nobody keeps an
  // id that is gone.
  const relation = thing ? thing.getAttValue(NET_ATT.net_pk_relation) : ENEMY;
  if (thing) {
    const isPrey = thing.type === ThingType.THING_MONSTER && relation === ENEMY;
    // Has to run before the actor is removed and the target cleared: it needs the last position,
    // and the test needs the target still set.
    if (isPrey && id === player.targetId && player.isAutoFighting) follow(thing.logicX, thing.logicY);
    // The lists of items to pick up and of pets keep ids of their own, which have to go along with
    // the actor.
    if (thing.type === ThingType.THING_ITEM) PickManager.remNeedPickItemById(id);
    else if (thing.type === ThingType.THING_FOLLOWER) PickPetManager.removePickPet(id);
    things().removeThing(id);
  }
  if (id === player.targetId) control().clearTarget();
  fighting.breakCollect(true, id);
  if (relation === ENEMY) events.emit(EventType.REMOVE_ENEMY, id);
}

/** The target of automatic fighting got away: the player looks where it was last seen. Where no way leads, he fights on. */
function follow(x: number, y: number): void {
  const { curMapId } = GlobalData.playerData;
  control().clearTarget();
  control().startAutoMove(curMapId, x, y, AUTOMOVE_TYPE.move_to_pos, { cmd: 'autofight' });
}

/** Seconds until the window is asked for again. */
const AGAIN = 2;

/** The ways back to life. Whoever is dead needs them: a window that did not load is asked for again. */
export function showRevival(killerId = ''): void {
  LayerManager.instance.showDlg(DialogName.ReliveDlg, killerId, () =>
    TimeManager.doOnce(() => {
      // Checked when the time is up, not when the loading failed: whoever has come back to life in
      // the meantime gets no window.
      if (GlobalData.playerData.getNetBoolen(NET_ATT.net_dead)) showRevival(killerId);
    }, AGAIN),
  );
}

/** The delay in seconds. */
export function thingDie(id: string, killerId = '', delay = 0): void {
  // The actor may be unknown here; the target is cleared and the death announced all the same.
  things().getThing(id)?.notifyDead(delay);
  if (GlobalData.playerData.targetId === id) control().clearTarget();
  if (id === GlobalData.selfId) {
    // die gets the killer's template id, or an empty text when the killer is not around; the
    // window gets the killer's own id.
    const killer = things().getThing(killerId)?.getData().getString(NET_ATT.net_template_id);
    control().die(killer ?? '');
    showRevival(killerId);
    fighting.breakCollect(false);
  }
  events.emit(EventType.THING_DEAD, id);
}

/** Stands up at a cell, which may be far from where it fell; below 0 where it lies. */
export function comeBack(thing: Thing, x: number, y: number): void {
  thing.notifyRelive();
  // A cell outside the map, such as -1,-1, leaves the actor where it is.
  if (MapBgLayer.instance?.posIsInMap(x, y)) thing.recorrectPos(thing.dir, x, y);
}

export function thingReliveResp({ id, curHp, maxHp, x, y, group, death }: ReliveResp): void {
  const thing = things().getThing(id);
  if (!thing) return;
  const data = thing.getData();
  // Compared before fill overwrites the old group; afterwards both would be equal and the relation
  // would never be worked out anew.
  const isOnNewSide = data.getString(NET_ATT.net_group) !== group;
  fill(data, [
    [NET_ATT.net_hp, curHp],
    [NET_ATT.net_maxhp, maxHp],
    [NET_ATT.net_x, x],
    [NET_ATT.net_y, y],
    [NET_ATT.net_group, group],
  ]);
  if (isOnNewSide) updatePkRelation(data);
  // The message may also report somebody who is still dead. The values above are kept, but nobody
  // stands up, the window stays and no THING_RELIVE goes out.
  if (death !== 0) {
    thing.notifyDead();
    return;
  }
  comeBack(thing, x, y);
  if (id === GlobalData.selfId) LayerManager.instance.closeDlg(DialogName.ReliveDlg);
  events.emit(EventType.THING_RELIVE, id);
}
