/*
 * Runs the bar of a gathering. Each refresh marks the player as collecting and widens a mask from
 * nothing to full over the given seconds, after which the kind of target is reported to
 * SkillControl. An injury may break it off sooner, and so does closing, which also announces the
 * end of collecting.
 */
import type { RowOf } from '../data/config/rows';
import { AUTO_STATE } from '../data/const/combat';
import { Label, Node, stopTweens, tween } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { PlayerControl } from '../play/PlayerControl';
import { BaseDialog } from '../ui/BaseDialog';
import { MsgManager } from '../ui/messages/MsgManager';
import { SkillControl } from './SkillControl';

interface Work {
  readonly target: RowOf<'CollectData'>;
  /** Seconds. */
  readonly time: number;
}

/** Fills while the player gathers. Whatever closes it before it is full breaks the gathering off. */
export class CollectProgress extends BaseDialog {
  #row: Work['target'] | null = null;
  #width = 0;
  readonly #ui = this.refs({ proNode: Node, maskNode: Node, txtName: Label });

  override onLoad(): void {
    super.onLoad();
    // The full width is taken from the layout once, as the goal for every later run.
    this.#width = this.#ui.proNode.width;
    this.hear(EventType.SELF_INJURY, this.#onInjury);
  }

  override refresh({ target, time }: Work): void {
    const { maskNode, txtName } = this.#ui;
    PlayerControl.getInstance().isCollecting = true;
    EventCenter.instance.emit(EventType.GUAJI_XUNLU, AUTO_STATE.collectStart);
    this.#row = target;
    txtName.string = target.name;
    // A run still under way must end here, or its finish would complete the new gathering too
    // early.
    stopTweens({ target: maskNode });
    maskNode.width = 0;
    tween(maskNode)
      .to(time, { width: this.#width })
      .call(() => this.#finish())
      .tag(this.uid)
      .start();
  }

  #finish(): void {
    const { mainType } = this.#row!;
    // Cleared before closing, because preClose calls breakCollect even after a full bar.
    PlayerControl.getInstance().isCollecting = false;
    this.onClickCloseBtn();
    SkillControl.collectFinish(mainType);
  }

  #onInjury(change: number): void {
    // Only a loss, a change below zero, counts, and only for targets whose collectionStop is 1.
    if (change >= 0 || this.#row?.collectionStop !== 1) return;
    SkillControl.breakCollect();
    MsgManager.showErrorText('受到攻击，采集中断');
    rooms.tasks.resist();
  }

  override preClose(): void {
    stopTweens({ target: this.#ui.maskNode });
    SkillControl.breakCollect();
    EventCenter.instance.emit(EventType.GUAJI_XUNLU, AUTO_STATE.collectEnd);
  }
}
