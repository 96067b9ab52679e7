import type { Node } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from './BaseView';
import { running } from './running';
import { keepClear } from './safeEdges';
import { DialogLayer, MuteGroup } from './windowConst';

/** A window. The window registry opens and closes it; its prefab says how it wants to be treated. */
export class BaseDialog<Data = any> extends BaseView<Data> {
  /** Closing destroys it; otherwise it stays hidden with all it holds. */
  needDispose = true;
  lock = false;
  canEsc = true;
  /** A press anywhere brings it in front of the other windows of its layer. */
  click2Top = true;
  mapChange2Close = false;
  muteGroup: MuteGroup = MuteGroup.Default;
  level: DialogLayer = DialogLayer.Dialog;

  dlgName = '';
  btnClose: Node | null = null;

  override onLoad(): void {
    keepClear(this.node);
    this.btnClose = this.node.getChild('btnClose');
    if (this.btnClose) {
      this.bindNodeClick(this.btnClose, this.onClickCloseBtn);
      if (this.canEsc && !PlatformManager.isMobileGame) {
        rooms.tips.setText(this.btnClose, '<color=#fff5e4>按ESC键关闭面板</color>');
      }
    }
    if (this.click2Top) {
      this.node.on('touchstart', this._onMouseBring2Top, this, true);
      // What takes the press also takes the mouse.
      this.node.blockInput = true;
    }
    super.onLoad();
  }

  /** A smaller window over it would be gone: it stays above. */
  _onMouseBring2Top(): void {
    MyLog.log('dlg bring 2 top');
    const { node } = this;
    const siblings = node.parent?.children ?? [];
    const above = siblings.slice(node.siblingIndex + 1).filter((other) => covers(node, other));
    for (const window of [node, ...above]) window.setSiblingIndex(Number.POSITIVE_INFINITY);
  }

  onClickCloseBtn(): void {
    running.windows?.closeDlg(this.dlgName);
  }

  /** Whether a button that asks for this finds it there already, and closes it. `opened` is what was asked for last. */
  shows(params: unknown, opened: unknown): boolean {
    return isSame(params, opened);
  }

  /** The window is still there and open. */
  preClose(): void {}
  /** Right before its node is destroyed. */
  dispose(): void {}

  closed(): void {
    EventCenter.instance.emit(EventType.CLOSE_DIALOG, this.dlgName);
  }

  show(): void {
    EventCenter.instance.emit(EventType.OPEN_DIALOG, this.dlgName);
  }
}

function covers(window: Node, other: Node): boolean {
  const { x, y, width, height } = other.getBoundingBoxToWorld();
  return window.containsUi({ x, y }) && window.containsUi({ x: x + width, y: y + height });
}

/** 0 counts as nothing. */
const isNothing = (params: unknown) => !params || params === '0';

export function isSame(params: any, opened: any): boolean {
  if (isNothing(params) || isNothing(opened)) return isNothing(params);
  if (typeof params !== 'object' || typeof opened !== 'object') return String(params) === String(opened);
  return Object.entries(params).every(([key, value]) => opened[key] === value);
}
