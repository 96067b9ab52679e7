/** What actors look like: what they wear, what the map and the player's settings hide, and titles of the map. */

import { NET_ATT } from '../data/attr/NetAtt';
import type { NetData } from '../data/attr/NetData';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import type { PK_RELATION } from '../data/const/combat';
import { ThingType } from '../data/const/ThingConst';
import { GameUtils } from '../data/GameUtils';
import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { rowOfLevel } from '../data/player/NetDataManager';
import type { Int2StrMsg, PlayerMsg } from '../net/proto/messages';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import type { Thing } from '../world/things/Thing';
import { ThingManager } from '../world/things/ThingManager';
import { fill, isHiddenMonster, monsterModel, type Values } from './MapManager.records';
import { isHidden } from './MapManager.relations';

// ---- what the map hides ----

const rules = () => currentMapRow()?.shield ?? [];
/** The first rule: 1 hides titles of the map, 2 soul rings. */
export const showsMapTitles = (): boolean => rules()[0] !== 1;
/**
 * Follows from the same single number as the titles, so a map hides one or the other by this rule,
 * not both. Without rules both are shown.
 */
const showsSoulRings = () => rules()[0] !== 2;
/** The second rule: everybody looks the same. */
const showsPlainModels = () => rules()[1] === 2;

// ---- models ----

/** Works out what a player wears to be seen, and draws it. */
export function updateThingModel(data: NetData, notify = true): void {
  // The first case that fits wins: the map's plain look, then a transformation, then the setting
  // that simplifies others, and last what is really worn. The fields ending in _res and the
  // fashion fields are only read; the results go into the fields that are drawn, so calling this
  // again after a change gives the right look.
  const gender = data.getNumber(NET_ATT.net_gender);
  const body = GameUtils.getDefaultModelRes(gender);
  const transformed = data.getNumber(NET_ATT.net_transform_res);
  // What the player's settings hide is about others.
  const isOther = data.getNumber(NET_ATT.net_type) !== ThingType.THING_SELF;
  // Outside the cases below, so the artifact is shown even with a plain or transformed body.
  data.setValue(NET_ATT.net_fabao, data.getNumber(NET_ATT.net_fabao_res));
  if (showsPlainModels()) wear(data, body, 0);
  else if (transformed > 0) wear(data, transformed, 0);
  else if (isOther && SetManager.isOn(UserConfigConst.otherUserSimple))
    wear(data, body, GameUtils.getDefaultWeaponRes());
  else {
    // Fashion goes before cloth, and cloth before the bare body of the gender: with no fashion and
    // a cloth of 5001 the result is 5001. A missing weapon stays 0.
    const cloth = fashion(data, NET_ATT.net_fashion_cloth) || data.getNumber(NET_ATT.net_cloth_res) || body;
    const weapon = fashion(data, NET_ATT.net_fashion_weapon) || data.getNumber(NET_ATT.net_weapon_res);
    // Must come before the mount and wing below, because it sets them to 0.
    wear(data, cloth, weapon);
    data.setValue(NET_ATT.net_mount_down, data.getNumber(NET_ATT.net_mount_down_res));
    data.setValue(NET_ATT.net_mount_up, data.getNumber(NET_ATT.net_mount_up_res));
    // The setting hides the wings of others only; the player keeps his own.
    const hidesWing = isOther && SetManager.isOn(UserConfigConst.shieldWing);
    data.setValue(NET_ATT.net_wing, hidesWing ? 0 : data.getNumber(NET_ATT.net_wing_res));
  }
  // Callers that have not made the actor yet pass false; an id without an actor is passed over.
  if (notify) ThingManager.instance.getThing(data.getString(NET_ATT.net_id))?.notifyModelChange();
}

/** Without wings and mount. */
function wear(data: NetData, cloth: number, weapon: number): void {
  fill(data, [
    [NET_ATT.net_cloth, cloth],
    [NET_ATT.net_weapon, weapon],
    [NET_ATT.net_wing, 0],
    [NET_ATT.net_mount_down, 0],
    [NET_ATT.net_mount_up, 0],
  ]);
}

function fashion(data: NetData, id: NET_ATT): number {
  const worn = data.getString(id);
  // '0' needs a test of its own, since as a text it counts as true. Both it and an empty text mean
  // that no fashion is worn.
  if (!worn || worn === '0') return 0;
  return GameUtils.getFashionShowId(worn, data.getNumber(NET_ATT.net_gender));
}

export function updateHunHuanEffect({ id }: { readonly id: string }): void {
  const thing = ThingManager.instance.getThing(id);
  if (!thing) return;
  const level = thing.getData().getNumber(NET_ATT.attr_hunhuan_lv);
  // The setting spares the player's own ring; the rule of the map in the next line hides
  // everybody's.
  const isBlocked = id !== GlobalData.selfId && SetManager.isOn(UserConfigConst.shieldHunhuan);
  const row = isBlocked || !showsSoulRings() ? null : ConfigManager.getSoulRing(level);
  // One name for the effect at every level, so removal finds it whatever the level was. A level
  // without a row or resource takes the ring away.
  if (row?.huanHuanRes) thing.addEffect(SOUL_RING, row.huanHuanRes, row.zOrder);
  else thing.removeEffect(SOUL_RING);
}
const SOUL_RING = 'hunhuaneffect';

/** An empty id means the player; an empty title takes the old one away. */
export function showMapTitle(id: string, title: string): void {
  ThingManager.instance.getThing(id || GlobalData.selfId)?.setAttValue(NET_ATT.net_map_title, title);
}

/** A resource of 0 gives the actor its own shape back. */
export function doUserTranserform(id: string, resId: number): void {
  const thing = ThingManager.instance.getThing(id);
  if (!thing) return;
  // Stored before the model is worked out, because updateThingModel reads it from the record.
  thing.setAttValue(NET_ATT.net_transform_res, resId);
  updateThingModel(thing.getData());
}

// ---- the appearance lines of others, by their levels ----

const modelOf = (table: DataFileName, level: number): number =>
  level > 0 ? Number(rowOfLevel(table, level)?.res || 0) : 0;

const wing = (level: number): Values => [[NET_ATT.net_wing_res, modelOf(DataFileName.WingData, level)]];
const artifact = (level: number): Values => [[NET_ATT.net_fabao_res, modelOf(DataFileName.FaBaoData, level)]];
const footprint = (level: number): Values => [[NET_ATT.net_foot, modelOf(DataFileName.ZuJiData, level)]];
/**
 * Unlike the other looks, level 0 is looked up too. The resource is a pair, first the lower part
 * and then the upper; a missing row or entry gives 0.
 */
const mount = (level: number): Values => {
  // Those who have just begun may ride already.
  const res = rowOfLevel(DataFileName.ZuoQiData, level)?.res;
  return [
    [NET_ATT.net_mount_down_res, Number(res?.[0] || 0)],
    [NET_ATT.net_mount_up_res, Number(res?.[1] || 0)],
  ];
};

export const seenLooks = (player: PlayerMsg): Values => [
  ...wing(player.chibangHuanhuaLv),
  ...artifact(player.faBaoHuanHuaLv),
  ...footprint(player.zujiHuanhuaLv),
  ...mount(player.zuoQiHuanHuaLv),
];

/**
 * Turns one of the looks above into a handler for a message that carries a player's id and new
 * level, so the four lines differ only in the fields they touch.
 */
const change =
  (look: (level: number) => Values) =>
  ({ strValue: id, intValue2: level }: Int2StrMsg): void => {
    const data = ThingManager.instance.getThing(id)?.getData();
    const values = look(level);
    // Players who are not around are skipped, and so are values that are already there, which
    // saves a redraw. The inner id is the field and hides the player's id outside.
    if (!data || values.every(([id, value]) => data.getNumber(id) === value)) return;
    updateThingModel(fill(data, values));
  };
export const updateOtherWing = change(wing);
export const updateOtherFaBao = change(artifact);
export const updateOtherZuJi = change(footprint);
export const updateOtherZuoQi = change(mount);

// ---- settings that hide ----

const players = (change: (player: Thing) => void) => () => {
  for (const player of ThingManager.instance.getThingByType(ThingType.THING_USER)) change(player);
};
/**
 * Works the hiding out anew from each player's stored relation, so the same function serves for
 * switching on and off and for both settings that use it.
 */
const hidePlayers = players((player) => {
  const relation = player.getAttValue(NET_ATT.net_pk_relation, 0) as PK_RELATION;
  player.setAttValue(NET_ATT.net_hide, isHidden(relation));
});
/**
 * The only handler that goes by the value itself: 1 hides the pets, 0 shows them. The player's own
 * pets and those without an owner are left alone.
 */
const hideOthersPets = (value: number): void => {
  for (const pet of ThingManager.instance.getThingByType(ThingType.THING_FOLLOWER)) {
    const owner = pet.getData().getString(NET_ATT.net_owner_id);
    if (owner && owner !== GlobalData.selfId) pet.setAttValue(NET_ATT.net_hide, value > 0);
  }
};

/**
 * Actors whose template is not among the monsters, such as things to gather, are passed over, so
 * the handlers can rely on the row.
 */
const monsters = (change: (monster: Thing, row: RowOf<'MonsterData'>, ownerId: string) => void) => () => {
  for (const monster of ThingManager.instance.getThingByType(ThingType.THING_MONSTER)) {
    const data = monster.getData();
    const row = ConfigManager.getData(DataFileName.MonsterData, data.getString(NET_ATT.net_template_id));
    if (row) change(monster, row, data.getString(NET_ATT.net_owner_id));
  }
};
const hideMonsters = monsters((monster, row, ownerId) =>
  monster.setAttValue(NET_ATT.net_hide, isHiddenMonster(row, ownerId)),
);
const simplifyMonsters = monsters((monster, row, ownerId) => {
  const data = monster.getData();
  const model = monsterModel(row, ownerId);
  // Monsters that already have the right model are not redrawn.
  if (data.getNumber(NET_ATT.net_cloth) === model) return;
  data.setValue(NET_ATT.net_cloth, model);
  monster.notifyModelChange();
});

/**
 * Settings may share a handler, because it works out the whole state anew. Those for wings and
 * soul rings read SetManager and not the value passed, so the setting has to be stored before
 * handleThingBodyShow is called.
 */
const bySetting = new Map<string, (value: number) => void>([
  [UserConfigConst.blockPlayer, hidePlayers],
  [UserConfigConst.blockPKFriend, hidePlayers],
  [UserConfigConst.shieldHunhuan, players(updateHunHuanEffect)],
  [UserConfigConst.shieldWing, players((player) => updateThingModel(player.getData()))],
  [UserConfigConst.blockPickPet, hideOthersPets],
  [UserConfigConst.blockSummoner, hideMonsters],
  [UserConfigConst.blockBoss, hideMonsters],
  [UserConfigConst.blockRareBoss, hideMonsters],
  [UserConfigConst.monsterSimple, simplifyMonsters],
]);

/** A setting has changed: the actors that it concerns are hidden or shown at once. */
export function handleThingBodyShow(key: string, value: unknown): void {
  // Keys without an entry do nothing. Number turns true into 1 and false into 0.
  bySetting.get(key)?.(Number(value));
}
