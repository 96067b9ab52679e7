/*
 * Shows what share of its life a monster has left, as a percentage or as dead. `refresh` merely
 * sends the request; the answer comes through the listener set in `onLoad` and goes to `#show`.
 * The full life is looked up by monster id and remembered for replies that name no monster.
 */
import { Tracker } from '../../bosses/trackers/Tracker';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { COLOR_CONST } from '../../data/const/colours';
import { Label } from '../../engine';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import type { Str3Msg } from '../../net/proto/messages';
import { askToLeave } from '../../play/travel';

const { GREEN, RED } = COLOR_CONST;

/** How much life the beast of the new year has left. */
export class ChunJieNianShouTrack extends Tracker {
  readonly #ui = this.refs({ xueliang: Label });
  #maxHp = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(MsgId.S2C_2233, (_code, reply) => reply && this.#show(reply));
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_2233);
  }

  #show({ strValue: left, strValue2: monster, strValue3: life }: Str3Msg): void {
    if (left) this.countDown(left);
    if (monster) this.#maxHp = ConfigManager.getData(DataFileName.MonsterData, monster)?.maxHp ?? this.#maxHp;
    const hp = Number(life);
    // Without its full life there is no share of it.
    if (!life || (hp >= 0 && !this.#maxHp)) return;
    const { xueliang } = this.#ui;
    // Rounded up, so that a beast with 1 of 5000 left reads 1% and not 0%. A negative value stands
    // for dead and needs no full life.
    xueliang.string = hp < 0 ? '已死亡' : `${Math.ceil((hp / this.#maxHp) * 100)}%`;
    xueliang.color = hp < 0 ? RED : GREEN;
  }

  override onExit(): void {
    askToLeave(undefined, '确定要退出吗？');
  }
}
