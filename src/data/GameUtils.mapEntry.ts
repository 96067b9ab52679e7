/** Which maps the player, or the automatic play while he is away, may enter. */
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NET_ATT } from './attr/NetAtt';
import { ConfigManager } from './config/ConfigManager';
import { DataFileName } from './config/DataFileName';
import { ItemIndex, ItemPlace } from './const/items';
import { JOB_ATTACK } from './const/jobs';
import { equipRow, itemRow } from './itemRows';
import { GlobalData } from './player/GlobalData';

interface MapJoinConditions {
  readonly isOpen: boolean;
  /** One for each rule that was tested. */
  readonly condition_tab: readonly { readonly state: boolean }[];
  readonly showTxt: { readonly text1?: string; readonly text2?: string };
}

const me = () => GlobalData.playerData;
const attribute = (id: NET_ATT) => () => me().getNetNumber(id);

/** What a rule compares with its parameter; null never suffices. */
const values: Readonly<Record<string, () => number | null | undefined>> = {
  checkKaiFuDay: () => SvrTimeUtils.getOpenServerDay(),
  checkDengji: () => me().level,
  checkPojingLv: () => me().pojingLv,
  checkZSLv: attribute(NET_ATT.net_zslevel),
  CheckHuiYuanLv: attribute(NET_ATT.net_vip),
  checkHunhuan: attribute(NET_ATT.attr_hunhuan_lv),
  // Divided by 100 to get the unit of the table: 600 becomes 6, which suffices for the parameter
  // "6" but not for "7".
  checkTodayRMB: () => me().todayRecharge / 100,
  checkZhenShiChongZhi: attribute(NET_ATT.attr_todayrecharge_real_rmb),
  // Below level 100 the null makes the rule fail whatever the player owns, even with the parameter
  // 0.
  checkZuanShi: () => (me().level >= 100 ? me().allMoney : null),
  checkIntoGold: () => me().allGold,
  checkQieGeLv: () => itemLvIn(ItemIndex.equip, ItemPlace.WEAPON),
  checkDouLiLv: () => itemLvIn(ItemIndex.peishiEquip, ItemPlace.PLACE_HAT),
  checkDunPaiLv: () => itemLvIn(ItemIndex.peishiEquip, ItemPlace.PLACE_SHIELD),
  checkGongJi: () => me().getNetNumber(JOB_ATTACK[me().job as 0 | 1 | 2]),
  checkFengHaoLv: attribute(NET_ATT.net_fenghao_lv),
  checkYuanShenLv: attribute(NET_ATT.net_yuanshen_lv),
  checkGemTowerLayer: attribute(NET_ATT.gemTowerTodayMaxLevel),
  checkShengShouLv: attribute(NET_ATT.attr_shengshou_star),
  checkBangpaiLv: () => (me().hasGuild ? rooms.social.getGuildLv() : null),
  checkMingJieLv: () => ConfigManager.getData(DataFileName.LunHuiLvData, String(me().mingJieStar))?.level,
  checkYouMingGongJi: attribute(NET_ATT.youMingAttack),
};

/**
 * Null for a missing container, an empty slot or an item without a row, so the rule fails even
 * where level 0 is asked for.
 */
function itemLvIn(container: number, slot: number): number | null {
  const item = rooms.items.getItemsInfo(container)?.[slot];
  return item ? (itemRow(item.id)?.itemLv ?? null) : null;
}

/** "container&slot:slot…,level,count": so many of these slots hold equipment of at least that level. */
function checkZhuangBei(rule: string): boolean {
  // "0&0:1:2,30,1" reads as container 0, slots 0, 1 and 2, level 30, at least one piece.
  const [places = '', level, count] = rule.split(',');
  const [container, slots = ''] = places.split('&');
  const items = rooms.items.getItemsInfo(Number(container));
  if (!items) return false;
  // An item without an equipment row gets level -1 and so misses even level 0.
  const good = slots.split(':').filter((slot) => {
    const item = items[Number(slot)];
    return item && (equipRow(item.id)?.itemLv ?? -1) >= Number(level);
  });
  // With an empty parameter the count is NaN; no number is >= NaN, so the rule fails.
  return good.length >= Number(count);
}

/** Null for a rule that there is not. */
function passes(rule: string, parameter: string | undefined): boolean | null {
  if (rule === 'checkZhuangBei') return checkZhuangBei(parameter ?? '');
  // Own keys only: a rule named `toString` would otherwise be found on the prototype and called.
  if (!Object.hasOwn(values, rule)) return null;
  const value = values[rule]!();
  // Null is ruled out first because JavaScript takes `null >= 0` for true. A missing parameter
  // counts as 0.
  return value !== null && value !== undefined && value >= Number(parameter ?? 0);
}

/** Null for a map without entry rules in the table. */
export function getMapJoinConditions(mapId: string, forAutoPlay = false): MapJoinConditions | null {
  const row = ConfigManager.getData(DataFileName.MapPublicData, mapId);
  if (!row) {
    MyLog.log('找不到进入地图配置mapinto表', mapId);
    return null;
  }
  const rules: string[] | null = forAutoPlay ? row.aiconditionMagicList : row.mapIntoRules;
  const parameters: string[] | null = forAutoPlay ? row.aiconditionMagicPars : row.mapIntoRulesPars;
  // Without a rule list the player may enter but automatic play may not: it needs a list of its
  // own.
  if (!rules) return { isOpen: !forAutoPlay, condition_tab: [], showTxt: {} };

  // Parameters belong to rules by position, so unknown rules are dropped only after the mapping;
  // dropped earlier, they would shift the parameters of those behind them.
  const states = rules.map((rule, i) => passes(rule, parameters?.[i])).filter((state) => state !== null);
  // Where no known rule is left, "any" would shut the map, since there is no true to find. It is
  // then treated as "all", which an empty list fulfils.
  const any = row.andOr === 1 && states.length > 0;
  return {
    isOpen: any ? states.includes(true) : !states.includes(false),
    condition_tab: states.map((state) => ({ state })),
    showTxt: forAutoPlay ? { text1: row.aitxt } : { text1: row.text1, text2: row.text2 },
  };
}
