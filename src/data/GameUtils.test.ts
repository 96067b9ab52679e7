/*
 * Checks the helpers of `GameUtils` against a fresh player and small tables written in each test.
 * Player state is set through the network attributes that the helpers read, server days through
 * the two clock fields, and guild and items through filled rooms. Most tests pair a value that
 * just suffices with one that just fails, to pin down the limits.
 */
import { beforeEach, expect, test } from 'vitest';
import { tables } from '../../tests/tables';
import { fillRoom } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NET_ATT } from './attr/NetAtt';
import { ConfigManager } from './config/ConfigManager';
import { COST_MONEY_TYPE } from './const/money';
import { SERVER_DOWN_TYPE } from './const/scenes';
import { GameUtils } from './GameUtils';
import { GlobalData } from './player/GlobalData';

const day = 86_400_000;
/**
 * Days count from 1: `openSince(1)` sets both times equal, and `openSince(6)` puts the present
 * five days after the opening.
 */
const openSince = (days: number) => {
  SvrTimeUtils.svrOpenTime = 1000 * day;
  SvrTimeUtils.svrCurTime = (1000 + days - 1) * day;
};
const attribute = (id: number, value: number | string) => GlobalData.playerData.netData.setValue(id, value);

// Tests write to the global player and tables, so both are reset; otherwise rows and attributes of
// one test would reach the next.
beforeEach(() => {
  GlobalData.startLogin();
  const player = GlobalData.playerData;
  player.id = 'me';
  player.origanlName = 's3.Jo';
  player.serverId = '3';
  ConfigManager._dataMap = null;
});

// "s3" is recognised by the player's own prefix, "hf_s3" by the server id after the underscore.
// Fifteen wide signs fill the width of 30, so the sixteenth brings the "…". Of the accents two are
// kept for a letter.
test.each([
  ['s3.小明', '小明'],
  ['hf_s3.小明', '小明'],
  ['hf_s5.小明', 's5.小明'],
  ['npc.小明', 'npc.小明'],
  ['小明', '小明'],
  ['', ''],
  ['s3.Tiến Đạt', 'Tiến Đạt'],
  [`s3.${'长'.repeat(3000)}`, `${'长'.repeat(15)}…`],
  ['s3.两\n行', '两 行'],
  [`s3.Z${'\u0301'.repeat(100_000)}`, 'Z\u0301\u0301'],
])('the name %j shows as %j', (name, shown) => {
  expect(GameUtils.getRealName(name)).toBe(shown);
});

/**
 * The row has no cell for `aiconditionMagicList`, so the map has no rules for automatic play.
 */
function mapWith(andOr: number, rules: string, parameters: string) {
  tables({
    MapPublicData: `
      id     | andOr    | mapIntoRules | mapIntoRulesPars | text1  | aiconditionMagicList
      string | int      | array        | array            | string | array
      m1     | ${andOr} | ${rules}     | ${parameters}    | why`,
  });
  return GameUtils.getMapJoinConditions('m1')!;
}

test('all rules of a map must hold, or any', () => {
  attribute(NET_ATT.net_vip, 2);
  const [vip, reborn] = ['CheckHuiYuanLv', 'checkZSLv'];
  expect(mapWith(0, `${vip};${reborn}`, '2;1')).toEqual({
    isOpen: false,
    condition_tab: [{ state: true }, { state: false }],
    showTxt: { text1: 'why', text2: undefined },
  });
  // The VIP level 2 meets the first rule, which is enough for "any"; asking for 3 in the next line
  // leaves no rule fulfilled.
  expect(mapWith(1, `${vip};${reborn}`, '2;1').isOpen).toBe(true);
  expect(mapWith(1, `${vip};${reborn}`, '3;1').isOpen).toBe(false);
  // Neither name is a rule, so nothing is tested and the map stays open even under "any".
  expect(mapWith(1, 'unknown;toString', '3;1').isOpen).toBe(true);
  expect(mapWith(0, '', '')).toEqual({ isOpen: true, condition_tab: [], showTxt: {} });
  expect(GameUtils.getMapJoinConditions('m1', true)?.isOpen).toBe(false);
  expect(GameUtils.getMapJoinConditions('m2')).toBeNull();
});

test('rules that are more than one number', () => {
  const passes = (rule: string, parameter: string) => mapWith(0, rule, parameter).isOpen;
  attribute(NET_ATT.attr_money, 500);
  attribute(NET_ATT.net_level, 99);
  // The 500 would suffice, but at level 99 the money does not count yet.
  expect(passes('checkZuanShi', '500')).toBe(false);
  attribute(NET_ATT.net_level, 100);
  expect([passes('checkZuanShi', '500'), passes('checkZuanShi', '501')]).toEqual([true, false]);
  attribute(NET_ATT.attr_todayrecharge_rmb, 600);
  expect([passes('checkTodayRMB', '6'), passes('checkTodayRMB', '7')]).toEqual([true, false]);

  fillRoom('social', { getGuildLv: () => 4 });
  // The room already reports guild level 4, but the player has no guild until the id is set below.
  expect(passes('checkBangpaiLv', '4')).toBe(false);
  attribute(NET_ATT.net_guild_id, 'g');
  expect([passes('checkBangpaiLv', '4'), passes('checkBangpaiLv', '5')]).toEqual([true, false]);

  expect(passes('checkZhuangBei', '0&0:1:2,30,1')).toBe(false);
  tables({
    EquipsData: 'id | itemLv\nstring | int\nE1 | 30\nE2 | 20',
  });
  // Of the slots 0, 1 and 2 only the first holds level 30, as "_E1" is looked up as E1. The E1 in
  // slot 3 is not named by the rule, so two pieces are not reached.
  const worn = [{ id: '_E1' }, { id: 'E2' }, null, { id: 'E1' }];
  fillRoom('items', { getItemsInfo: (container) => (container === 0 ? worn : null) });
  expect([passes('checkZhuangBei', '0&0:1:2,30,1'), passes('checkZhuangBei', '0&0:1:2,30,2')]).toEqual([
    true,
    false,
  ]);
  // The hat's container is null here, which fails even the parameter 0.
  expect([passes('checkQieGeLv', '30'), passes('checkDouLiLv', '0')]).toEqual([true, false]);
});

// On day 2 the step "1:5" has begun and "3:10" has not, so 5 holds; before day 1 there is no step
// yet, hence -1. A plain number holds on any day.
test.each([
  ['1:5,3:10,7:20', 0, -1],
  ['1:5,3:10,7:20', 2, 5],
  ['1:5,3:10,7:20', 6, 10],
  ['1:5,3:10,7:20', 30, 20],
  ['8', 3, 8],
])('the limit %s on day %i is %i', (text, today, count) => {
  if (today) openSince(today);
  else SvrTimeUtils.svrOpenTime = 0;
  expect(GameUtils.getPersonLimitCount(text)).toBe(count);
});

test('money, models and pictures', () => {
  attribute(NET_ATT.attr_gold, 30);
  attribute(NET_ATT.attr_bind_gold, 12);
  // 30 and the bound 12 together; `GOLD` in the next line counts the 30 alone and so misses 31.
  expect(GameUtils.getOwnerMoney(COST_MONEY_TYPE.GOLD_ALL)).toBe(42);
  expect(GameUtils.checkMoneyEnough(COST_MONEY_TYPE.GOLD, 31)).toBe(false);
  expect(GameUtils.getMoneyImg(COST_MONEY_TYPE.MONEY, true)).toBe('pub_yuanbao_big');

  tables({
    EquipsData: 'id | resId\nstring | ints;,\nE1 | 11,12;21,22',
    FashionData: 'id | type | resgirl | resboy\nstring | int | int | int\nF1 | 0 | 5 | 6',
  });
  // Jobs are parted by ";", male and female by ",": job 1 and gender 0 take the second of "21,22",
  // job 0 and gender 1 the first of "11,12".
  expect([GameUtils.getClothRes('_E1', 1, 0), GameUtils.getClothRes('E1', 0, 1)]).toEqual([22, 11]);
  // Without a row clothes fall back to the bare female body, weapons to 0.
  expect([GameUtils.getClothRes('E9', 1, 0), GameUtils.getWeaponRes('E9')]).toEqual([1001, 0]);
  expect([GameUtils.getFashionShowId('F1', 1), GameUtils.getFashionShowId('F9')]).toEqual([6, 0]);

  expect(GameUtils.getMapNameNoPre('高爆゛赤月峡谷')).toBe('赤月峡谷');
  expect(GameUtils.getDownSeverImgUrl(SERVER_DOWN_TYPE.TUJIAN_IMG, 'k1')).toBe('images/tujian/k1.png');
});

test('a constellation grows when everything it gives does', () => {
  const grows = (current: string[][], next: string[][]) => {
    const list = (pairs: string[][]) =>
      pairs.map(([strValue, strValue2]) => ({ strValue: strValue!, strValue2: strValue2! }));
    return GameUtils.getXingxiuMagicAttr(list(current), list(next), 0);
  };
  expect(grows([['hp', '1']], [['hp', '2']])).toBe(true);
  // Every number in a value must rise: 1 to 2 does, but 4 stays 4.
  expect(grows([['hp', '1,4']], [['hp', '2,4']])).toBe(false);
  expect(grows([], [['hp', '1,4']])).toBe(true);
  // `mp` is gone from the next state and is passed over; only `hp` decides.
  expect(
    grows(
      [
        ['hp', '1'],
        ['mp', '1'],
      ],
      [['hp', '2']],
    ),
  ).toBe(true);
  // `mp` is new and counts as 0 before, so a value of 0 is no gain and spoils the whole.
  expect(
    grows(
      [['hp', '1']],
      [
        ['hp', '2'],
        ['mp', '0'],
      ],
    ),
  ).toBe(false);
});
