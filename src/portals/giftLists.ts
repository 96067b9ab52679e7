/** Gifts that a portal gives its players one by one, as pages and windows list them. */
import { ConfigManager } from '../data/config/ConfigManager';
import type { Pairs } from '../data/config/rows/cells';
import { ACTIVE_STATUS } from '../data/const/systems';
import { GlobalData } from '../data/player/GlobalData';
import { format } from '../kit/format';
import { MsgId } from '../net/proto/MsgId';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { PortalSlot } from './slots';

interface Gift {
  readonly id: number;
  readonly index: number;
  readonly item?: Pairs;
}

/** Messages that ask for states, each with the one that claims. */
export const claims = {
  [MsgId.C2S_2274]: MsgId.C2S_2275,
  [MsgId.C2S_2276]: MsgId.C2S_2277,
  [MsgId.C2S_2346]: MsgId.C2S_2347,
  [MsgId.C2S_2348]: MsgId.C2S_2349,
  [MsgId.C2S_2350]: MsgId.C2S_2351,
  [MsgId.C2S_2352]: MsgId.C2S_2353,
  [MsgId.C2S_2354]: MsgId.C2S_2355,
} as const;

export interface GiftList<Row extends Gift = Gift> {
  readonly ask: keyof typeof claims;
  /** Of the gifts that 2352 tells about. */
  readonly kind?: number;
  /** By what the server knows a gift. It counts from `first` on. */
  readonly key: 'id' | 'index';
  readonly first?: number;
  /** Those of the player's portal. */
  readonly rows: () => Row[];
  readonly text: (row: Row, status: number) => string;
  readonly note?: (row: Row) => string;
  /** In place of things, a file of "platimg/". */
  readonly picture?: (row: Row) => string;
  /** On the button: of a gift to claim, of one that is not reached, and of one that the server has not named. */
  readonly word?: string;
  readonly short?: string | ((row: Row) => string);
  readonly unnamed?: string;
  /** What a press does while the gift is not reached; without it there is none. `joins`: it leads to the membership. */
  readonly explain?: () => void;
  readonly joins?: boolean;
  /** How often they can be had; once, unless it says otherwise. */
  readonly info?: string;
  /** They have a price. */
  readonly sells?: boolean;
  /** They keep their order; otherwise those to claim come first. */
  readonly keeps?: boolean;
  /** Its rows stand there before the server has answered. */
  readonly early?: boolean;
  readonly slot?: PortalSlot;
  /** The player is told of a success. */
  readonly tells?: boolean;
  /** Keeps the level at the portal that comes with the states. */
  readonly keep?: (told: number) => void;
  /** Says how far the player is there; null until the server has told it. */
  readonly level?: (told: number | null) => string;
}

const list = <Row extends Gift>(one: GiftList<Row>) => one as unknown as GiftList;

const EVERY_DAY = '每份礼包每日可领取一次';

/** "3", or "3-5". */
export const span = ([from, to = from]: readonly number[]): string =>
  from === to ? String(from) : `${from}-${to}`;

const byIndex = <Row extends Gift>(rows: Row[]): Row[] => rows.sort((a, b) => a.index - b.index);

// ---- what members of a portal get ----

const atPortal = () => GlobalData.playerData.platformInfo;
const refuse = (text: string) => () => MsgManager.showErrorText(text);
const member = { key: 'index', keeps: true, early: true, tells: true, word: '立即领取' } as const;

const ofLevel = (explain: () => void, level: string) =>
  list({
    ...member,
    ask: MsgId.C2S_2276,
    rows: ConfigManager.getPlatVipGift,
    text: ({ viplv }) =>
      format('<color=#FFF5E4>成为<color=#00ff00>%s</color>级会员<br/>     即可领取</color>', viplv[0]),
    short: '立即领取',
    explain,
    level: () => format(level, atPortal().lanzuanLv),
  });
const ofDay = ({ explain, level }: GiftList) =>
  list({
    ...member,
    ask: MsgId.C2S_2350,
    info: EVERY_DAY,
    rows: ConfigManager.getPlatDailyVipReward,
    text: ({ viplv }, status) =>
      format(
        '<color=#FFF100>V%s-V%s专属</color><br/>今天剩余次数<color=#00ff00>%s/1</color>',
        viplv[0],
        viplv.at(-1),
        status === ACTIVE_STATUS.Active_HasGet ? 0 : 1,
      ),
    short: '立即领取',
    explain,
    level,
  });

const player = refuse('您的超玩会员等级不足，请升级');
const huya = ofLevel(player, '<color=#FFF5E4>您的超玩会员等级：</color><color=#00ff00>%s级</color>');
const liebao = ofLevel(
  refuse('您的豹会员等级不足，请升级'),
  '<color=#FFF5E4>您的会员等级：</color><color=#00ff00>%s级</color>',
);
const yySuper = list({
  ...member,
  ask: MsgId.C2S_2352,
  kind: 3,
  rows: () => ConfigManager.getYYVipSpecialByType(3),
  text: ({ viplv }) => format('成为超玩会员<color=#00ff00>VIP%s</color><br/>        即可领取', viplv[0]),
  short: '立即领取',
  explain: player,
  slot: PortalSlot.superMember,
  tells: false,
  level: () => format('您的超玩会员等级：<color=#00ff00>%s级</color>', atPortal().dawankaLv),
});

const types = ['白金会员', '超级会员', '年费白金会员', '年费超级会员'];
const xunwan = {
  ...member,
  text: ({ desc }: { readonly desc: string }) => desc,
  short: ({ desc }: { readonly desc: string }) => `开通${desc}`,
  joins: true,
  level: (told: number | null) => {
    const type = told ?? atPortal().dawankaLv;
    return `<color=#00ff00>等级：${type > 0 ? (types[type - 1] ?? types.at(-1)) : '非会员'}</color>`;
  },
} as const;

const yy = {
  ...member,
  ask: MsgId.C2S_2352,
  joins: true,
  unnamed: '开通并领取',
  keep: (told: number) => {
    atPortal().lanzuanLv = told;
  },
  level: () => {
    const { lanzuanLv } = atPortal();
    return lanzuanLv > 0 ? `您的YY会员等级为：${lanzuanLv}` : '您尚未开通YY会员';
  },
} as const;
const upgrade = (then: string) => () => `${atPortal().lanzuanLv > 0 ? '升级' : '开通'}并${then}`;

const packs = (kind: number, name: string, info: string) =>
  list({
    ...yy,
    info,
    sells: true,
    kind,
    rows: () => ConfigManager.getYYVipSpecialByType(kind),
    text: ({ viplv }) => `${viplv.join('-')}级会员${name}`,
    note: ({ viplv, cost, gold }) => `折前：${cost}  折后：${gold}钻石\nYY会员${viplv.join('-')}级可购买`,
    word: '购买',
    short: upgrade('购买'),
    unnamed: '开通并购买',
  });

export const giftLists = {
  login: list({
    ask: MsgId.C2S_2348,
    key: 'id',
    rows: ConfigManager.getPlatLoginReward,
    text: ({ desc, day }) => format(desc, day),
    slot: PortalSlot.loginDays,
  }),
  level: list({
    ask: MsgId.C2S_2346,
    key: 'id',
    rows: ConfigManager.getPlatRoleLvReward,
    text: ({ desc, lv }) => format(desc, lv),
    slot: PortalSlot.roleLevel,
  }),
  vip: list({
    ask: MsgId.C2S_2276,
    key: 'index',
    rows: () => byIndex(ConfigManager.getPlatVipGift()),
    text: ({ desc, viplv }) => (desc ? format(desc, span(viplv)) : `平台等级${span(viplv)}`),
    short: 'VIP等级不足',
    unnamed: '未达标',
    keeps: true,
    slot: PortalSlot.vip,
    level: (told) =>
      PlatformManager.pid === PLATFORM.yy ? '' : `平台VIP等级：<color=#00ff00>${told ?? 0}</color>`,
  }),
  daily: list({
    ask: MsgId.C2S_2350,
    info: EVERY_DAY,
    key: 'index',
    rows: ConfigManager.getPlatDailyVipReward,
    text: ({ viplv }) => `VIP${viplv[0]}`,
    level: (told) => (told === null ? '' : `当前VIP等级：<color=#00ff00>${told}级</color>`),
  }),
  recharge: list({
    ask: MsgId.C2S_2274,
    info: EVERY_DAY,
    key: 'index',
    first: 1,
    rows: ConfigManager.getHeZiMeiRiChongZhi,
    text: ({ rechargeNum }) => format('真实充值满<br/><color=#00ff00>%s钻石</color>', rechargeNum),
    keeps: true,
    early: true,
  }),

  /** The same as `vip`, as another portal words it. */
  ranks: list({
    ask: MsgId.C2S_2276,
    key: 'index',
    rows: () => byIndex(ConfigManager.getPlatVipGift()),
    text: ({ viplv }) => `平台VIP${viplv.join('-')}`,
    short: 'VIP等级不足',
    keeps: true,
    tells: true,
    level: (told) => `平台VIP等级：<color=#00ff00>${told ?? 0}</color>`,
  }),

  huyaMember: huya,
  huyaDaily: ofDay(huya),
  liebaoMember: liebao,
  liebaoDaily: ofDay(liebao),
  xunwanMember: list({ ...xunwan, ask: MsgId.C2S_2276, rows: ConfigManager.getPlatVipGift }),
  xunwanDaily: list({
    ...xunwan,
    ask: MsgId.C2S_2350,
    info: EVERY_DAY,
    rows: ConfigManager.getPlatDailyVipReward,
  }),
  xunwanTitle: list({
    ...xunwan,
    ask: MsgId.C2S_2354,
    rows: ConfigManager.getChenghaoReward,
    text: ({ desc }) => `${desc}专属称号`,
    picture: ({ index }) => `xunwan_pic${index}.png`,
  }),
  yySuper,
  yyDaily: { ...ofDay(yySuper), slot: PortalSlot.vipDaily, tells: false },
  yyMember: list({
    ...yy,
    kind: 0,
    rows: () => ConfigManager.getYYVipSpecialByType(0),
    text: ({ viplv }) => `YY会员等级${viplv.join('-')}`,
    word: '领取',
    short: upgrade('领取'),
    slot: PortalSlot.member,
  }),
  yyPacksOfTheDay: packs(1, '每日礼包', '每份礼包每日可购买一次'),
  yyPacksOfTheWeek: packs(2, '每周礼包', '每份礼包每周可购买一次'),
} satisfies Record<string, GiftList>;
