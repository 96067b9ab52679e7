import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { MsgType } from '../../data/const/messages';
import { DialogName } from '../../data/DialogName';
import { GameUtils } from '../../data/GameUtils';
import type { TemplateValues } from '../../data/GameUtils.templates';
import { GlobalData } from '../../data/player/GlobalData';
import { input, type Point, screen } from '../../engine';
import { MyLog } from '../../kit/MyLog';
import { rooms } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { TimeManager } from '../../kit/TimeManager';
import { PlatformManager } from '../../platform/PlatformManager';
import { LayerManager } from '../LayerManager';
import { HtmlUtils } from '../markup/HtmlUtils';
import { PoolManager, PoolType } from '../PoolManager';
import { PopManager } from '../pop/PopManager';
import { MsgBottomCenterComp } from './MsgBottomCenterComp';
import { MsgFollowMouseComp } from './MsgFollowMouseComp';
import { MsgTopComp } from './MsgTopComp';

type ErrorRow = RowOf<'ErrorData'>;

/** An announcement of the server: a row of `MsgData` and what fills it. */
interface TvMsg {
  readonly id: number;
  readonly strs: readonly string[];
}

/** Of notices, bright enough for their dark band. */
const TONE = { success: '#A8F07A', error: '#FF8571' } as const;

/** What must happen besides the text of some errors; false: instead of it. */
const extras: Readonly<Record<string, (row: ErrorRow) => boolean>> = {
  e_public_10: () => false,
  e_sqcwdisappear({ value }) {
    if (SvrTimeUtils.getOpenServerDay() > 2) return false;
    const openVip = () => LayerManager.instance.showDlg(DialogName.VipDlg, 2);
    PopManager.showPop(value, openVip, null, { btnNum: 1, okStr: '前往查看' });
    return false;
  },
  e_item40() {
    rooms.items.getItemCountByIndex();
    return true;
  },
};

/** Everything that the game tells the player in passing. Between `destroy` and the next `init` it is silent. */
export class MsgManager {
  static isInit = false;
  static errorCodeMap: ReadonlyMap<number, ErrorRow> | null = null;
  /** The table from which the map was made: a later login may bring a newer one. */
  static #errorRows: readonly ErrorRow[] | null = null;
  /** Timers of the announcements that come later. */
  static readonly #pending = new Set<number>();

  static init(): void {
    MsgManager.isInit = true;
  }

  static destroy(): void {
    MsgManager.isInit = false;
    for (const id of MsgManager.#pending) TimeManager.clearTimer(id);
    MsgManager.#pending.clear();
  }

  /** The text of an id of `ErrorData`, or of a row, with what may help the player. */
  static showError(
    id: string | null,
    params: TemplateValues | null = null,
    row: ErrorRow | null = null,
  ): void {
    if (!MsgManager.isInit) return;
    const error = id ? ConfigManager.getData(DataFileName.ErrorData, id) : row;
    if (!error) {
      MyLog.log('错误id不存在：', id);
      return;
    }
    if (extras[error.id]?.(error) === false) return;
    const { code, value, pos, time, shine, deficiency } = error;
    const text = GameUtils.parseText(value, params);
    // Whoever is refused something in a window does not see the bar behind it.
    const isHidden = !!code && LayerManager.instance.isReading();
    for (const route of pos?.length ? pos.map(Number) : [MsgType.MOUSE_POS]) {
      const place = isHidden && route === MsgType.CENTER_BOTTOM ? MsgType.MOUSE_POS : route;
      MsgManager.showMsg(text, place, null, null, time, shine === 1);
    }
    if (error.id === 'e_public_3' && params) PopManager.showHelp(String(params[0]));
    else if (deficiency) PopManager.showErrorHelp(deficiency);
  }

  /** The text of a result that the server sent; results above 0 are errors. */
  static showErrorByCode(code: number, params: TemplateValues | null = null): void {
    if (code <= 0) return;
    const rows = ConfigManager.getAllData(DataFileName.ErrorData);
    if (!rows) return;
    if (rows !== MsgManager.#errorRows) {
      MsgManager.#errorRows = rows;
      MsgManager.errorCodeMap = new Map(rows.map((row) => [Number(row.code), row]));
    }
    const row = MsgManager.errorCodeMap!.get(code) ?? null;
    if (row?.id === 'e_n10002') rooms.control.removeMaxItem();
    if (row) MsgManager.showError(null, params, row);
    else MyLog.log('错误id不存在：', code);
  }

  static showErrorText(text: string, route: number = MsgType.MOUSE_POS): void {
    MsgManager.showMsg(text, route);
  }

  /** Something has worked. */
  static showSuccess(text: string): void {
    MsgManager.showMsg(HtmlUtils.setColor(text, TONE.success), MsgType.OPTION, null, 0);
  }

  static showTvMsg({ id, strs }: TvMsg): void {
    if (!MsgManager.isInit) return;
    const row = ConfigManager.getData(DataFileName.MsgData, String(id));
    if (!row) {
      MyLog.log('不存在 msg:', id);
      return;
    }
    const { lv, pos, msg, exlink, exlinkPar, delay, channel } = row;
    if (GlobalData.playerData.level < (lv ?? 0) || !pos?.length) return;
    const plain = GameUtils.parseText(msg, strs);
    const command = exlinkPar === 'maplink' ? `maplink,${strs[2]},${strs[3]?.replace('~', ',')}` : exlinkPar;
    const linked = exlink ? `${plain} ${HtmlUtils.addClickHtml(command, exlink)}` : plain;
    const show = () => {
      for (const route of pos) {
        if (route === MsgType.CHAT) {
          rooms.social.addChatMsg({ text: linked, text1: plain, pos, type: channel ?? undefined, id });
        } else MsgManager.showMsg(route === MsgType.TOP_SAID ? plain : linked, route);
      }
    };
    if (!delay) {
      show();
      return;
    }
    const timer = TimeManager.doOnce(() => {
      MsgManager.#pending.delete(timer);
      show();
    }, delay / 1000);
    MsgManager.#pending.add(timer);
  }

  /** A line of the message log; the value fills the text's first placeholder, or follows a text without one. */
  static addMsgLog(text: string, value: string | number | null = null): void {
    const line = text.replace(/%[sd]|$/, (place) => (value === null ? place : String(value)));
    MsgManager.showMsg(line, MsgType.RIGHT_BOTTOM);
  }

  /** Shows markup on a route of `MsgType`. Beside the pointer it is red, unless a colour flag says that it has its own. */
  static showMsg(
    text: string,
    route: number,
    params: TemplateValues | null = null,
    colourFlag: number | null = null,
    time: number | null = null,
    shine = false,
  ): void {
    if (!MsgManager.isInit) return;
    const markup = GameUtils.parseText(text, params);
    if (route === MsgType.RIGHT_BOTTOM) rooms.hud.addMessageLog(markup);
    else if (route === MsgType.TOP_SAID) MsgTopComp.instace?.showSaid(markup);
    else if (route === MsgType.TOP_BROADCAST) MsgTopComp.instace?.showBroadCast(markup);
    else if (route === MsgType.CENTER_BOTTOM) {
      MsgBottomCenterComp.instance?.showMsg(markup, time || undefined, shine);
    } else if (route === MsgType.OPTION || route === MsgType.MOUSE_POS) {
      const ownColour = colourFlag !== null && colourFlag !== -1;
      const follows = route === MsgType.MOUSE_POS && !PlatformManager.isMobileGame;
      PoolManager.create(PoolType.MsgFollowMouse)
        ?.getComponent(MsgFollowMouseComp)
        ?.showMsg(
          ownColour ? markup : HtmlUtils.setColor(markup, TONE.error),
          follows ? besidePointer() : null,
        );
    }
  }

  /** Counts down in the middle of the screen; "{0}" in the text is the time that is left. */
  static showTimeDown(
    msg: string,
    time: number,
    timeDisplay: string = TimeDisplay.Display_10,
    callBack: (() => void) | null = null,
  ): void {
    LayerManager.instance.showDlg(DialogName.TimeDownDlg, { msg, time, timeDisplay, callBack });
  }

  static closeTimeDown(): void {
    LayerManager.instance.closeDlg(DialogName.TimeDownDlg);
  }
}

/** Counted from the middle of the screen, with room for what rises from there. */
function besidePointer(): Point {
  const { x, y } = input.lastUiPos;
  const { halfWidth, halfHeight } = screen;
  return { x: Math.min(x - halfWidth, halfWidth - 220), y: Math.min(y - halfHeight, halfHeight - 100) };
}
