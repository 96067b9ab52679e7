import type { AttChange, AttChanges } from '../../data/attr/Actor';
import { MagicManager } from '../../data/attr/MagicManager';
import { NetAttConst } from '../../data/attr/NetAttConst';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { clone, Label, type Node, stopTweens, tween } from '../../engine';
import { EventProxy } from '../../kit/EventProxy';
import { EventType } from '../../kit/EventType';
import { MyComponent } from '../MyComponent';

/** Between one line and the next: points down, seconds later. */
const LINE = 40;
const LATER = 0.02;

/** "攻击: +20" rises in the middle of the screen whenever the player has become stronger. */
export class MsgAttComp extends MyComponent {
  /** A batch is on its way, and the next one waits for it. */
  isRunning = false;
  /** Gains that were not shown yet, by attribute. */
  readonly listAtts = new Map<number, number>();
  /** Seconds until the next batch. */
  delay_time = 0;
  readonly #ui = this.refs({ attNode: Label });

  get attNode(): Node {
    return this.#ui.attNode.node;
  }

  override onLoad(): void {
    super.onLoad();
    this.attNode.active = false;
    this.attNode.parent = null;
    const events = EventProxy.create(this.node);
    events.addEvent(EventType.ATTR_CHANGE, this._handleAttrChange, this);
    events.addEvent(EventType.MAP_WILL_CHANGE, this._handleMapChange, this);
  }

  override onDestroy(): void {
    this.attNode.destroy();
  }

  update(dt: number): void {
    if (!this.isRunning) return;
    this.delay_time -= dt;
    if (this.delay_time <= 0) this.showNextAtt();
  }

  _handleAttrChange(changes: AttChanges): void {
    if (GlobalConfig.isInBackground) return;
    for (const [id, change] of changes) {
      const amount = this.checkNeedShow(id, change);
      if (amount <= 0) continue;
      const before = this.isRunning ? (this.listAtts.get(id) ?? 0) : 0;
      this.listAtts.set(id, before + amount);
    }
    if (!this.isRunning && this.listAtts.size) this.showNextAtt();
  }

  _handleMapChange(): void {
    if (!this.isRunning) return;
    stopTweens({ tag: this.uid });
    this.node.destroyChildren();
    this.isRunning = false;
  }

  showNextAtt(): void {
    this.isRunning = this.listAtts.size > 0;
    if (!this.isRunning) return;
    const texts = [...this.listAtts].map(([id, amount]) => this.getAttrText(id, amount));
    this.listAtts.clear();
    this.showInAction(
      texts.filter(Boolean).map((text) => {
        const line = clone(this.attNode);
        line.getComponent(Label)!.string = text;
        line.parent = this.node;
        return line;
      }),
    );
  }

  showInAction(lines: readonly Node[]): void {
    lines.forEach((line, i) => {
      const start = LATER * i;
      line.setPosition(0, -LINE * (i - 1));
      line.active = false;
      tween(line)
        .tag(this.uid)
        .delay(start)
        .show()
        .by(0.2, { y: 130 }, 'sineOut')
        .delay(0.8)
        .by(0.2, { x: 100, y: 50 }, 'sineIn')
        .call(() => line.destroy())
        .start();
      tween(line)
        .tag(this.uid)
        .delay(start + 0.8)
        .to(0.2, { opacity: 0 })
        .start();
    });
    this.delay_time = LATER * lines.length + 1;
  }

  /** How much of a change is told; 0 for what is not. */
  checkNeedShow(id: number, { newValue, oldValue }: AttChange): number {
    const entry = NetAttConst.need_tips_attr[id];
    if (!entry) return 0;
    const [after, before] = [Number(newValue), Number(oldValue)];
    // Rates are fractions: less than a tenth is not worth a line.
    const parts = (rate: number) => Math.floor(rate * 10_000 + 1e-6);
    return entry.value_type === 2 && parts(after) - parts(before) <= 999 ? 0 : after - before;
  }

  /** Empty when the player does not see the attribute. */
  getAttrText(id: number, amount: number): string {
    const entry = NetAttConst.need_tips_attr[id];
    if (!entry?.key || !MagicManager.isShowMagicId(entry.key)) return '';
    const name = MagicManager.getMagicNameById(entry.key);
    if (name === null) return '';
    if (entry.value_type === 2) return `${name}: +${Math.round(amount * 100 + 1e-6)}%`;
    if (entry.value_type === 1) return `${name}: +${amount}`;
    // Rounded on the way, the lower end may have grown by more.
    const ends = [this.listAtts.get(entry.otherKey!) ?? 0, amount];
    return `${name}: +${ends.sort((a, b) => a - b).join('-')}`;
  }
}
