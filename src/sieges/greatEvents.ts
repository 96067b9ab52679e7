/** What guilds and servers fight over, each with its own page and its own map. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { DialogName } from '../data/DialogName';
import { LanguageConst } from '../data/text/LanguageConst';
import { DateDisplay } from '../kit/DateDisplay';
import { DateUtils } from '../kit/DateUtils';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { MapManager } from '../play/MapManager';
import { closeOnLeaving } from '../play/travel';
import { fillCells, itemsOf } from '../ui/cells';
import type { ItemCell } from '../ui/ItemCell';
import { MsgManager } from '../ui/messages/MsgManager';

export interface GreatEvent {
  /** Its row of `ActivityData`. */
  readonly activity: string;
  readonly mapId: string;
  readonly rules: readonly string[];
  /** A title, and what players are told of the levels of servers. */
  readonly levels: readonly [title: string, text: string];
  /** The window in which its page stands. */
  readonly hall: DialogName;
  /** Of its place, from the content server. */
  readonly picture: string;
}

const {
  kf_server_title,
  kf_server_desc,
  kuafushabake1,
  kuafushabake2,
  kuafushabake_sys_desc: league,
  lingtu_sys_desc: land,
  dqz_sys_desc: flags,
  kfboss_sys_desc: expedition,
  kuafumijing_sys_desc: realm,
  txt_sys_desc: tower,
} = LanguageConst;
const hall = DialogName.BayedatingDlg;

export const GREAT_EVENTS = {
  expedition: {
    activity: 'hd_kfboss',
    mapId: '6210',
    rules: [expedition.kfboss1, expedition.kfboss2, expedition.kfboss3],
    levels: [kf_server_title, kf_server_desc],
    hall,
    picture: 'bg/yuanzheng_bg.jpg',
  },
  /** Of its rows in `ActivityData` there are several: the first siege of a server, and those of each week. */
  city: {
    activity: 'hd006',
    mapId: '6022',
    rules: Array.from({ length: 12 }, (_, i) => LanguageConst[`pc_vkrb_${i + 1}` as 'pc_vkrb_1']),
    levels: [kf_server_title, kf_server_desc],
    hall,
    picture: 'bg/qingyue_bg.jpg',
  },
  land: {
    activity: 'hd_ltzd',
    mapId: '6081',
    rules: [land.lingtu1, land.lingtu2, land.lingtu3],
    levels: [kf_server_title, kf_server_desc],
    hall,
    picture: 'bg/lingtu_bg.jpg',
  },
  flags: {
    activity: 'hd_dqz',
    mapId: '6091',
    rules: [flags.dqz1, flags.dqz2, flags.dqz3],
    levels: [LanguageConst.duoqizhan1, LanguageConst.duoqizhan2],
    hall,
    picture: 'bg/duoqi_bg.jpg',
  },
  league: {
    activity: 'hd_kfshacheng',
    mapId: '6402',
    rules: [league.kfsbk1, league.kfsbk2, league.kfsbk3],
    levels: [kuafushabake1, kuafushabake2],
    hall,
    picture: 'bg/lianmeng_bg.jpg',
  },
  tower: {
    activity: 'hd020',
    mapId: '6071',
    rules: [tower.sixtower1, tower.sixtower2, tower.sixtower3],
    levels: [LanguageConst.sixtower1, LanguageConst.sixtower2],
    hall,
    picture: 'bg/lunhui_bg.jpg',
  },
  realm: {
    activity: 'hd_kfmijing',
    mapId: '6301',
    rules: [realm.kfmj1, realm.kfmj2, realm.kfmj3],
    levels: [kuafushabake1, kuafushabake2],
    hall: DialogName.HaidaoDlg,
    picture: 'bg/longtanmijing_bg.jpg',
  },
} satisfies Record<string, GreatEvent>;

/** Milliseconds before its start from which on pages count down. */
export const SOON = 3_600_000;
const { formatGameTime, getGameDay } = DateUtils;
export const isToday = (start: number): boolean =>
  getGameDay(start) === getGameDay(SvrTimeUtils.getSvrTime());
export const hourOf = (start: number): string => formatGameTime(start, DateDisplay.DISPLAY_7);
export const dateOf = (start: number): string => formatGameTime(start, DateDisplay.DISPLAY_10);

/** While it runs, or when the server alone may say no; the window that led there closes. */
export function enterEvent(
  { activity, mapId, hall }: GreatEvent,
  window = hall,
  isOpen = rooms.activities.activeIsOpen(activity),
): void {
  if (!isOpen) {
    MsgManager.showError('e_hdkf1');
    return;
  }
  MapManager.getInstance().enterMap(mapId);
  closeOnLeaving(window);
}

/** What an event promises, by its row of `ActivityData`. */
export function showPrizes(cells: ItemCell[], activity: string): void {
  const prizes = ConfigManager.getData(DataFileName.ActivityData, activity)?.fbInfoPanelItems;
  fillCells(cells, itemsOf(prizes));
}
