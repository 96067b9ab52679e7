/*
 * Shows one fate star as orb, picture and level, with a tooltip that describes it, and offers a
 * menu of what can be done with it. A caller first hands over the star through init, which clears
 * the marks and the level text, and then sets the level and marks it wants. The star and its level
 * are remembered because the tooltip and the menu on mobile are both built from them.
 */
import { QUALITY_COLOR } from '../data/const/colours';
import { Label, Node, type PointerInput, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { ItemMenusDlg, type MenuAction } from '../items/ItemMenusDlg';
import type { ItemMsg } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from '../ui/BaseView';
import { TipsComp } from '../ui/tips/TipsComp';
import { TipsManager } from '../ui/tips/TipsManager';
import { TIPS_TYPE } from '../ui/tips/tipsTypes';
import { levelOf } from './LieMingManager';

/** A star at a level, and what can be done with it. */
export interface StarTips {
  readonly id: string;
  readonly level: number;
  readonly actions: readonly MenuAction[];
}

export const act = (type: string, clickUse: () => void): MenuAction => ({ type, params: { clickUse } });

/** Points from the pointer to the menu. */
const ASIDE = 15;

/** A fate star: one of the bag, or only what it is. */
export class ItemCellMingGe extends BaseView {
  readonly #ui = this.refs({
    bg: Node,
    orb: Sprite,
    icon: Sprite,
    txtLevel: Label,
    lock: Node,
    better: Node,
  });
  #id = '';
  #level = 1;

  init({ id = '', itemInfo }: { readonly id?: string; readonly itemInfo?: ItemMsg | null }): void {
    const shown = itemInfo?.id ?? id;
    // The same star drawn again keeps its level for the tooltip; another one starts at 1, so that
    // it can't inherit the level of the star before it.
    if (shown !== this.#id) this.#level = 1;
    this.#id = shown;
    const { orb, icon, txtLevel } = this.#ui;
    for (const { node } of [orb, icon]) node.active = this.#id !== '';
    this.showBinded(false);
    this.showBetter(false);
    if (this.#id) {
      orb.color = QUALITY_COLOR[ItemManager.getCfgById(this.#id)?.quality ?? 0]!;
      this.loadRemoteImg(ItemManager.getItemIcon(this.#id), icon);
    } else this.loadTextureEnd('', null, icon, null);
    // The text goes even when the level is kept, so a caller that wants it must call setLeftGrade
    // after init.
    txtLevel.string = '';
    this.#describe(itemInfo ? levelOf(itemInfo) : this.#level);
  }

  /** 0 hides it. */
  setLeftGrade(level: number): void {
    const { txtLevel } = this.#ui;
    txtLevel.string = level ? `${level}级` : '';
    // The tooltip needs a real level: 0 clears the text but describes the star at level 1.
    this.#describe(level || 1);
  }
  showBg(on: boolean): void {
    this.#ui.bg.active = on;
  }
  showBinded(on: boolean): void {
    this.#ui.lock.active = on;
  }
  showBetter(on: boolean): void {
    this.#ui.better.active = on;
  }

  #describe(level: number): void {
    this.#level = level;
    const tips = this.getComponent(TipsComp)!;
    // A cell is used again for other stars, so an emptied one must give up its tooltip or it would
    // go on describing the last star.
    if (this.#id) tips.setData(this.#tips([]), TIPS_TYPE.LIEMING_TIPS);
    else tips.unRegisterTips();
  }
  #tips(actions: readonly MenuAction[]): StarTips {
    return { id: this.#id, level: this.#level, actions };
  }

  /** What can be done with the star: beside the pointer, or for fingers on its tooltip. */
  offer(actions: readonly MenuAction[], { uiPos }: PointerInput): void {
    if (PlatformManager.isMobileGame) TipsManager.showTips(this.node, uiPos, this.#tips(actions));
    else {
      // The menu hangs from the node's origin, not from the event: an origin at (100, 200) puts it
      // at (115, 185).
      const { x, y } = this.node.toWorld({ x: 0, y: 0 });
      ItemMenusDlg.showMenusLieMing({ pos: { x: x + ASIDE, y: y - ASIDE }, actions, parentNode: this.node });
    }
  }
}
