/** Single gifts: for who comes through a portal's own program, has a phone number there, or a verified name. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { SYSOPEN_CONST } from '../data/const/systems';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { HttpUtils } from '../net/HttpUtils';
import { MsgId } from '../net/proto/MsgId';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { itemsOf } from '../ui/cells';
import type { CellItem } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { openPage, pageOf } from './pages';
import { phoneCardPage } from './phoneCard';

/** What the button of a gift does now. */
export interface Offer {
  readonly word: string;
  readonly isLit?: boolean;
  /** The player has it. */
  readonly isDone?: boolean;
  /** Asks for the gift… */
  readonly claim?: Claimed;
  /** …or does something else. */
  readonly press?: () => void;
  /** After which its window closes. */
  readonly ends?: boolean;
}

/** Messages that claim a gift, each with where the player's record says that he has it. */
const fields = {
  821: 'weChatStatus',
  822: 'wan360Status',
  823: 'boxStatus',
  2271: 'certSatus',
  2273: 'everyDaySatus',
} as const;
type Claimed = keyof typeof fields | 2345;

/** Phone numbers: the server tells whether there is one. */
const Phone = { none: 0, bound: 1, claimed: 2 } as const;

export interface Gift {
  /** The name of its picture; without one it is the portal's. */
  readonly picture?: () => string;
  readonly items: () => CellItem[];
  /** How often it can be had; once, unless it says otherwise. */
  readonly info?: string;
  /** Null: there is nothing to press. `phone` is what the server has told. */
  readonly offer: (phone: number) => Offer | null;
  readonly asksPhone?: () => boolean;
  /** After a success. */
  readonly tells?: boolean;
  /** A feature that was there for it alone. */
  readonly system?: string;
}

const is = (...pids: readonly string[]) => pids.includes(PlatformManager.pid);
const client = () => Number(PlatformManager.client);
/** Some portals send what is no number. */
const isVerified = () => PlatformManager.isAdult > 0;

/** Takes effect also where else the same gift is shown. */
export function markClaimed(claim: Claimed): void {
  if (claim !== MsgId.C2S_2345) GlobalData.playerData[fields[claim]] = 1;
  EventCenter.instance.emit(EventType.PORTAL_GIFTS);
}

const once = (claim: keyof typeof fields, word = '领取奖励', isLit = true): Offer =>
  GlobalData.playerData[fields[claim]] === 0 ? { word, isLit, claim } : { word: '已领取', isDone: true };
const leads = (word: string, page: Parameters<typeof pageOf>[0]): Offer | null =>
  pageOf(page) ? { word, press: () => openPage(page) } : null;
const says = (word: string, text: string): Offer => ({ word, press: () => MsgManager.showErrorText(text) });

/** Of the portal's own program. What counts as one differs. */
function boxOffer(): Offer | null {
  if (is(PLATFORM.swjoy, PLATFORM.yy) && client() !== 2)
    return leads(is(PLATFORM.yy) ? '下载大厅' : '下载盒子', 'program');
  if (client() !== 0) return once(MsgId.C2S_823);
  return is(PLATFORM.driving)
    ? says('下载盒子', '请下载160游戏盒子，并使用盒子登录游戏')
    : says('领取奖励', '需要游戏大厅或游戏盒子登录才能领取');
}

/** The ku25 portal's: who plays in the page is led to it, whatever he has claimed. */
const ku25Offer = (claim: 821 | 2273, word: string) => () =>
  PlatformManager.isMiniLogin() ? once(claim, word) : leads('下载盒子', 'program');

function phoneOffer(status: number, word: string): Offer | null {
  if (status === Phone.none) return leads(word, 'phone');
  return status === Phone.bound
    ? { word: '领取奖励', claim: MsgId.C2S_2345 }
    : { word: '已领取', isDone: true };
}

const pairs = (name: string) => itemsOf(ConfigManager.getGlobalPars(name));
/** "id:count,id:count" */
const clientReward = () =>
  itemsOf((ConfigManager.getGlobalPars('weChatReward') ?? '').split(',').map((pair) => pair.split(':')));
const boxReward = () => itemsOf(ConfigManager.getPlatHeziDownReward()?.item);
const phoneReward = () => itemsOf(ConfigManager.getPlatPhoneReward()?.item);

export const gifts = {
  box: { items: boxReward, offer: boxOffer },
  ku25Welfare: {
    picture: () => 'plathezi_bg1',
    items: clientReward,
    offer: ku25Offer(MsgId.C2S_821, '领取奖励'),
  },
  ku25Daily: {
    picture: () => 'plathezi_bg3',
    items: () => itemsOf(ConfigManager.getHeZiMeiRiJiangLi()[0]?.item),
    info: '每日可领取一次',
    offer: ku25Offer(MsgId.C2S_2273, '盒子奖励'),
  },
  phone: {
    picture: () => (is(PLATFORM.qidian) ? 'platqd_phone' : 'platswjoy_phone'),
    items: phoneReward,
    asksPhone: () => is(PLATFORM.qidian),
    offer: (status) => {
      if (is(PLATFORM.qidian)) return phoneOffer(status, '手机验证');
      return is(PLATFORM.swjoy) && pageOf('phone')
        ? { word: '手机验证', press: () => HttpUtils.openWebUrl(phoneCardPage()) }
        : null;
    },
    tells: true,
  },
  eyssPhone: {
    picture: () => 'eyss_bg0',
    items: phoneReward,
    asksPhone: () => true,
    offer: (status) => phoneOffer(status, '前往绑定'),
    tells: true,
  },
  eyssName: {
    picture: () => 'eyss_bg3',
    items: () => pairs('fcmreward'),
    // The portal says it only at the launch.
    info: '每位玩家可领取一次，认证成功后请重新进入游戏',
    offer: () => (isVerified() ? once(MsgId.C2S_2271, '领取奖励', false) : leads('前往认证', 'realName')),
    tells: true,
  },
  eyssHall: {
    picture: () => 'eyss_bg1',
    items: boxReward,
    offer: () => (client() === 2 ? once(MsgId.C2S_823) : leads('下载大厅', 'program')),
    tells: true,
  },
  realName: {
    picture: () => 'plat_realname',
    items: () => pairs('fcmreward'),
    // The form claims the gift by itself.
    offer: () =>
      !isVerified() && GlobalData.playerData.certSatus === 0
        ? { word: '前往认证', press: () => LayerManager.instance.showDlg('RealNameDlg'), ends: true }
        : once(MsgId.C2S_2271, '领取奖励', false),
    system: 'so_shimingrenzheng',
  },
  wan360: {
    picture: () => 'plat_wan360',
    items: () => itemsOf(ConfigManager.getData(DataFileName.DawanjiaData, '0')?.item),
    offer: () => once(MsgId.C2S_822, '领取奖励', false),
  },
  ownClient: {
    picture: () => 'plat_weiduan',
    items: clientReward,
    offer: () => {
      const { boxdownload } = PlatformManager.pfInfo;
      if (PlatformManager.isMiniLogin()) return once(MsgId.C2S_821);
      return boxdownload
        ? { word: '下载微端', press: () => HttpUtils.openWebUrl(boxdownload), ends: true }
        : null;
    },
    system: SYSOPEN_CONST.WEIDUAN,
  },
  boxTeaser: {
    items: boxReward,
    info: '使用游戏大厅或游戏盒子登录，即可领取',
    // Closing leads there, too.
    offer: () => ({ word: '前往下载', press: () => {}, ends: true }),
  },
} satisfies Record<string, Gift>;

export const closeSystemOf = ({ system }: Gift): void => {
  if (system) SysOpenManager.instance.sysClose(system);
};
