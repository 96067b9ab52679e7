/*
 * Brings the server's answers about portal gifts into the player's record and lets red dots follow
 * from it. Handlers and red dots are registered as soon as the module loads, while the manager
 * listens for slots, settings and the new day only between start and stop. Each answer for the QQ
 * menus is stored first and announced by an event afterwards, since whoever hears the event reads
 * the record. In those maps 0 means that a gift can be claimed, which is what their red dots look
 * for.
 */
import type { Managers } from '../boot/managers';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { onReply, registerHandlers } from '../net/netFun';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import type { HubDialog } from '../ui/HubDialog';
import { redDots } from '../ui/reddots/rules';
import { closeSystemOf, gifts, markClaimed } from './gifts';
import type { EyssDlg, PortalDlg } from './PortalDlg';
import { settingChanged } from './publisherCode';
import { fillSlots, isLit, PortalSlot } from './slots';

/**
 * Adds these windows to the shared list of types, so that opening one by name yields its class. It
 * has no effect at run time.
 */
declare module '../ui/WindowParams' {
  interface Windows {
    PubPlatDlg: HubDialog;
    HeZiDlgKU25: HubDialog;
    PlatIqyDlg: HubDialog;
    PlatQiDianDlg: HubDialog;
    PlatSwjoyActiveDlg: HubDialog;
    PlatDrvingActiveDlg: PortalDlg;
    PlatYyActiveDlg: PortalDlg;
    PlatLieBaoActiveDlg: PortalDlg;
    PlatHuYaActiveDlg: PortalDlg;
    EyssDlg: EyssDlg;
  }
}

const me = () => GlobalData.playerData;

interface LevelState {
  readonly intValue: number;
  readonly intValue2: number;
}
/**
 * Builds the keys under which the menus look up levels: kind 3 with an intValue of 30 becomes
 * "3_30", and intValue2 is its state.
 */
const ofLevels = (kind: number, states: readonly LevelState[]) =>
  states.map(({ intValue, intValue2 }) => [`${kind}_${intValue}`, intValue2] as const);

registerHandlers({
  // The form for real names claims this gift, too.
  2271: (code) => {
    // A refused claim leaves both the gift and its icon as they were.
    if (code !== 0) return;
    markClaimed(MsgId.C2S_2271);
    closeSystemOf(gifts.realName);
  },
  ...onReply({
    // The map is made anew from the whole answer, so states that it no longer names do not linger.
    2340: ({ xinshou, everyday, lvAwards }) => {
      me().qq_datingtequan_reward = new Map([['1', xinshou], ['2', everyday], ...ofLevels(3, lvAwards)]);
      EventCenter.instance.emit(EventType.PLATFORM_QQ_DATINGSTATUS);
    },
    2342: ({ list }) => {
      me().qq_dakawan_reward = new Map(list.map(({ strValue, intValue }) => [strValue, intValue]));
      EventCenter.instance.emit(EventType.PLATFORM_QQ_DAKASTATUS);
    },
    // One answer fills two maps: keys 1 to 3 for the zone, 4 to 8 for yellow diamonds. Both must
    // be set before the single event goes out.
    2356: (reply) => {
      const { xinshou, everyday, lvAwards, hzXinshou, hzLvAwards, hzEvery, hhEvery, nfEvery } = reply;
      me().qq_zone_reward = new Map([['1', xinshou], ['2', everyday], ...ofLevels(3, lvAwards)]);
      me().qq_huangzuan_reward = new Map([
        ['4', hzXinshou],
        ...ofLevels(5, hzLvAwards),
        ['6', hzEvery],
        ['7', hhEvery],
        ['8', nfEvery],
      ]);
      EventCenter.instance.emit(EventType.PLATFORM_QQ_ZONE_STATUS);
    },
  }),
});

/**
 * Slots announce themselves through the same event as single gifts. With a `system` the dot is
 * tied to that feature as well.
 */
const slot = (place: PortalSlot, system?: string) => ({
  system,
  events: [EventType.PORTAL_GIFTS],
  isOn: () => isLit(place),
});
/**
 * True as soon as one state is 0; an empty record, as before the first answer, gives false.
 */
const canTake = (record: ReadonlyMap<string, number>) => [...record.values()].includes(0);

redDots({
  hezifuli: slot(PortalSlot.boxWelfare, 'so_ku25'),
  hezimeirichongzhi: slot(PortalSlot.boxRecharge, 'so_ku25'),
  hezimeiridenglu: slot(PortalSlot.boxLogin, 'so_ku25'),
  publoginday: slot(PortalSlot.loginDays),
  pubRoleLv: slot(PortalSlot.roleLevel),
  pubVipRed: slot(PortalSlot.vip),
  pubVipDaily: slot(PortalSlot.vipDaily),
  yyVipXinfu: slot(PortalSlot.member),
  chaowanVipLb: slot(PortalSlot.superMember),
  pubhezi: {
    events: [EventType.PORTAL_GIFTS],
    // Two conditions: the small login and a gift not yet claimed. markClaimed sets boxStatus to 1
    // and raises the event that puts the dot out.
    isOn: () => PlatformManager.isMiniLogin() && me().boxStatus === 0,
  },
  qqlibao: {
    events: [EventType.PLATFORM_QQ_DATINGSTATUS],
    isOn: () => canTake(me().qq_datingtequan_reward),
  },
  qqtequan: { events: [EventType.PLATFORM_QQ_DAKASTATUS], isOn: () => canTake(me().qq_dakawan_reward) },
  zonedating: { events: [EventType.PLATFORM_QQ_ZONE_STATUS], isOn: () => canTake(me().qq_zone_reward) },
  zonehuangzuandating: {
    events: [EventType.PLATFORM_QQ_ZONE_STATUS],
    isOn: () => canTake(me().qq_huangzuan_reward),
  },
});

let events: EventProxy | null = null;

export const managers = {
  PortalGifts: {
    start: () => {
      events = EventProxy.create(null);
      events.addReply(MsgId.S2C_2272, ({ list }) => fillSlots(list.map(({ strValue }) => strValue)));
      events.addEvent(EventType.SET_CHANGE, settingChanged);
      // The daily gift can be had again: at 0 its offer turns from claimed back to a claim, and
      // the event makes windows and dots look anew.
      events.addEvent(EventType.DAY_UPDATE, () => {
        me().everyDaySatus = 0;
        EventCenter.instance.emit(EventType.PORTAL_GIFTS);
      });
    },
    // Does nothing if the manager was not started.
    stop: () => events?.removeAllEventListeners(),
  },
} satisfies Managers;
