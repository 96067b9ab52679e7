/*
 * Recasts a worn piece by spending another one: choose a place, put in a victim and perhaps
 * guards, then keep or refuse what comes. #choose sets the place and clears the inputs, and #draw
 * paints everything anew from those fields. The roll is not stored here but read through
 * Constellations by the piece, so it outlives the window. While a roll waits, the parts for
 * casting give way to the buttons for keeping and refusing. Switching places and refusing both go
 * through leave, which asks first.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { COLOR_CONST, QUALITY_COLOR } from '../data/const/colours';
import { ItemIndex } from '../data/const/items';
import { POP_CHECK_CONST } from '../data/const/messages';
import { COST_MONEY_TYPE } from '../data/const/money';
import { DialogName } from '../data/DialogName';
import { equipRow } from '../data/itemRows';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, isValid, Label, Node, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import type { IdentifyResp, ItemMsg, Str2Msg } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { costText } from '../ui/ItemConsume';
import { LayerManager } from '../ui/LayerManager';
import { MoneyConsume } from '../ui/MoneyConsume';
import { MyComponent } from '../ui/MyComponent';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { Constellations } from './Constellations';

const { xingxiuEquip } = ItemIndex;
const HIGHEST = 8;
/** The two best qualities share a word, and so do the two worst. */
const QUALITIES = ['粗糙', '普通', '精良', '优秀', '无暇', '完美', '绝世'];

const wornAt = (place: number) => ItemManager.getItemInfo(place, xingxiuEquip);
export const qualityOf = (item: ItemMsg): number => Number(equipRow(item.id)?.quality ?? 0);
const rollOf = (worn: ItemMsg | null) => worn && Constellations.rollFor(worn);
const need = (place: number) => ConfigManager.getXingXiuChongZhuByPlace(place)[0];

/** A worn piece in the list at the left. */
export class WornStar extends MyComponent {
  readonly #ui = this.refs({ item: ItemCell, chosen: Node });

  show(item: ItemMsg | null, isChosen: boolean): void {
    const { item: cell, chosen } = this.#ui;
    cell.node.active = !!item;
    cell.init(item, { isAuto: false });
    chosen.active = isChosen;
  }
}

/** Quality and attributes of a piece, as it is or as it could be. */
export class CastResult extends MyComponent {
  readonly #ui = this.refs({ txtQuality: Label, txtGives: RichText });

  /** Without a quality: nobody knows yet. */
  show(quality = -1, magics: readonly Str2Msg[] = []): void {
    const { txtQuality, txtGives } = this.#ui;
    if (quality < 0) {
      txtQuality.string = '？';
      txtQuality.color = COLOR_CONST.DEFAULT3;
      txtGives.string = `<color=${COLOR_CONST.DEFAULT3}>品质与属性随机</color>`;
      return;
    }
    // Clamped to 1 to 7 before the lookup: quality 8 takes index 6, 绝世, as 7 does, and 0 takes
    // index 0, 粗糙, as 1 does. The colour below uses the quality unclamped.
    txtQuality.string = QUALITIES[Math.min(Math.max(quality, 1), QUALITIES.length) - 1]!;
    txtQuality.color = QUALITY_COLOR[quality] ?? COLOR_CONST.WHITE;
    // A reversed copy, so the list inside the item or the roll keeps its order. Both columns are
    // taken from it, so the strings at one index still belong together.
    const both = magics.toReversed();
    const gives = MagicManager.getCompareMagicAttr(
      both.map(({ strValue }) => strValue),
      both.map(({ strValue2 }) => strValue2),
    );
    txtGives.string = gives.map(({ name, value }) => `${name}：${value}`).join('<br/>');
  }
}

/** A worn piece is cast anew from another one. The player pays first, sees what has come of it, and keeps it or not. */
export class ChongZhuView extends BaseView {
  readonly #ui = this.refs({
    place: [WornStar],
    panel: Node,
    empty: Node,
    txtPiece: Label,
    piece: ItemCell,
    now: CastResult,
    next: CastResult,
    costs: Node,
    best: Node,
    btnVictim: Button,
    victim: ItemCell,
    btnGuard: Button,
    guard: ItemCell,
    txtGuard: RichText,
    price: MoneyConsume,
    btnCast: Button,
    btnKeep: Button,
    btnAgain: Button,
  });
  #place = 0;
  #worn: ItemMsg | null = null;
  #victim: ItemMsg | null = null;
  /**
   * Either 0 or the full number that the place needs, not a part of it.
   */
  #guards = 0;

  override onLoad(): void {
    super.onLoad();
    // What was paid for before the window closed.
    this.hear(MsgId.S2C_2224, () => this.#draw());
    this.hear(EventType.XING_XIU_FANGRU, (item) => {
      this.#victim = item;
      this.#draw();
    });
    this.hear(EventType.ITEM_CHANGE, () => {
      const worn = wornAt(this.#place);
      this.#victim = this.#victim && ItemManager.getItemInfoByRealId(this.#victim.realId);
      // The same piece may come as another record.
      const isSame = worn?.realId === this.#worn?.realId;
      // Only after the comparison above, which needs the old piece. Another piece, or none, starts
      // from scratch through #choose, without victim and guards; the same one keeps its inputs.
      this.#worn = worn;
      if (!isSame) this.#choose(this.#place);
      else if (this.node.activeInTree) this.#draw();
    });
  }

  override refresh(): void {
    if (this.#isCasting) {
      this.#draw();
      return;
    }
    const waits = (place: number) => rollOf(wornAt(place)) !== null;
    // The place already chosen wins if it has a roll, otherwise the first place with one. With
    // place 2 chosen and a roll only at 5 this gives 5; with no roll anywhere it gives -1 and
    // place 2 stays.
    const waiting = waits(this.#place) ? -1 : this.#ui.place.findIndex((_, place) => waits(place));
    this.#choose(waiting < 0 ? this.#place : waiting);
  }

  /** Until the answer nothing else can be chosen. */
  get #isCasting(): boolean {
    return this.#ui.btnCast.resting;
  }

  get #roll(): IdentifyResp | null {
    return rollOf(this.#worn);
  }
  /** Whether something is lost if the player leaves now. */
  get hasRoll(): boolean {
    return this.#roll !== null;
  }
  /** Asks before it is lost; then, or when there is nothing to lose, goes on. */
  leave(goOn: () => void): void {
    if (!this.#roll) {
      goOn();
      return;
    }
    const check = POP_CHECK_CONST.XING_XIU_CHONGZHU;
    // Held now, because another piece may be chosen while the question is open. A roll exists only
    // for a worn piece, hence the assertion.
    const worn = this.#worn!;
    const drop = () => {
      // Refused first: #choose draws at once, and rollFor would still return the roll. After that
      // goOn may choose a different place.
      Constellations.refuseRoll(worn);
      this.#choose(this.#place);
      goOn();
    };
    const options = { btnNum: 2, check, notSelected: true };
    PopManager.showPop('您有未保存的属性，确定要放弃吗？', drop, null, options);
  }

  #choose(place: number): void {
    const worn = wornAt(place);
    // Of an empty place nothing can be shown: the last piece stays chosen.
    if (worn || !wornAt(this.#place)) this.#place = place;
    this.#worn = worn;
    this.#victim = null;
    this.#guards = 0;
    this.#draw();
  }

  #draw(): void {
    const ui = this.#ui;
    ui.place.forEach((cell, place) => {
      cell.show(wornAt(place), place === this.#place && this.#worn !== null);
    });
    const worn = this.#worn;
    const roll = this.#roll;
    const isBest = worn !== null && qualityOf(worn) >= HIGHEST;
    // Casting is closed while a roll waits, as a new one would replace it in the store.
    const canCast = worn !== null && !isBest && !roll;
    ui.panel.active = worn !== null;
    ui.empty.active = !worn;
    ui.best.active = isBest;
    for (const part of [ui.costs, ui.price.node, ui.btnCast.node]) part.active = canCast;
    ui.btnKeep.node.active = ui.btnAgain.node.active = roll !== null;
    // It stands where the player has just pressed, perhaps twice.
    ui.btnKeep.meaning = roll ? worn!.realId : '';
    if (!worn) return;
    ui.txtPiece.string = ItemManager.getItemName(worn.id);
    ui.txtPiece.color = ItemManager.getItemColor(worn.id);
    ui.piece.init(worn);
    ui.now.show(qualityOf(worn), worn.xxMagics);
    // With no roll both arguments are undefined, so the defaults apply and the unknown state is
    // shown. A roll of quality 0 still counts as known.
    ui.next.show(roll?.index, roll?.list);
    ui.victim.node.active = this.#victim !== null;
    ui.victim.init(this.#victim, { isAuto: false });
    const row = need(this.#place);
    const guards = Number(row?.items);
    ui.guard.init({ id: Constellations.constant('baohuItemId'), count: 1, isBinded: 0 }, { isAuto: false });
    ui.guard.setGrey(!this.#guards);
    ui.txtGuard.string = costText(String(this.#guards), `/ ${guards}`, this.#guards >= guards);
    if (canCast) ui.price.init(row?.needGold ?? 0, COST_MONEY_TYPE.GOLD_ALL);
  }

  onPlace(_event: unknown, place: number): void {
    if (!this.#isCasting) this.leave(() => this.#choose(place));
  }
  onVictim(): void {
    if (this.#isCasting) return;
    const { XingXiuSelectEquip } = DialogName;
    LayerManager.instance.showOrHideDlg(XingXiuSelectEquip, { place: this.#place });
  }
  onGuard(): void {
    if (this.#isCasting) return;
    const guards = Number(need(this.#place)?.items);
    if (ItemManager.checkItemEnough(Constellations.constant('baohuItemId'), guards)) {
      // A second press takes the guard out again. Nothing is spent here: the count is for display,
      // and recast gets just a yes or no.
      this.#guards = this.#guards ? 0 : guards;
      this.#draw();
    } else MsgManager.showErrorText('道具不足');
  }

  onCast(): void {
    if (!this.#victim || !this.#worn) {
      MsgManager.showErrorText('请放入祭品装备');
      return;
    }
    // Runs when the answer has been stored. It only empties the inputs and leaves the drawing to
    // the S2C_2224 handler. The view may have been destroyed meanwhile.
    const cast = () => {
      if (!isValid(this)) return;
      this.#victim = null;
      this.#guards = 0;
    };
    Constellations.recast(this.#worn, this.#victim, this.#guards > 0, cast, this.#ui.btnCast);
  }
  onKeep(): void {
    const worn = this.#worn;
    const roll = this.#roll;
    if (!worn || !roll) return;
    // May run long after the press, from the pop-up, so piece and roll must both be unchanged.
    // Rolls are compared as objects, which tells a newer one from the one asked about.
    const keep = () => {
      // He may wear another piece by now.
      if (this.#worn?.realId !== worn.realId || this.#roll !== roll) return;
      Constellations.keepRoll(worn, () => isValid(this) && this.#draw(), this.#ui.btnKeep);
    };
    // An equal or better quality is kept at once, a lower one only after a question: with 5 worn,
    // a 5 goes through and a 4 asks.
    if (roll.index >= qualityOf(worn)) keep();
    else PopManager.showPop('重铸后的品质低于当前品质，确定要保存吗？', keep, null, { btnNum: 2 });
  }
  onAgain(): void {
    // Nothing is left to do afterwards: leave has refused the roll and drawn the casting parts
    // again. No new cast is started here.
    this.leave(() => {});
  }
  onHelp(): void {
    PopManager.showRule(LanguageConst.xingxiuChongZhu_desc);
  }
}
