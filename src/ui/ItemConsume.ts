/*
 * Shows how many of an item the bag holds against how many are needed, with its picture. `init`
 * stores the request, and the first one on an active node begins to listen for bag changes. Both
 * `init` and those changes end in `#draw`, which counts the bag anew, and `costText` puts the
 * coloured text together.
 */
import { COLOR_CONST, greenIf } from '../data/const/colours';
import { MsgType } from '../data/const/messages';
import { itemIcon, itemRow } from '../data/itemRows';
import { Node, RichText, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { formatNum2 } from '../kit/numbers';
import { rooms } from '../kit/rooms';
import { BaseView } from './BaseView';
import { paint } from './markup/HtmlUtils';
import { MsgManager } from './messages/MsgManager';
import { PopManager } from './pop/PopManager';
import { TipsComp } from './tips/TipsComp';
import { TIPS_TYPE } from './tips/tipsTypes';

/**
 * `init` replaces these as a whole: without options the former ones stay, with new ones nothing of
 * the former is kept.
 */
interface ConsumeOptions {
  /** Between the two numbers. */
  readonly join?: string;
  /** Shortens what is needed as well. */
  readonly format?: boolean;
  /** Offers to get more while there is too little. */
  readonly showAdd?: boolean;
  /** Of the picture. */
  readonly width?: number;
  readonly height?: number;
}

/** What of an item something costs, against what the bag holds. It follows the bag by itself. */
export class ItemConsume extends BaseView {
  readonly #ui = this.refs({ img_icon: Sprite, item_num: RichText, btnAdd: Node });
  #id = '';
  #need = 0;
  #options: ConsumeOptions = {};
  #listens = false;

  init(id: string, need: number | string, options?: ConsumeOptions): void {
    if (id !== this.#id) {
      this.#id = id;
      // `#draw` loads a picture only while there is none, so that of the former item has to go
      // first.
      this.loadTextureEnd('', null, this.#ui.img_icon, null);
    }
    if (!itemRow(id)) {
      MsgManager.showMsg('未找到配置', MsgType.RIGHT_BOTTOM);
      return;
    }
    this.#need = Number(need);
    if (options) this.#options = options;
    // An inactive node only keeps the request: this call neither draws nor begins to listen.
    if (!this.node.active) return;
    if (!this.#listens) {
      this.#listens = true;
      this.hear(EventType.ITEM_CHANGE, (changes) => {
        // The id is read when the event comes, so one listener serves later items too. An event
        // without changes redraws as well.
        if (!changes || this.#id in changes) this.#draw();
      });
    }
    this.#ui.img_icon.getComponent(TipsComp)?.setData({ id }, TIPS_TYPE.ITEM_TIPS);
    this.#draw();
  }

  showAddBtn(on = true): void {
    this.#ui.btnAdd.active = on;
  }
  onShowHelpDlg(): void {
    PopManager.showHelp(this.#id);
  }

  #draw(): void {
    const { img_icon, item_num } = this.#ui;
    const { join = '/', format, showAdd = false, width, height } = this.#options;
    if (width && height) img_icon.node.setSize(width, height);
    if (!img_icon.frame) this.loadRemoteImg(itemIcon(this.#id), img_icon);
    const owned = rooms.items.getAllItemCountById(this.#id);
    const isEnough = owned >= this.#need;
    // With `showAdd`, 3 of 5 offers the button and 5 of 5 hides it.
    this.showAddBtn(showAdd && !isEnough);
    const need = format ? formatNum2(this.#need) : this.#need;
    item_num.string = costText(formatNum2(owned), `${join} ${need}`, isEnough);
  }
}

/** What there is in green or red, then what is needed. */
export const costText = (owned: string, rest: string, isEnough: boolean): string =>
  paint(COLOR_CONST.WHITE, `${paint(greenIf(isEnough), owned)} ${rest}`);
