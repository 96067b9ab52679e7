/**
 * When systems are open: a rule for each `openType` of the system table, and further conditions of single systems.
 * A feature adds its own from its `register.ts`,
 *
 *     openTypes[30] = { test: ([kills]) => BossManager.kills >= kills, after: ['bossKill'] };
 *     conditions['so_pet'] = { test: () => PetManager.hasEgg(), after: ['level'] };
 *
 * and calls `SysOpenManager.instance.retest('bossKill')` when that has changed.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { GlobalData } from '../../data/player/GlobalData';
import { nextRank } from '../../data/player/sponsors';
import { rooms } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { PlatformManager } from '../../platform/PlatformManager';

export type SystemRow = RowOf<'SystemOpenData'> & {
  /** Kept by `SysOpenManager` while the player is in the game. */
  isOpen?: boolean;
};

/** Values to reckon with instead of the player's own, for views that look ahead. */
export interface Ahead {
  readonly zslv?: number;
  readonly lv?: number;
  readonly yuanshenLv?: number;
}

/** What may open systems when it changes. */
export type Change = 'level' | 'zsLevel' | 'yuanshen' | 'day' | 'time' | 'recharge' | (string & {});

/** Of a row. A missing one is undefined, whatever the type says: no comparison with it holds. */
export type Pars = readonly [number, number, number];

interface OpenType {
  test(pars: Pars, row: SystemRow, ahead: Ahead): boolean;
  readonly after?: readonly Change[];
  /** Which parameter is a level that opens the system when it is reached. */
  readonly levelPar?: number;
  /** A time or a day closes it again. */
  readonly ends?: true;
}

interface Condition {
  test(): boolean;
  readonly after?: readonly Change[];
}

const me = () => GlobalData.playerData;
const today = () => SvrTimeUtils.getOpenServerDay();

/** Systems of other types stay closed until something opens them directly. */
export const openTypes: Record<number, OpenType> = {
  0: {
    test: ([lv], { id }) => me().level >= lv && (conditions[id]?.test() ?? true),
    levelPar: 0,
  },
  1: {
    test: ([day, zslv], _, ahead) => today() >= day && (ahead.zslv || me().zsLevel) >= zslv,
    after: ['zsLevel', 'day'],
  },
  2: {
    test: ([day, lv, yuanshenLv], _, ahead) =>
      today() >= day &&
      (ahead.lv || me().level) >= lv &&
      (ahead.yuanshenLv || me().getNetNumber(NET_ATT.net_yuanshen_lv)) >= yuanshenLv,
    after: ['level', 'yuanshen', 'day'],
  },
  3: {
    test: ([lv], { opentime }) => me().level >= lv && isNow(opentime),
    after: ['time'],
    ends: true,
  },
  7: {
    test: ([day, lv = 0]) => today() >= day && me().level >= lv,
    after: ['day'],
    levelPar: 1,
  },
  8: {
    test: ([day, lv = 0]) => today() <= day && me().level >= lv,
    levelPar: 1,
    ends: true,
  },
  16: {
    test: ([vip]) => me().vipLevel >= vip,
  },
  20: {
    test: ([from, to, lv]) => from <= today() && today() <= to && me().level >= lv,
    after: ['day'],
    levelPar: 2,
    ends: true,
  },
};

function isNow(window: readonly number[] | null): boolean {
  const now = SvrTimeUtils.getSvrTimeSecond();
  return window !== null && window[0]! <= now && now <= window[1]!;
}

const hasNextGift = () =>
  ConfigManager.getData(DataFileName.ChaoZhiData, String(me().chaozhiGiftIndex + 1)) !== null;
/** The portal's hall grants its privileges. */
const inHall = { test: () => PlatformManager.extra2.includes('dttq') };

/** What systems of type 0 ask for besides the level. */
export const conditions: Record<string, Condition> = {
  so_firstrecharge: { test: () => rooms.recharge.checkFirstRecharge() },
  so_kefu: { test: () => ConfigManager.getKeFuInfo() !== null, after: ['recharge'] },
  so_chaozhigift: { test: hasNextGift },
  so_bafujihua: { test: () => hasNextGift() || me().bafumijigift.length < 4 },
  so_zanzhu: { test: () => nextRank() >= 0 },
  so_shimingrenzheng: { test: () => me().certSatus === 0 },
  so_drivingdt: inHall,
  so_liebaodt: inHall,
  so_huyadt: inHall,
  so_yydating: inHall,
};
