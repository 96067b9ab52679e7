/*
 * Shows what the player gains by staying on the map and marks the points on it. One reply brings
 * the points, the other the time, the level and the totals so far. The totals are compared with
 * those remembered from the reply before, and a real gain opens a dialog that shows it.
 */
import { DialogName } from '../../data/DialogName';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label } from '../../engine';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import type { Int2StrMsg } from '../../net/proto/messages';
import { LayerManager } from '../../ui/LayerManager';
import { PopManager } from '../../ui/pop/PopManager';
import { MapBgLayer } from '../../world/map/MapBgLayer';
import { Tracker } from './Tracker';

/** What grows while the player stays: money and stones. */
const [MONEY, STONES] = ['e_AddBindMoney', '243001'];

/** Rewards for staying, more of them at some points. */
export class JiQingZhanDianTrack extends Tracker {
  readonly #ui = this.refs({ txtMoney: Label, txtStones: Label, txtLevel: Label });
  readonly #totals = new Map<string, number>();
  /**
   * The points marked now, kept because their effects can only be taken off with the same values.
   */
  #points: readonly Int2StrMsg[] = [];

  protected override get windows(): readonly string[] {
    return [DialogName.JqzdRewardDlg];
  }

  override onLoad(): void {
    super.onLoad();
    this.hearReply(MsgId.S2C_1061, ({ list }) => {
      if (list.length) this.#mark(list);
    });
    this.hearReply(MsgId.S2C_1062, ({ time, list, lv }) => {
      // The time comes as text and is compared as a number; at 0 the countdown is left alone.
      if (Number(time) > 0) this.countDown(time);
      if (lv) this.#ui.txtLevel.string = lv;
      if (!list.length) return;
      // #add() also stores each new total, so the labels below already read the new ones.
      const gains = new Map(list.map(({ strValue, intValue }) => [strValue, this.#add(strValue, intValue)]));
      const [money, itemCount] = [gains.get(MONEY!) ?? 0, gains.get(STONES!) ?? 0];
      if (money > 0 || itemCount > 0) {
        LayerManager.instance.showDlg(DialogName.JqzdRewardDlg, { money, itemCount });
      }
      this.#ui.txtMoney.string = this.#totals.get(MONEY!) ?? 0;
      this.#ui.txtStones.string = this.#totals.get(STONES!) ?? 0;
    });
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_1061);
    NetClient.sendMsg(MsgId.C2S_1062);
  }

  /** Gives what has come since the last time; at first nobody knows. */
  #add(what: string, total: number): number {
    // A total of 0 counts as unknown, too: the totals 0, 100 and 150 give gains of 0, 0 and 50.
    const before = this.#totals.get(what);
    this.#totals.set(what, total);
    return before ? total - before : 0;
  }

  #mark(points: readonly Int2StrMsg[]): void {
    const map = MapBgLayer.instance;
    // The old marks go first; the other way round, a point in both lists could lose its new mark.
    for (const { intValue: x, intValue2: y, strValue } of this.#points)
      map?.remMapEffect(x, y, Number(strValue));
    for (const { intValue: x, intValue2: y, strValue } of points) map?.addMapEffect(x, y, Number(strValue));
    this.#points = points;
  }

  onRules(): void {
    PopManager.showRule(LanguageConst.active_jiqingzhandian);
  }
}
