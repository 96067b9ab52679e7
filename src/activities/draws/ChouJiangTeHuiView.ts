/*
 * Rolls a light around a ring of multipliers until it stops on the one that the server drew.
 * `requestRes` fetches how many draws were made and are left, and `draw` turns that into the cost
 * and the texts. An answer to a draw reaches `play`, which picks a target cell and schedules
 * `#step`; `finish` follows when the light is there. The result is settled before the roll starts,
 * so the animation decides nothing.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { COST_MONEY_TYPE } from '../../data/const/money';
import { GameUtils } from '../../data/GameUtils';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Button, Node, RichText } from '../../engine';
import { format } from '../../kit/format';
import type { Reply } from '../../net/MessageProto';
import { MsgId } from '../../net/proto/MsgId';
import { MsgManager } from '../../ui/messages/MsgManager';
import { DrawView } from './DrawView';

/**
 * Must equal the length of `RING`, 6 + 5 + 1, or the light would skip cells or leave the ring.
 */
const CELLS = 12;
/** Steps of a roll, at least, and the seconds between them. */
const [STEPS, PAUSE] = [36, 0.05];

/**
 * Compared as text with the server's answer, so the decimal counts: '2' would not find '2.0'.
 */
export const beishuT = {
  beishuT_0: '1.5',
  beishuT_1: '2.0',
  beishuT_2: '2.5',
  beishuT_3: '3.0',
  beishuT_4: '4.0',
  beishuT_5: '6.0',
  beishuT_6: '8.0',
} as const;

/** What stands in each cell of the ring. */
export const RING = [
  ...Object.values(beishuT).slice(0, 6),
  ...Object.values(beishuT).slice(0, 5),
  beishuT.beishuT_6,
] as const;

const { hefu_xyzp1, hefu_xyzp2, hefu_xyzp3, hefu_xyzp4 } = LanguageConst;

/** After a merge: diamonds are paid, and come back so many times over. */
export class ChouJiangTeHuiView extends DrawView<2090> {
  protected override readonly ids = [MsgId.C2S_2090, MsgId.C2S_2091] as const;
  protected override picture = 'bg/hefu_choujiang.jpg';
  readonly #ui = this.refs({
    btn_cj: Button,
    txt_cost: RichText,
    txt_cz: RichText,
    txt_cishu: RichText,
    item: [Node],
  });
  #draws: Reply<2092> | null = null;
  /** The one that is lit. */
  #cell = 0;
  #target = 0;
  #steps = 0;

  protected override forget(): void {
    super.forget();
    this.#draws = null;
  }

  protected override requestRes(): void {
    const { id } = this.data;
    this.ask(MsgId.C2S_2092, null, (reply) => {
      // The view may show another activity by the time the answer comes; a late one is dropped.
      if (this.data.id !== id) return;
      this.#draws = reply;
      this.draw();
    });
  }

  protected override draw(): void {
    const { btn_cj, txt_cost, txt_cz, txt_cishu } = this.#ui;
    btn_cj.interactable = this.#draws !== null && this.isReady;
    this.#light(this.#cell);
    // Emptied first, because the early returns below would otherwise leave old texts standing.
    txt_cost.string = txt_cz.string = txt_cishu.string = '';
    if (!this.#draws) return;
    const { intValue: missing, intValue2: made, intValue3: left } = this.#draws;
    // The draws made so far pick the row of the next one; after the last there is none.
    const row = ConfigManager.getHeFuZhuanPanById(made);
    if (missing && row) txt_cz.string = format(hefu_xyzp1, missing);
    else if (!left || !row) txt_cz.string = '本次活动已完成';
    txt_cishu.string = row ? format(hefu_xyzp2, left) : '本轮抽奖次数已用完';
    if (!row) return;
    const canPay = GameUtils.getOwnerMoney(COST_MONEY_TYPE.GOLD_ALL) >= row.cost;
    txt_cost.string = format(hefu_xyzp3, canPay ? '00ff00' : 'ff0000', row.cost);
  }

  #light(cell: number): void {
    this.#cell = cell;
    for (const [i, item] of this.#ui.item.entries()) item.getChild('hf_num_select')!.active = i === cell;
  }

  onDraw(): void {
    if (this.#draws?.intValue3 === 0) MsgManager.showErrorText(hefu_xyzp4);
    else this.begin();
  }

  /** Of two cells with the same multiplier either may be it. */
  protected override play({ strValue: times }: Reply<2090>): void {
    const cells = RING.flatMap((one, i) => (one === times ? i : []));
    // '1.5' stands in cells 0 and 6, '8.0' in cell 11 alone. A multiplier that is not on the ring
    // gives -1, and the draw finishes without a roll.
    this.#target = cells[Math.floor(Math.random() * cells.length)] ?? -1;
    if (this.#target < 0) {
      this.finish();
      return;
    }
    this.#steps = 0;
    this.schedule(this.#step, PAUSE);
    this.#step();
  }

  /**
   * A field, so that `schedule` and `unschedule` get the same function.
   */
  readonly #step = (): void => {
    this.#light((this.#cell + 1) % CELLS);
    // 36 steps are three full rounds, back to the start; then the light goes on to the target.
    // From cell 0 to cell 6 that makes 42 steps.
    if (++this.#steps < STEPS || this.#cell !== this.#target) return;
    this.unschedule(this.#step);
    this.finish();
  };

  /**
   * Cuts the roll short and shows its end at once.
   */
  protected override halt(): void {
    this.unschedule(this.#step);
    this.#light(this.#target);
  }
}
