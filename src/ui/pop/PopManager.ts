import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { DialogName } from '../../data/DialogName';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { assets, defer, instantiate, isValid, type Node, Prefab, sceneRoot } from '../../engine';
import { CmdUtils } from '../CmdUtils';
import { LayerManager } from '../LayerManager';
import { SysOpenManager } from '../opening/SysOpenManager';
import { running } from '../running';
import { TopPopup } from './TopPopup';

export interface PopOptions {
  readonly title?: string;
  readonly okStr?: string;
  readonly cancelStr?: string;
  /** 2 buttons, 1 (OK alone) or 0. */
  readonly btnNum?: number;
  readonly buttonNum?: number;
  readonly showClose?: boolean;
  /** More markup below the message. */
  readonly desc2?: string;
  /** Offers "don't ask again", remembered under this key: one of `POP_CHECK_CONST`, or a text. */
  readonly check?: string | number;
  /** That box starts without its tick. */
  readonly notSelected?: boolean;
}

/** A question to the player. The message is markup: names go through `escapeRich`. */
export interface PopRequest {
  readonly msg: string;
  readonly okFun?: (() => void) | null;
  readonly cancelFun?: (() => void) | null;
  readonly params?: PopOptions | null;
}

const TOP_POPUP = 'prefab/common/TopPopup';

/** Asks the player, one question after the other, and opens the pages of rules and help. */
export class PopManager {
  /** What need not be asked any more until the next entry into the game. Links write the keys as texts. */
  static readonly notPopMap = new Set<string>();
  /** What is asked next. */
  static readonly popParams: PopRequest[] = [];
  static #isPrepared = false;

  /** When the main scene ends: the questions of one login must not be answered in the next. */
  static destroy(): void {
    PopManager.popParams.length = 0;
  }

  static showPop(
    msg: string,
    okFun: PopRequest['okFun'] = null,
    cancelFun: PopRequest['cancelFun'] = null,
    params: PopOptions | null = null,
  ): void {
    if (params?.check !== undefined && PopManager.hasCheckType(params.check)) {
      okFun?.();
      return;
    }
    const request = { msg, okFun, cancelFun, params };
    const windows = LayerManager.instance;
    if (!windows.isOpened(DialogName.CommonPop)) {
      windows.showDlg(DialogName.CommonPop, request, PopManager.checkNextPop);
      return;
    }
    // As long as its window loads, a second click asks the first question again.
    const isLoading = !windows.getDialogByName(DialogName.CommonPop);
    const first: PopRequest | null = isLoading ? windows.getDlgInfo(DialogName.CommonPop)!.openParams : null;
    if (![first, ...PopManager.popParams].some((waiting) => waiting?.msg === msg))
      PopManager.popParams.push(request);
  }

  /** Once the window that is closing is gone, or did not come. */
  static checkNextPop(): void {
    defer(() => {
      const windows = running.windows;
      // Somebody may have asked something meanwhile.
      if (!windows || windows.isOpened(DialogName.CommonPop)) return;
      const next = PopManager.popParams.shift();
      if (next) windows.showDlg(DialogName.CommonPop, next, PopManager.checkNextPop);
    });
  }

  static addPopCheck(key: string | number): void {
    PopManager.notPopMap.add(String(key));
  }
  static delPopCheck(key: string | number): void {
    PopManager.notPopMap.delete(String(key));
  }
  static hasCheckType(key: string | number): boolean {
    return PopManager.notPopMap.has(String(key));
  }
  static resetPopCheck(): void {
    PopManager.notPopMap.clear();
  }

  /** Fetches the pop-up over everything while there is a line: it is needed most when there is none. */
  static prepareTopPopup(): void {
    if (PopManager.#isPrepared) return;
    PopManager.#isPrepared = true;
    assets.load(TOP_POPUP, Prefab, (_error, prefab) => {
      if (prefab) prefab.addRef();
      else PopManager.#isPrepared = false;
    });
  }

  /** Over everything, in any scene, for when the game itself cannot go on. A second one replaces the first. */
  static showTopPopupView(
    msg: string,
    okFun: PopRequest['okFun'] = null,
    cancelFun: PopRequest['cancelFun'] = null,
    params: PopOptions | null = null,
  ): void {
    const request = { msg, okFun, cancelFun, params };
    const canvas = sceneRoot.getChild('Canvas');
    const show = (popup: Node) => {
      popup.active = true;
      popup.setSiblingIndex(9999);
      popup.getComponent(TopPopup)!.refresh(request);
    };
    const shown = canvas?.getChild('TopPopup');
    if (shown) {
      show(shown);
      return;
    }
    assets.load(TOP_POPUP, Prefab, (_error, prefab) => {
      if (!prefab || !canvas || !isValid(canvas)) return;
      let popup = canvas.getChild('TopPopup');
      if (!popup) {
        popup = instantiate(prefab.addRef());
        popup.on('destroyed', () => prefab.decRef(false));
        popup.name = 'TopPopup';
        popup.parent = canvas;
      }
      show(popup);
    });
  }

  /** Opens the page of rules, or closes it. */
  static showRule(msg: string, title = '提示'): void {
    LayerManager.instance.showOrHideDlg(DialogName.RuleDlg, { msg, title });
  }

  /** How to get an item. */
  static showHelp(itemId: string): void {
    showHelpRow(ConfigManager.getGameHelpCfgByItemId(itemId));
  }

  /** "help,<id of HelpData>" or "recharge", from the rows of errors. */
  static showErrorHelp(spec: string): void {
    const [kind, id = ''] = spec.split(',');
    if (kind === 'help') showHelpRow(ConfigManager.getData(DataFileName.HelpData, id));
    if (kind !== 'recharge' || !SysOpenManager.isOpenRecharge()) return;
    const options = { okStr: '确 认', cancelStr: '取 消', btnNum: 2, showClose: true };
    PopManager.showPop(LanguageConst.recharge, () => CmdUtils.showRecharge(), null, options);
  }
}

/** Help is meant for players of certain levels. */
export function suitsPlayer({ minLv, maxLv }: RowOf<'HelpData'>): boolean {
  const { level } = GlobalData.playerData;
  return level >= minLv && level <= maxLv;
}

function showHelpRow(row: RowOf<'HelpData'> | null): void {
  if (row && suitsPlayer(row)) LayerManager.instance.showDlg(DialogName.HelpDlg, row);
}
