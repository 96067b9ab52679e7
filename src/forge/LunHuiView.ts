/*
 * Draws the page of the underworld equipment in two halves that are redrawn apart: the worn pieces
 * with the text of their suit, and the star with its attributes and the price of the next one. A
 * refresh draws both; a change of items redraws the first, a change of the star or of the watched
 * number the second. Star and rows are read from MingJie at each draw, so the page holds no copy
 * that could grow stale. Pressing the button to rise only sends the request, and the page changes
 * when the event arrives.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { greenIf } from '../data/const/colours';
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { equipRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText } from '../engine';
import { fillWorn, type WornPlaces, wornIn } from '../items/wornCells';
import { EventType } from '../kit/EventType';
import { formatNum } from '../kit/numbers';
import { MsgId } from '../net/proto/MsgId';
import { type StepRow, stepsOf } from '../ui/AttributeStep';
import { BaseView } from '../ui/BaseView';
import { costText, ItemConsume } from '../ui/ItemConsume';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { paint } from '../ui/markup/HtmlUtils';
import { MsgManager } from '../ui/messages/MsgManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { PopManager } from '../ui/pop/PopManager';
import { UIEffectComp } from '../ui/UIEffectComp';
import { UserModelComp } from '../world/dress/UserModelComp';
import { MingJie } from './MingJie';

const { lunhuiEquipIndex, lunhuiPeiShiEquipIndex } = ItemIndex;
const PIECES = 10;
/**
 * The ten pieces have the same number on both sides of the map, while the six of the other
 * container need a table of their own.
 */
const PLACES: readonly WornPlaces[] = [
  {
    container: lunhuiEquipIndex,
    cells: Object.fromEntries(Array.from({ length: PIECES }, (_, slot) => [slot, slot])),
  },
  { container: lunhuiPeiShiEquipIndex, cells: { 0: 12, 1: 18, 2: 11, 3: 15, 4: 10, 5: 13 } },
];
const [RISEN, DRAGON] = [500016, 500345];

/** The equipment of the underworld, and the stars that say how good it may be. */
export class LunHuiView extends BaseView {
  readonly #ui = this.refs({
    equipBox: Node,
    model: UserModelComp,
    btnDragon: Button,
    dragonEffect: UIEffectComp,
    txtStar: Label,
    txtPreview: Label,
    attributes: List,
    txtSuit: RichText,
    step: Node,
    txtExp: RichText,
    cost: ItemConsume,
    btnRise: Button,
    imgMax: Node,
    effect: UIEffectComp,
  });

  override onLoad(): void {
    super.onLoad();
    UIEffectComp.prepare(this.node, RISEN);
    this.hear(EventType.MING_JIE_STAR_CHANGE, () => {
      this.#ui.effect.play(RISEN);
      this.#drawStar();
    });
    this.watch([NET_ATT.mingjie_num], this.#drawStar);
    this.hear(EventType.ITEM_CHANGE, () => {
      // A hidden page skips the work; refresh draws the pieces in any case, so nothing that was
      // skipped is lost.
      if (this.node.activeInTree) this.#drawWorn();
    });
  }

  override refresh(): void {
    const { model, btnDragon, dragonEffect } = this.#ui;
    btnDragon.node.active = SysOpenManager.instance.isOpenById('so_lunhuixunlong');
    if (btnDragon.node.active) dragonEffect.play(DRAGON, 0, -1);
    model.showPlayer();
    this.#drawWorn();
    this.#drawStar();
  }

  #drawWorn(): void {
    const { equipBox, txtSuit } = this.#ui;
    for (const places of PLACES) fillWorn(this.node, equipBox, places, null);
    txtSuit.string = suitText();
  }

  #drawStar(): void {
    const ui = this.#ui;
    // The function row can be taken out of its object because it does not use this.
    const { star, row } = MingJie;
    // At the highest star there is no next row; the null then hides the step and the cost and
    // shows the mark for the maximum.
    const [now, next] = [row(star), row(star + 1)];
    ui.txtStar.string = star ? `冥界${star}星` : '未激活';
    ui.txtPreview.string = star ? (now?.tips ?? '') : '';
    // Without a row for the present star the left side is a pair of nulls, and without a next row
    // the right side is null as a whole.
    const steps = stepsOf(
      [now?.magics ?? null, now?.magicsPars ?? null],
      next && [next.magics, next.magicsPars],
    );
    const isShare = ([, , value]: StepRow) => value?.includes('%');
    // A step is a tuple with the value in third place. For a percentage the first three entries
    // are kept and whatever followed them gives way to the one colour; other steps pass unchanged.
    ui.attributes.setData(steps.map((step) => (isShare(step) ? [...step.slice(0, 3), '#ff00ff'] : step)));
    ui.step.active = next !== null;
    ui.imgMax.active = !next;
    // The price of rising stands in the row of the present star, not in that of the star to be
    // reached. MingJie.canRise reads the same row, so both must change together.
    const [id, count] = now?.needItem ?? [];
    const exp = GlobalData.playerData.mingJieExp;
    const need = Number(now?.costmjexp);
    ui.txtExp.string = costText(formatNum(exp), `/ ${formatNum(need)}`, exp >= need);
    // Some stars may cost experience alone, and the last one leads nowhere; in both cases the item
    // is hidden, even if the last row names one.
    ui.cost.node.active = !!next && !!id;
    if (next && id) ui.cost.init(id, count!, { showAdd: true, format: true });
    ui.btnRise.meaning = id ?? '';
  }

  onRise(): void {
    // The new star comes as an event.
    this.ask(MsgId.C2S_2291, null, () => {}, this.#ui.btnRise);
  }
  onExp(): void {
    // The limit is checked before the dialog opens, so a player with no exchanges left gets the
    // message instead of a dialog with nothing to choose.
    if (MingJie.exchangesLeft > 0) LayerManager.instance.showOrHideDlg(DialogName.MingJieXiuWeiPop);
    else MsgManager.showErrorText('今日兑换次数已达上限');
  }
  onDragon(): void {
    LayerManager.instance.showOrHideDlg(DialogName.XunLongDlg);
  }
  onHelp(): void {
    PopManager.showRule(LanguageConst.lunhui_2, LanguageConst.lunhui_1);
  }
}

/** What the ten pieces give together, by the least of them; accessories do not count. */
function suitText(): string {
  const worn = wornIn(lunhuiEquipIndex, null);
  // A slot that is empty or whose piece has no row counts as level 0, so a single gap pulls the
  // minimum down to 0.
  const levels = Array.from({ length: PIECES }, (_, slot) =>
    Number(equipRow(worn[slot]?.id ?? '')?.itemLv ?? 0),
  );
  // Without a lowest level there are no suits to tell of, and the text stays empty.
  const [least, highest] = ConfigManager.getLunHuiSuitMinAndMaxLevel();
  if (least === null) return '';
  // The weakest piece sets the level, kept within the range of suits that exist. With suits from 3
  // to 9, nine pieces of level 4 and one empty slot, the minimum 0 becomes 3: the text shows the
  // first suit as a goal, with 9/10 and inactive. Ten pieces of level 12 show suit 9.
  const level = Math.min(Math.max(Math.min(...levels), least), highest);
  const count = levels.filter((one) => one >= level).length;
  const isActive = count === PIECES;
  const [now, next] = [level, level + 1].map(ConfigManager.getLunHuiSuitByLevel);
  const gives = MagicManager.getCompareMagicAttr(now?.magic, now?.magicPars, next?.magic, next?.magicPars);
  const lines = gives.map(({ name, value, change }) => {
    // The change is a text, and '0' and '0%' are truthy, so both are ruled out by name. The gain
    // of the next level is told only once the present suit is active.
    const more = isActive && change && change !== '0' && change !== '0%';
    return `${name}:${value}${more ? paint('#ff0000', ` (下阶+${change})`) : ''}`;
  });
  const tally = paint(greenIf(isActive), ` (${count}/${PIECES}) (${isActive ? '已激活' : '未激活'})`);
  return paint(isActive ? '#00ff00' : '#ffffff', [now?.suitname + tally, ...lines].join('<br/>'));
}
