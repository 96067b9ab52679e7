/** Turns what the server tells of monsters, drops, pets and traps into the attributes of an actor. */

import { NET_ATT } from '../data/attr/NetAtt';
import { type AttValue, NetData } from '../data/attr/NetData';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { PK_RELATION } from '../data/const/combat';
import { BANNER, DIR, OwnedMonster, SIMPLE_MONSTER, ThingType } from '../data/const/ThingConst';
import { GameUtils } from '../data/GameUtils';
import { itemColor, itemIcon, itemRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { rowOfLevel } from '../data/player/NetDataManager';
import type { FellItemMsg, MonsterMsg, PetMsg, TrapMsg } from '../net/proto/messages';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { getMonsterRelation } from './MapManager.relations';

/**
 * A list and not a map, because order counts: `fill` writes the pairs one after another.
 */
export type Values = readonly (readonly [id: NET_ATT, value: AttValue])[];

/**
 * Changes the record it is given and hands the same one back, so a new `NetData` can be made,
 * filled and returned in one expression. Attributes that are not in the list stay as they were,
 * which lets `nameOwner` lay a few pairs over a finished record.
 */
export function fill(data: NetData, values: Values): NetData {
  for (const [id, value] of values) data.setValue<number>(id, value);
  return data;
}

const ownGuild = () => GlobalData.playerData.getNetString(NET_ATT.net_guild_id);
/**
 * The test for an empty id comes first because a player without a guild would otherwise match
 * everything that belongs to no guild.
 */
const belongsToOwnGuild = (guildId: string) => guildId !== '' && guildId === ownGuild();

const SUMMONED = 888;
/** Gathered in passing. */
const GATHERED_AT_ONCE = 995;

/**
 * Shared by `monsterRecord` and `collectRecord`. The speed comes in hundredths, so 100 becomes 1.
 * `targetId` is stored as the owner, but what it names depends on the row: it is compared with the
 * player's id for summoned ones, and with his guild for altars and escorts.
 */
const common = (monster: MonsterMsg): Values => [
  [NET_ATT.net_id, monster.id],
  [NET_ATT.net_template_id, monster.templateId],
  [NET_ATT.net_x, monster.x],
  [NET_ATT.net_y, monster.y],
  [NET_ATT.net_dir, monster.dir],
  [NET_ATT.net_speed, monster.moveSpeed / 100],
  [NET_ATT.net_hp, monster.curHp],
  [NET_ATT.net_maxhp, monster.maxHp],
  [NET_ATT.net_dead, monster.death === 1],
  [NET_ATT.net_wing, 0],
  [NET_ATT.net_group, monster.group],
  [NET_ATT.net_can_relive, monster.canRelive !== 0],
  [NET_ATT.net_owner_id, monster.targetId],
];

export function monsterRecord(monster: MonsterMsg, row: RowOf<'MonsterData'>): NetData {
  const data = fill(new NetData(), [
    ...common(monster),
    [NET_ATT.net_type, ThingType.THING_MONSTER],
    [NET_ATT.net_cloth, monsterModel(row, monster.targetId)],
    [NET_ATT.net_job, row.profession ?? -1],
    [NET_ATT.net_monster_type, row.mainType],
    [NET_ATT.net_monster_quality, row.quality],
    [NET_ATT.net_title, row.title],
    [NET_ATT.net_weapon, row.weaponId ?? 0],
    [NET_ATT.net_level, row.lv],
    [NET_ATT.net_name, row.name],
    [NET_ATT.net_name_color, row.nameColor],
    [NET_ATT.net_collecttime, -1],
    [NET_ATT.net_hide, isHiddenMonster(row, monster.targetId)],
  ]);
  // Only a pair is used, the lower part first and the upper one second. With any other length both
  // attributes stay unset.
  if (row.mountRes?.length === 2) {
    data.setValue(NET_ATT.net_mount_down, row.mountRes[0]!);
    data.setValue(NET_ATT.net_mount_up, row.mountRes[1]!);
  }
  // Must follow the filling, since the relation is read back from the record's group, owner and
  // `net_not_selected`. It also comes before the two steps below that may set `net_not_selected`:
  // for a monster without a group that mark would turn the answer into FRIEND.
  data.setValue(NET_ATT.net_pk_relation, getMonsterRelation(data));
  nameOwner(data, monster, row);
  if (row.needMouse === 1) data.setValue(NET_ATT.net_not_selected, true);
  // Some show how much time they have left instead of their name.
  if (row.leftTimeStr) data.setValue(NET_ATT.net_name, row.leftTimeStr);
  // Only an empty text hides the name. A null one leaves it shown, so this test must not be
  // shortened to a check for truth as on the next line.
  data.setValue(NET_ATT.net_show_name, row.leftTimeStr !== '');
  data.setValue(NET_ATT.net_disapear_time, row.leftTimeStr ? monster.lefttime : 0);
  return data;
}

/**
 * Altars are settled first and so keep their look when simple monsters are switched on. Their
 * model depends on the side of the owner, and `resId` steps in when the altar's row or the model
 * for that side is missing.
 */
export function monsterModel(row: RowOf<'MonsterData'>, ownerId: string): number {
  if (row.subType === OwnedMonster.altar) {
    const altar = ConfigManager.getData(DataFileName.JitanData, row.id);
    return (belongsToOwnGuild(ownerId) ? altar?.friend_res : altar?.enemy_res) ?? row.resId;
  }
  // Rows with a profession keep their own model even when the setting is on.
  const isSimple = row.profession === null && SetManager.isOn(UserConfigConst.monsterSimple);
  return isSimple ? SIMPLE_MONSTER : row.resId;
}

/** By the player's settings. */
export function isHiddenMonster(
  { subType, mainType, quality }: RowOf<'MonsterData'>,
  ownerId: string,
): boolean {
  // Comes before the settings are asked, so that escorts and altars stay visible whatever their
  // quality.
  if (subType === OwnedMonster.escort || subType === OwnedMonster.altar) return false;
  // Returns in both cases, so the settings for bosses never reach a summoned monster. The player's
  // own one is always shown.
  if (mainType === SUMMONED)
    return ownerId !== GlobalData.selfId && SetManager.isOn(UserConfigConst.blockSummoner);
  // Quality 4 and above obeys `blockRareBoss` alone, quality 3 `blockBoss` alone, and lower ones
  // are shown.
  if (quality > 3) return SetManager.isOn(UserConfigConst.blockRareBoss);
  return quality === 3 && SetManager.isOn(UserConfigConst.blockBoss);
}

/**
 * Has to run after the row's plain name was written, because it replaces that name. An altar keeps
 * its name and only gets the guild's, taken from `targetName` as it came.
 */
function nameOwner(data: NetData, { targetId, targetName }: MonsterMsg, row: RowOf<'MonsterData'>): void {
  const owner = GameUtils.getRealName(targetName);
  if (row.mainType === SUMMONED) {
    fill(data, [
      [NET_ATT.net_name, `${row.name}(${owner})`],
      [NET_ATT.net_not_selected, true],
    ]);
  }
  if (row.subType === OwnedMonster.escort) {
    fill(data, [
      [NET_ATT.net_name, `${owner}帮会的镖车`],
      [NET_ATT.net_not_selected, belongsToOwnGuild(targetId)],
    ]);
  } else if (row.subType === OwnedMonster.altar) {
    data.setValue(NET_ATT.net_guild_name, targetName);
  } else if (row.subType === OwnedMonster.named) {
    data.setValue(NET_ATT.net_name, `${row.name}(${owner})`);
  }
}

/**
 * The relation is fixed here and not worked out from group or owner as for monsters. A missing
 * chant time counts as 0.
 */
export function collectRecord(thing: MonsterMsg, row: RowOf<'CollectData'>): NetData {
  return fill(new NetData(), [
    ...common(thing),
    [NET_ATT.net_type, ThingType.THING_COLLECT],
    [NET_ATT.net_monster_type, row.mainType],
    [NET_ATT.net_cloth, row.resId],
    [NET_ATT.net_name, row.name],
    [NET_ATT.net_level, 0],
    [NET_ATT.net_collecttime, Number(row.chantTime?.[0] ?? 0)],
    [NET_ATT.net_disapear_time, 0],
    [NET_ATT.net_pk_relation, PK_RELATION.COLLECT],
    [NET_ATT.net_not_selected, isGatheredAtOnce(row)],
  ]);
}

export function isGatheredAtOnce({ chantTime, mainType }: RowOf<'CollectData'>): boolean {
  // The times are texts, hence the comparison with '0'. Both must be '0': with '3000' and '0' the
  // thing can still be selected.
  return mainType === GATHERED_AT_ONCE && chantTime?.[0] === '0' && chantTime[1] === '0';
}

/** What a flag of the war for banners looks like now; null for anything else. */
export function bannerValues(thing: MonsterMsg): Values | null {
  const row = ConfigManager.getData(DataFileName.CollectData, thing.templateId);
  // Also covers ids that the table does not have, so this can be asked of any message, monsters
  // included.
  if (row?.subType !== BANNER) return null;
  // Holds only what may differ from the record made at first, and leaves position and life alone.
  // The model is `resId2` once somebody holds the banner and the row has one, otherwise `resId`.
  return [
    [NET_ATT.net_hide, false],
    [NET_ATT.net_owner_id, thing.targetId],
    [NET_ATT.net_guild_name, thing.targetName],
    [NET_ATT.net_not_selected, true],
    [NET_ATT.net_name, row.name],
    [NET_ATT.net_pk_relation, PK_RELATION.FRIEND],
    [NET_ATT.net_cloth, (thing.targetId && row.resId2) || row.resId],
  ];
}

/** Whether the player may have a drop: 1 it is his, -1 it is free or another's, 0 nobody asks. */
function ownerFlag(owner: string, checkOwner: boolean): number {
  if (!checkOwner) return 0;
  const { playerData, selfId } = GlobalData;
  // The owner may be a player, a team or a guild, so one text is compared with three ids. An empty
  // owner is ruled out first, as an empty team or guild id would match it.
  return owner !== '' && [selfId, playerData.teamId, ownGuild()].includes(owner) ? 1 : -1;
}

/** Null for a drop of which nothing is known. */
export function dropRecord(drop: FellItemMsg, checkOwner: boolean, isAnimated: boolean): NetData | null {
  const row = itemRow(drop.itemId);
  if (!row) return null;
  const data = fill(new NetData(), [
    [NET_ATT.net_type, ThingType.THING_ITEM],
    [NET_ATT.net_id, drop.uuId],
    [NET_ATT.net_template_id, drop.itemId],
    [NET_ATT.net_name, row.name],
    [NET_ATT.net_name_color, itemColor(drop.itemId)],
    [NET_ATT.net_img_name, itemIcon(drop.itemId)],
    [NET_ATT.net_cloth, row.dropEffect ?? 0],
    [NET_ATT.net_show_count, drop.count],
    [NET_ATT.net_show_name, SetManager.checkShowDropItem(drop.itemId)],
    [NET_ATT.net_item_owner, ownerFlag(drop.owner, checkOwner)],
    [NET_ATT.net_x, drop.x],
    [NET_ATT.net_y, drop.y],
    [NET_ATT.net_dead, false],
    // 1: it flies there from where it fell.
    [NET_ATT.net_level, isAnimated ? 1 : 0],
  ]);
  // The starting point exists only together with the 1 in `net_level`.
  if (isAnimated) data.setValue(NET_ATT.net_special_value, { x: drop.fromX, y: drop.fromY });
  return data;
}

export function petValues(pet: PetMsg): Values {
  // Without a positive template id no row is looked up, and the model and name below fall back to
  // their defaults. `||` makes a zero model or an empty name fall back as well.
  const row = pet.templateId > 0 ? rowOfLevel(DataFileName.LingChongData, pet.templateId) : null;
  // A pet that comes without a name is called after the player himself.
  const owner = pet.name ? GameUtils.getRealName(pet.name) : GlobalData.selfName;
  return [
    [NET_ATT.net_type, ThingType.THING_FOLLOWER],
    [NET_ATT.net_cloth, Number(row?.res || 1401)],
    [NET_ATT.net_id, pet.id],
    [NET_ATT.net_owner_id, pet.playerId],
    [NET_ATT.net_x, pet.x],
    [NET_ATT.net_y, pet.y],
    [NET_ATT.net_dir, DIR.DIR_DOWN],
    [NET_ATT.net_speed, 5],
    [NET_ATT.net_hp, 1],
    [NET_ATT.net_maxhp, 1],
    [NET_ATT.net_hide, pet.playerId !== GlobalData.selfId && SetManager.isOn(UserConfigConst.blockPickPet)],
    [NET_ATT.net_name, `${owner}的${row?.name || '小老虎'}`],
  ];
}

export const trapRecord = (trap: TrapMsg): NetData =>
  fill(new NetData(), [
    [NET_ATT.net_type, ThingType.THING_TRAP],
    [NET_ATT.net_id, trap.id],
    [NET_ATT.net_template_id, trap.templateId],
    [NET_ATT.net_owner_id, trap.ownerId],
    [NET_ATT.net_x, trap.x],
    [NET_ATT.net_y, trap.y],
    [NET_ATT.net_dir, trap.dir],
    // 1: it is being laid just now.
    [NET_ATT.net_show_count, trap.isFirst],
  ]);
