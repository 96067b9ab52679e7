/*
 * Translates login records and sightings of other players into numbered attributes, with the maps
 * of `loginAttributes` saying which field goes to which id. A first login writes straight into the
 * player's own store, while a renewal fills a spare store and hands its entries to
 * `PlayerAttrChangeManager`, which compares them with what is known. Both go through `fill`, which
 * also reads levels and an earlier login record from `GlobalData.playerData`, so that object must
 * have been filled before. Another player gets a store of his own.
 */
import { MyUtils } from '../../kit/MyUtils';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import type { LoginRes1, PlayerMsg } from '../../net/proto/messages';
import { NET_ATT } from '../attr/NetAtt';
import { NetData } from '../attr/NetData';
import { spelledNumber } from '../attr/spelledNumber';
import { joinTitles } from '../attr/titleSlots';
import { ConfigManager } from '../config/ConfigManager';
import { DataFileName } from '../config/DataFileName';
import { DIR, ThingType } from '../const/ThingConst';
import { GameUtils } from '../GameUtils';
import { GlobalData } from './GlobalData';
import * as from from './loginAttributes';
import { PlayerAttrChangeManager } from './PlayerAttrChangeManager';

/** Turns the server's records of players into attributes. */
export class NetDataManager {
  /** Fills the own store from the main login record; the other three have been taken in before. */
  static initMainData(res: LoginRes1): void {
    const player = GlobalData.playerData;
    const data = player.netData;
    data.setValue(NET_ATT.net_type, ThingType.THING_SELF);
    fill(data, res);
    // `PlayerData.init` must have run by now: it splits the prefix from the name, and before that
    // `realName` is empty.
    data.setValue(NET_ATT.net_name, player.realName);
    data.setValue(NET_ATT.net_dir, DIR.DIR_DOWN);

    // Until the server tells more.
    data.setValue(NET_ATT.net_cloth_res, GameUtils.getDefaultModelRes(res.sex));
    data.setValue(NET_ATT.net_weapon_res, 0);
    data.setValue(NET_ATT.attr_hutidun_fashion, '0');
    data.setValue(NET_ATT.attr_kf_lm_id, '');
    data.setValue(NET_ATT.attr_sixtower_kill, '');
    data.setValue(NET_ATT.attr_lh_bag_page, 32);
    data.setValue(NET_ATT.attr_lh_diamond, 0);
    data.setValue(NET_ATT.server_lv, 0);
  }

  /** The same of a player who is in the world already: the map has put him where he stands. */
  static renewMainData(res: LoginRes1): void {
    // A spare store: written into the own one, the values would leave nothing old to compare with.
    const data = new NetData();
    fill(data, res);
    // The full name with its prefix, because the change path does the splitting itself.
    data.setValue(NET_ATT.net_name, res.name);
    PlayerAttrChangeManager.renewOwn(
      [...data].filter(([id]) => id !== NET_ATT.net_x && id !== NET_ATT.net_y),
    );
  }

  /** The attributes of another player who comes into view. */
  static createByEyeUser(player: PlayerMsg): NetData {
    const data = new NetData();
    const { sex, vocation } = player;
    data.setValue(NET_ATT.net_type, ThingType.THING_USER);
    copy(data, player, from.seenPlayer);
    data.setValue(NET_ATT.net_name, GameUtils.getRealName(player.name));
    data.setValue(NET_ATT.net_dir, MyUtils.randomNum(0, 7));
    data.setValue(NET_ATT.net_speed, player.moveSpeed / 100);
    data.setValue(NET_ATT.net_dead, player.death === 1);
    data.setValue(NET_ATT.net_vip, 0);
    data.setValue(NET_ATT.net_title, titlesOf(player));
    data.setValue(NET_ATT.net_cloth_res, GameUtils.getClothRes(player.curYiFu, vocation, sex));
    data.setValue(NET_ATT.net_weapon_res, GameUtils.getWeaponRes(player.curWuQi, vocation, sex));
    return data;
  }
}

const ownAmounts = Object.keys(from.ownAmounts) as (keyof typeof from.ownAmounts)[];

/** What the record says of the character itself. */
function fill(data: NetData, res: LoginRes1): void {
  const player = GlobalData.playerData;
  copy(data, res, from.ownRecord);
  copy(data, res.playerAttribute, from.ownCombat);
  copy(data, res.gemTower, from.ownGemTower);
  copy(data, res.pfInfo, from.ownPortal);
  copy(data, player.playerDataPre2, from.ownInnerPower);
  // These amounts arrive as texts. One that spells no number is skipped, so the attribute keeps
  // what it had.
  for (const field of ownAmounts) {
    const amount = spelledNumber(res[field], field);
    if (amount !== null) data.setValue(from.ownAmounts[field], amount);
  }
  data.setValue(NET_ATT.net_dead, res.death === 1);
  if (res.playerAttribute) data.setValue(NET_ATT.net_speed, res.playerAttribute.moveSpeed / 100);
  data.setValue(NET_ATT.attr_xiulian_lv, Math.max(res.xiuLianLv, 1));
  data.setValue(NET_ATT.attr_title_slot, Math.max(res.chengHaoWei, 1));
  data.setValue(NET_ATT.attr_hongbao_double_time, endOfDoubling(res.hongBaoHuiShouTime));

  // The levels come from `preInit1`; if it had not run, they would all still be 0 here.
  data.setValue(NET_ATT.net_wing_res, modelOf(DataFileName.WingData, player.wingHuanHuaLevel));
  data.setValue(NET_ATT.net_fabao_res, modelOf(DataFileName.FaBaoData, player.fabaoHuanHuaLevel));
  data.setValue(NET_ATT.net_foot, modelOf(DataFileName.ZuJiData, player.zujiHuanHuaLevel));
  // A mount's `res` is a pair, first the model for `net_mount_down_res`, then the one for
  // `net_mount_up_res`; without a row both are 0.
  const mount = rowOfLevel(DataFileName.ZuoQiData, player.zuoQiHuanHuaLv)?.res ?? [0, 0];
  data.setValue(NET_ATT.net_mount_down_res, Number(mount[0]));
  data.setValue(NET_ATT.net_mount_up_res, Number(mount[1]));
}

/**
 * Walks the fields of `ids`, not those of the message, so a field without an attribute id is left
 * out. A part that the record lacks changes nothing.
 */
function copy<Message extends object>(
  data: NetData,
  message: Message | null,
  ids: from.Fields<Message>,
): void {
  if (!message) return;
  for (const field in ids) data.setValue<number>(ids[field]!, message[field] as string | number);
}

/** Server time in seconds; 0 when nothing is doubled. */
function endOfDoubling(timeLeft: number): number {
  // Both times are in milliseconds: 1,000,500 on the server and 2,000 left give 1,002.
  return timeLeft > 0 ? Math.floor((SvrTimeUtils.getSvrTime() + timeLeft) / 1000) : 0;
}

/**
 * In the entries `intValue` is 1 for a worn title, `intValue2` its slot and `strValue` its id.
 */
function titlesOf({ titleList }: PlayerMsg): string {
  if (!titleList.length) return '';
  const worn = titleList.filter((title) => title.intValue === 1);
  return joinTitles(
    worn.map((title) => [title.intValue2, title.strValue]),
    ['', ''],
  );
}

/** A row of one of the appearance lines. */
export const rowOfLevel = (table: DataFileName, level: number) =>
  ConfigManager.getAllData(table)?.find((row) => row.level === level);

/**
 * 0 stands for no model, be it that the level has no row or the row no `res`.
 */
const modelOf = (table: DataFileName, level: number): number => Number(rowOfLevel(table, level)?.res ?? 0);
