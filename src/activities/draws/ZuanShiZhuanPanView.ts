/*
 * Shows a wheel of ten rewards and moves its pointer to the sector that the server has drawn. The
 * base class leads the show: `onStart` begins it, `play` receives the reply and rolls until
 * `finish`, and `halt` puts the pointer on the target at once when it is cut short. `requestRes`
 * fetches the rewards and the spins left, from which `draw` paints the page. The wheel moves
 * through `update` alone.
 */
import { DialogName } from '../../data/DialogName';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Button, Label, Node, RichText, Sprite } from '../../engine';
import { format } from '../../kit/format';
import type { Reply } from '../../net/MessageProto';
import { MsgId } from '../../net/proto/MsgId';
import { CmdUtils } from '../../ui/CmdUtils';
import { ItemCell } from '../../ui/ItemCell';
import { LayerManager } from '../../ui/LayerManager';
import { PopManager } from '../../ui/pop/PopManager';
import { WheelControl } from '../../ui/WheelControl';
import { DrawView } from './DrawView';

const SECTORS = 10;
/**
 * 36 degrees.
 */
const SECTOR = 360 / SECTORS;
const { yyzhuanpan_title_1, yyzhuanpan_title_2, yyzhuanpan_tishi, yyzhuanpan_overtext } = LanguageConst;

/** Ten rewards, each to be won once: a spin for every so many diamonds that are recharged. */
export class ZuanShiZhuanPanView extends DrawView<2093> {
  protected override readonly ids = [MsgId.C2S_2093, MsgId.C2S_2095] as const;
  protected override picture = 'bg/huodong_zhuanpan.jpg';
  readonly #ui = this.refs({
    zhuanpan_info: RichText,
    btn_start: Button,
    limitCount: Label,
    img_point: Node,
    img_selected: Node,
    ItemCell: [ItemCell],
  });
  #wheel!: WheelControl;
  #spins: Reply<2094> | null = null;
  /**
   * Counted from 0, and kept so that `halt` knows where the pointer was going.
   */
  #target = 0;

  override onLoad(): void {
    super.onLoad();
    const { img_point, img_selected } = this.#ui;
    this.#wheel = new WheelControl(img_point, SECTORS);
    // Into the middle of a sector: the first begins at the top.
    this.#wheel.setOffsetRotation(-SECTOR / 2);
    this.#wheel.setArrowCtrl((angle) => {
      // Snaps the highlight to the sector that the pointer is in. Angles run downwards from 0: -50
      // gives floor(50 / 36) = 1 and so -36, and -80 gives 2 and so -72.
      img_selected.angle = -SECTOR * Math.floor(-angle / SECTOR);
    });
    this.#wheel.rollTarget(0);
  }
  update(dt: number): void {
    this.#wheel.updateWheel(dt);
  }

  protected override forget(): void {
    // The base comes first: it ends a running show, which still needs the target and may paint the
    // page. After that the spins of the old activity can go.
    super.forget();
    this.#spins = null;
    this.#ui.img_selected.active = false;
  }

  protected override requestRes(): void {
    const { id } = this.data;
    this.ask(MsgId.C2S_2094, { strValue: id }, (reply) => {
      // Another activity may be on show by the time the reply comes.
      if (this.data.id !== id) return;
      this.#spins = reply;
      this.countDown(Number(reply.time));
      this.draw();
    });
  }

  protected override draw(): void {
    const { zhuanpan_info, btn_start, limitCount, ItemCell: cells } = this.#ui;
    const spins = this.#spins;
    // No reply yet and no spins left both lock the button, and so does a draw that is still open.
    btn_start.interactable = !!spins?.count && this.isReady;
    btn_start.getComponent(Sprite)!.grey = !btn_start.interactable;
    limitCount.string = spins ? `剩余${spins.count}次` : '';
    // Empty before the reply, then the text with the amount, and the closing text once `needRmb`
    // is 0.
    zhuanpan_info.string = spins
      ? spins.needRmb
        ? format(yyzhuanpan_tishi, spins.needRmb)
        : yyzhuanpan_overtext
      : '';
    for (const [i, cell] of cells.entries()) {
      cell.node.active = spins !== null;
      if (!spins) continue;
      // A sector that the reply leaves out is shown with its default reward, as not yet won.
      const { strValue: id, intValue: count, intValue2: isWon } = spins.list[i] ?? defaultOf(i);
      cell.init({ id, count, isBinded: 0 }, { showBG: false });
      cell.setGrey(isWon === 1);
    }
  }

  onStart(): void {
    this.begin();
  }

  protected override play({ intValue: sector }: Reply<2093>): void {
    // The server counts sectors from 1, the wheel from 0. It is set before the roll starts, since
    // `halt` may need it at any moment after that.
    this.#target = sector - 1;
    this.#ui.img_selected.active = true;
    // Reached when the pointer arrives. After a skip `onSkip` calls `finish` itself, once `halt`
    // has moved the pointer.
    this.#wheel.rollWheel(this.#target, () => this.finish());
  }
  protected override halt(): void {
    this.#wheel.rollTarget(this.#target);
  }

  onRules(): void {
    PopManager.showRule(yyzhuanpan_title_2, yyzhuanpan_title_1);
  }
  onRecharge(): void {
    CmdUtils.showRecharge();
    LayerManager.instance.closeDlg(DialogName.ActivityDlg);
  }
}

/**
 * Sector 2, for example, gives three of item 250103.
 */
const defaultOf = (sector: number) => ({
  strValue: `25010${sector + 1}`,
  intValue: sector + 1,
  intValue2: 0,
});
