import { DialogName } from '../../data/DialogName';
import { DOUBLE_CLICK, isValid, type Node, type Point, type PointerInput, screen, tween } from '../../engine';
import { EventProxy } from '../../kit/EventProxy';
import { EventType } from '../../kit/EventType';
import { Singleton } from '../../kit/Singleton';
import { thingOf } from '../../kit/thingOf';
import { PlatformManager } from '../../platform/PlatformManager';
import { DragDropManager } from '../DragDropManager';
import { LayerManager } from '../LayerManager';
import { running } from '../running';
import { BaseTips } from './BaseTips';
import { itemPanel } from './itemPanel';
import { TipsComp } from './TipsComp';
import { AUTO_EVENT_TYPE, TIPS_TYPE, TOUCH_TYPE } from './tipsTypes';

/** What a node has to tell; its listeners carry it as their target. */
interface TipsInfo {
  /** What its owner has said about it. */
  given: unknown;
  /** What is shown: `showTips` may add what can be done with it. */
  tipsData: unknown;
  type: TIPS_TYPE;
  /** The panel's window name; empty until it is first shown. */
  dialgId: string;
  showBtnsType: number;
  /** What shows it. */
  gesture: TOUCH_TYPE | 'mouse';
}

const panels: Readonly<Partial<Record<TIPS_TYPE, DialogName>>> = {
  [TIPS_TYPE.SKILL_TIPS]: DialogName.SkillTips,
  [TIPS_TYPE.BUFF_TIPS]: DialogName.BuffTips,
  [TIPS_TYPE.TALENT_TIPS]: DialogName.TalentTips,
  [TIPS_TYPE.LIEMING_TIPS]: DialogName.LieMingTips,
};

/** On the phone layout these stay when the player presses elsewhere: they have buttons, and close themselves. */
const withButtons: ReadonlySet<string> = new Set([
  DialogName.ItemTips,
  DialogName.EquipTips,
  DialogName.LieMingTips,
  DialogName.FashionTips,
  DialogName.ItemSpecialTips,
]);

/** Seconds. */
const HOVER = 0.3;
const LONG_PRESS = 1;
/** Between the pointer and the panel. */
const GAP = 10;
/** Where a panel is laid out before anybody sees it. */
const UNSEEN = -10_000;

/** Shows what the thing under the pointer is. */
export class TipsManager extends Singleton {
  static get instance(): TipsManager {
    return TipsManager.getInstance();
  }

  readonly _tipsDataMap = new Map<number, TipsInfo>();
  readonly _tipsMap = new Map<string, BaseTips>();
  _target: Node | null = null;
  _curPos: Point = { x: 0, y: 0 };
  readonly #events = EventProxy.create(null);
  #delay = tween({});
  /** The panel on the layer may be seen. */
  #isPlaced = false;

  override _init(): void {
    this.#events.addEvent(EventType.MOUSE_DOWN_GLOBAL, this.#onPress, this);
  }

  /** When the main scene ends. The next one starts with a manager of its own. */
  static destroy(): void {
    TipsManager.destroyInstance();
  }
  override destroy(): void {
    this.#delay.stop();
    this.#events.removeAllEventListeners();
    this._tipsDataMap.clear();
    for (const { node } of this._tipsMap.values()) node.destroy();
  }

  /** Gives a node its tooltip, in place of what it had. */
  static registerTips(
    node: Node,
    data: unknown = null,
    type: TIPS_TYPE = TIPS_TYPE.NORMAL_TIPS,
    autoReg: AUTO_EVENT_TYPE = AUTO_EVENT_TYPE.AUTO,
    showBtnsType = 0,
  ): void {
    if (isValid(node)) TipsManager.instance.#register(node, data, type, autoReg, showBtnsType);
  }

  static unRegisterTips(node: Node): void {
    TipsManager.instance.#unregister(node);
  }

  /** Shows a registered node's tooltip at a place of the screen, without waiting. */
  static showTips(node: Node, position: Point, data: unknown = null): void {
    const manager = TipsManager.instance;
    const info = manager._tipsDataMap.get(node.uid);
    if (!info) return;
    manager.#hide(node);
    // Another item may have another panel.
    if (data !== null) Object.assign(info, { tipsData: data, dialgId: '' });
    manager.#showNow(node, position);
  }

  /** Hides the panel of a node, or without one the panel of that name. */
  static unShowTips(node: Node | null, windowName = ''): void {
    const manager = TipsManager.instance;
    if (node) manager.#hide(node);
    else manager.#detach(manager._tipsMap.get(windowName));
  }

  /** An item in a window of its own, closed by a press beside it. */
  static showTipsDlg(data: { readonly id: string }): void {
    LayerManager.instance.showDlg(DialogName.TipsDlg, data);
  }

  // ---- listening ----

  #register(
    node: Node,
    tipsData: unknown,
    type: TIPS_TYPE,
    autoReg: AUTO_EVENT_TYPE,
    showBtnsType: number,
  ): void {
    const known = this._tipsDataMap.get(node.uid);
    const shown = this.#panelOf(node);
    // Owners describe things anew whenever something else has changed: what can be done with this one stays.
    if (shown && known?.type === type && isSame(known.given, tipsData)) return;
    this.#detach(shown);
    const gesture = gestureFor(node, autoReg);
    // Those who listen already may be in the middle of a press.
    const listens = known?.gesture === gesture;
    const before = known?.given;
    const said = { given: tipsData, tipsData, type, dialgId: '', showBtnsType, gesture };
    const info = Object.assign(known ?? {}, said);
    this._tipsDataMap.set(node.uid, info);
    if (!listens) this.#listen(node, info);
    // It has changed under the pointer. Buttons never pass to another thing.
    const isPressed = PlatformManager.isMobileGame && withButtons.has(shown?.dlgName ?? '');
    if (shown && (!isPressed || thingOf(before) === thingOf(tipsData))) this.#showNow(node, this._curPos);
  }

  #unregister(node: Node): void {
    const info = this._tipsDataMap.get(node.uid);
    if (!info) return;
    this.#hide(node);
    node.targetOff(info);
    this._tipsDataMap.delete(node.uid);
    if (this._target === node) this._target = null;
  }

  #listen(node: Node, info: TipsInfo): void {
    node.targetOff(info);
    node.on('destroyed', () => this.#unregister(node), info);
    node.on('deactivated', () => this.#hide(node), info);
    if (info.gesture === 'mouse') this.#listenToMouse(node, info);
    else if (info.gesture !== TOUCH_TYPE.no) this.#listenToFingers(node, info, info.gesture);
  }

  #listenToMouse(node: Node, info: TipsInfo): void {
    // Whoever carries something looks for its place.
    const enter = ({ uiPos }: PointerInput) => DragDropManager.source || this.#hover(node, uiPos);
    node.on('mouseenter', enter, info);
    node.on('mousemove', ({ uiPos }: PointerInput) => this.#follow(node, uiPos), info);
    for (const end of ['mouseleave', 'mousedown', 'mouseup']) node.on(end, () => this.#hide(node), info);
  }

  #listenToFingers(node: Node, info: TipsInfo, touch: TOUCH_TYPE): void {
    let last: Point = this._curPos;
    const show = () => {
      if (node.activeInTree) this.#hover(node, last);
    };
    if (touch === TOUCH_TYPE.longPress) {
      const hold = tween({}, node).delay(LONG_PRESS).call(show);
      node.on(
        'touchstart',
        ({ uiPos }: PointerInput) => {
          last = uiPos;
          hold.start();
        },
        info,
      );
      for (const end of ['touchend', 'touchcancel']) node.on(end, () => hold.stop(), info);
      return;
    }
    let taps = 0;
    const count = tween({}, node)
      .delay(DOUBLE_CLICK / 1000)
      .call(() => {
        if (taps > 1) show();
        taps = 0;
      });
    node.on(
      'touchend',
      ({ uiPos }: PointerInput) => {
        last = uiPos;
        if (touch === TOUCH_TYPE.click) show();
        else if (++taps === 1) count.start();
      },
      info,
    );
  }

  #onPress(): void {
    const target = this._target;
    if (!target) return;
    const panel = this._tipsDataMap.get(target.uid)?.dialgId ?? '';
    if (!PlatformManager.isMobileGame || !withButtons.has(panel)) this.#hide(target);
  }

  // ---- showing ----

  /** The panel is laid out at once and seen a moment later, so that nothing flickers while the pointer sweeps by. */
  #hover(node: Node, position: Point): void {
    const panel = this.#attach(node, position);
    if (!panel) return;
    panel.node.setPosition(UNSEEN, 0);
    this.#delay = tween({}, panel.node)
      .delay(HOVER)
      .call(() => this.#reveal(panel));
    this.#delay.start();
  }

  #follow(node: Node, position: Point): void {
    const panel = this.#panelOf(node);
    // Nodes around the one with the tooltip hear of the movement, too.
    if (!panel) return;
    this._curPos = position;
    this.#place(panel);
  }

  /** Puts the node's panel on the layer and fills it; null when there is nothing to show. */
  #attach(node: Node, position: Point): BaseTips | null {
    if (this._target && this._target !== node) this.#hide(this._target);
    this._target = node;
    this._curPos = position;
    const layer = running.windows?.TipsLayer;
    const info = this._tipsDataMap.get(node.uid);
    const panel = layer && info ? this.#holderFor(info) : null;
    if (!panel) return null;
    this.#delay.stop();
    this.#isPlaced = false;
    panel.uuid = node.uid;
    panel.node.parent = layer!;
    panel.node.active = true;
    panel.setTipsData(info!.tipsData, info!.showBtnsType);
    return panel;
  }

  #showNow(node: Node, position: Point): void {
    const panel = this.#attach(node, position);
    if (panel) this.#reveal(panel);
  }

  #reveal(panel: BaseTips): void {
    this.#isPlaced = true;
    this.#place(panel);
  }

  /** The panel that describes the node at the moment. */
  #panelOf(node: Node): BaseTips | null {
    const panel = this._tipsMap.get(this._tipsDataMap.get(node.uid)?.dialgId ?? '');
    return panel?.uuid === node.uid ? panel : null;
  }

  #hide(node: Node): void {
    this.#detach(this.#panelOf(node));
  }

  #detach(panel: BaseTips | null | undefined): void {
    if (!panel?.node.parent) return;
    this.#delay.stop();
    panel.uuid = 0;
    panel.node.parent = null;
    panel.node.active = false;
  }

  #holderFor(info: TipsInfo): BaseTips | null {
    info.dialgId ||= panelFor(info);
    if (!info.dialgId) return null;
    let holder = this._tipsMap.get(info.dialgId);
    if (!isValid(holder?.node)) {
      holder = new BaseTips(info.dialgId, (panel) => this.#place(panel));
      this._tipsMap.set(info.dialgId, holder);
    }
    return holder!;
  }

  /** Beside the pointer, on the side where there is room, and never over the edge of the screen. */
  #place({ node, tips, uuid, width, height }: BaseTips): void {
    if (!this.#isPlaced || !tips || uuid !== this._target?.uid) return;
    const { halfWidth, halfHeight } = screen;
    const aside = width / 2 + GAP;
    let x = this._curPos.x - halfWidth;
    if (width + GAP >= halfWidth) x = within(x, halfWidth - width / 2);
    else x += x >= 0 && x + width + GAP > halfWidth ? -aside : aside;
    node.setPosition(x, within(this._curPos.y - halfHeight, halfHeight - height / 2));
  }
}

const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b);

/** What is too large for the screen stands in its middle. */
const within = (value: number, most: number) => (most > 0 ? Math.min(Math.max(value, -most), most) : 0);

function gestureFor(node: Node, autoReg: AUTO_EVENT_TYPE): TipsInfo['gesture'] {
  if (autoReg !== AUTO_EVENT_TYPE.AUTO) return TOUCH_TYPE.no;
  if (!PlatformManager.isMobileGame) return 'mouse';
  return node.getComponent(TipsComp)?.touchType ?? TOUCH_TYPE.click;
}

/** Empty when there is nothing to tell. */
function panelFor({ type, tipsData }: TipsInfo): string {
  if (tipsData === null || tipsData === undefined || tipsData === '') return '';
  if (type === TIPS_TYPE.ITEM_TIPS) return itemPanel((tipsData as { id: string }).id) ?? '';
  return panels[type] ?? DialogName.NormalTips;
}
