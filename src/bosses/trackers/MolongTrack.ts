/*
 * Follows monsters that come in waves: the wave, the count, the time left and the wait for the
 * next wave. One full reply fills the whole panel and brings the rewards, which are kept until the
 * player opens their dialog. Three smaller messages then renew single parts, through the same
 * helpers where both need them. A switch sends its own message, held back by a cooldown.
 */
import { COLOR_CONST } from '../../data/const/colours';
import { ThingType } from '../../data/const/ThingConst';
import { DialogName } from '../../data/DialogName';
import { Label } from '../../engine';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { MapManager } from '../../play/MapManager';
import { CdMask } from '../../ui/CdMask';
import { LayerManager } from '../../ui/LayerManager';
import { TimerComp } from '../../ui/TimerComp';
import { ThingManager } from '../../world/things/ThingManager';
import { Tracker } from './Tracker';

/** All waves have come; what lies about is cleared away. */
const OVER = -1;
/** Milliseconds between two presses of the switch. */
const PAUSE = 2500;

/** Monsters that come in waves. */
export class MolongTrack extends Tracker {
  readonly #ui = this.refs({
    txtWave: Label,
    txtCount: Label,
    txtNext: Label,
    next: TimerComp,
    switchMask: CdMask,
  });
  #rewards: readonly string[] = [];

  override onLoad(): void {
    super.onLoad();
    this.#ui.switchMask.init(56, 56, false, false);
    this.#ui.next.init('{0}', '', TimeDisplay.Display_2);
    this.hear(MsgId.S2C_885, (_code, reply) => {
      if (!reply) return;
      this.#showWave(reply.intValue);
      this.#ui.txtCount.string = reply.intValue2;
      this.countDown(reply.strValue);
      this.#awaitWave(reply.intValue3);
      // Splitting an empty text gives one empty id, which the filter drops; "a,,b" gives two ids.
      this.#rewards = reply.strValue2.split(',').filter(Boolean);
    });
    this.hear(MsgId.S2C_896, (_code, reply) => reply && this.#showWave(reply.intValue));
    this.hear(MsgId.S2C_895, (_code, reply) => {
      if (!reply) return;
      this.countDown(reply.intValue);
      this.#awaitWave(reply.intValue2);
    });
    this.hear(MsgId.S2C_887, (_code, reply) => {
      if (!reply) return;
      // -1 is a signal here and not a count, so the label keeps its last number.
      if (reply.intValue === OVER) clearGround();
      else this.#ui.txtCount.string = reply.intValue;
    });
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_885);
  }

  #showWave(wave: number): void {
    this.#ui.txtWave.string = `第${wave}波`;
  }

  /**
   * Takes the wait in milliseconds, or -1 when no wave is left.
   */
  #awaitWave(ms: number): void {
    const { txtNext, next } = this.#ui;
    const isOver = ms === OVER;
    txtNext.string = isOver ? '已全部刷完' : '刷新倒计时：';
    txtNext.color = isOver ? COLOR_CONST.RED : COLOR_CONST.DEFAULT2;
    // No new countdown replaces the old one here, so it has to be cleared.
    if (isOver) next.clear();
    else next.startTimer(ms);
  }

  onSwitch(): void {
    const { switchMask } = this.#ui;
    // The mask is also the lock: for 2.5 seconds after a press, further ones send nothing.
    if (switchMask.isCding) return;
    switchMask.runCd(PAUSE);
    NetClient.sendMsg(MsgId.C2S_886);
  }
  onRewards(): void {
    LayerManager.instance.showOrHideDlg(DialogName.MolongRewardDlg, this.#rewards);
  }
}

function clearGround(): void {
  // Only things of the item type are taken, so other things around stay.
  const drops = ThingManager.instance.getAroundThings(ThingType.THING_ITEM);
  for (const { id } of drops) MapManager.getInstance().removeThing(id);
}
