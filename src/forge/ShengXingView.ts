/*
 * Draws the page on which the stars of the constellations are lit, with the list of types at the
 * left, the figure with its stars, the places for pieces and the text of their suit. The one state
 * kept here is the chosen type; stars, points and rows are read from Constellations and the config
 * at each draw. Choosing a type, a refresh, a new star and the watched numbers lead to a full
 * draw, whereas a change of items redraws just the pieces. Requests to rise are answered by an
 * event, which first plays the effect and then draws.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { COLOR_CONST, greenIf, QUALITY_COLOR } from '../data/const/colours';
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { equipRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { MsgId } from '../net/proto/MsgId';
import { stepsOf } from '../ui/AttributeStep';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { costText } from '../ui/ItemConsume';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { MyComponent } from '../ui/MyComponent';
import { PopManager } from '../ui/pop/PopManager';
import { UIEffectComp } from '../ui/UIEffectComp';
import { Constellations, STARS } from './Constellations';
import { CONSTELLATIONS, starsOf } from './constellationStars';

const { xingxiuEquip } = ItemIndex;
const LIT = 500016;

/** One of the seven, in the list at the left. */
export class TypeRow extends MyComponent {
  readonly #ui = this.refs({ txtName: Label, txtStar: Label, lock: Node, chosen: Node, redpoint: Node });

  show(type: number, isChosen: boolean): void {
    const { txtName, txtStar, lock, chosen, redpoint } = this.#ui;
    const isOpen = Constellations.isOpen(type);
    // Types count from 1 and the array from 0, here and in the title of the page.
    txtName.string = CONSTELLATIONS[type - 1]!.name;
    txtName.color = isOpen ? COLOR_CONST.DEFAULT1 : COLOR_CONST.GRAY;
    txtStar.string = isOpen ? `${Constellations.starOf(type)}星` : '';
    lock.active = !isOpen;
    chosen.active = isChosen;
    redpoint.active = Constellations.canRise(type);
    this.getComponent(Button)!.interactable = isOpen;
  }
}

/** A place for a piece, which opens with a star. */
export class StarPlace extends MyComponent {
  readonly #ui = this.refs({ txtHint: Label, item: ItemCell, lock: Node, txtOpen: Label });

  show(place: number, opensAt: number, star: number): void {
    const { txtHint, item, lock, txtOpen } = this.#ui;
    const worn = ItemManager.getItemInfo(place, xingxiuEquip);
    // A worn piece keeps its place open even if the star is below the one that opens it, so that
    // it can still be seen and taken off.
    const isOpen = !!worn || star >= opensAt;
    item.node.active = !!worn;
    item.init(worn);
    // Registered anew at each draw, since the handler holds the very piece that is worn now.
    if (worn) item.registerHandler(null, () => ItemManager.takeOffEquip(worn));
    txtHint.node.active = isOpen;
    lock.active = !isOpen;
    txtOpen.string = isOpen ? '' : `${opensAt}星开启`;
  }
}

/** The stars of a constellation are lit one by one. */
export class ShengXingView extends BaseView {
  readonly #ui = this.refs({
    type: [TypeRow],
    txtTitle: Label,
    figure: Sprite,
    star: [Sprite],
    item: [StarPlace],
    attributes: List,
    txtSuit: RichText,
    txtNext: RichText,
    step: Node,
    txtPoints: RichText,
    txtExchange: RichText,
    btnRise: Button,
    imgMax: Node,
    effect: UIEffectComp,
  });
  /**
   * 0 means that nothing is chosen yet. Types count from 1, so the first refresh can tell this
   * from a choice and leaves a later choice alone.
   */
  #type = 0;

  override onLoad(): void {
    super.onLoad();
    UIEffectComp.prepare(this.node, LIT);
    this.hear(EventType.XING_XIU_LV_CHANGE, ({ strValue: type, intValue: star }) => {
      // The type comes as text and is compared as a number. A star of another type gets no effect,
      // as its figure is not on the page, but the draw that follows still brings its row in the
      // list up to date.
      if (Number(type) === this.#type) this.#shine(star);
      this.#draw();
    });
    this.watch([NET_ATT.xingneng_num, NET_ATT.xingneng_limitcount], this.#draw);
    this.hear(EventType.ITEM_CHANGE, () => {
      if (this.node.activeInTree) this.#drawPieces();
    });
  }

  override refresh(): void {
    // First the one at which the player is.
    this.#type ||= Constellations.types.findLast(Constellations.isOpen) ?? 1;
    this.#draw();
  }

  #shine(star: number): void {
    const { effect, star: stars } = this.#ui;
    // Stars count from 1, so star 3 is the sprite at index 2; a number without a sprite falls back
    // to the first. The position is the one that the last draw gave the sprite for this type.
    const { x, y } = (stars[star - 1] ?? stars[0]!).node;
    effect.node.setPosition(x, y);
    effect.play(LIT);
  }

  #draw(): void {
    const ui = this.#ui;
    const type = this.#type;
    ui.type.forEach((row, i) => {
      row.show(i + 1, i + 1 === type);
    });
    const star = Constellations.starOf(type);
    const isWhole = star >= STARS;
    ui.txtTitle.string = `${CONSTELLATIONS[type - 1]!.name} ${star}星`;
    ui.figure.frame = `forge/figure-${type}${isWhole ? '-on' : ''}`;
    // Each type places the same sprites differently, so there must be at least as many sprites as
    // a type has positions. With star 3, the indices 0, 1 and 2 are lit.
    for (const [i, [x, y]] of starsOf(type).entries()) {
      ui.star[i]!.frame = `forge/star${i < star ? '-on' : ''}`;
      ui.star[i]!.node.setPosition(x, y);
    }
    // The present row also holds the price of the next star; a missing next row means that the
    // last one is lit.
    const [now, next] = [Constellations.row(type, star), Constellations.row(type, star + 1)];
    ui.attributes.setData(
      stepsOf([now?.magic ?? null, now?.magicPars ?? null], next && [next.magic, next.magicPars]),
    );
    ui.step.active = next !== null;
    ui.imgMax.active = !next;
    const { points } = Constellations;
    // Without a row the need is 0. The button reckons with the same value, so the colour here and
    // the choice made there agree.
    const need = Number(now?.starValue ?? 0);
    ui.txtPoints.string = `星能 ${costText(String(points), `/ ${need}`, points >= need)}`;
    const left = GlobalData.playerData.getNetNumber(NET_ATT.xingneng_limitcount);
    const color = greenIf(left > 0);
    const total = Constellations.constant('duihuanCount');
    ui.txtExchange.string = format(LanguageConst.xingxiuDuiHuantxt1, color, left, total);
    this.#drawPieces();
  }

  #drawPieces(): void {
    const { item, txtSuit, txtNext } = this.#ui;
    const places = Constellations.placesOf(this.#type);
    // Cells beyond the places of this type are hidden.
    item.forEach((cell, i) => {
      const row = places[i];
      cell.node.active = !!row;
      // The first place is passed 0 as its opening star and is therefore open from the start,
      // whatever its row says; the others use the level of their row.
      if (row) cell.show(row.place, i ? row.lv : 0, Constellations.starOf(this.#type));
    });
    // An empty place counts as quality 0 and so keeps the minimum at 0.
    const qualities = places.map(({ place }) => {
      const worn = ItemManager.getItemInfo(place, xingxiuEquip);
      return Number(equipRow(worn?.id ?? '')?.quality ?? 0);
    });
    const suits = ConfigManager.getXingXiuSuitByTypeGetQulity(this.#type);
    const least = Math.min(...qualities);
    // The weakest piece decides, and its quality must be one for which a suit exists. With suits
    // 3, 4 and 5, the qualities 4, 4, 5, 3 show suit 3 and, as the next, suit 4. The qualities 0,
    // 4, 4, 4 match no suit, so the first one is shown as a goal with 3 of 4, and no next.
    const isSuit = suits.includes(least);
    txtSuit.string = suitText(this.#type, isSuit ? least : suits[0], qualities);
    // Past the best quality there is no row, and suitText gives an empty text.
    txtNext.string = isSuit ? suitText(this.#type, least + 1, qualities) : '';
  }

  onType(_event: unknown, type: number): void {
    this.#type = type;
    // The effect may still be playing at a star of the type just left, where the new figure could
    // have none.
    this.#ui.effect.stopPlay();
    this.#draw();
  }
  onRise(): void {
    // Both functions are called apart from their object, so they must not come to rely on this.
    const { points, row, starOf } = Constellations;
    // Who lacks the power is shown where to get it. The new star comes as an event.
    if (points < Number(row(this.#type, starOf(this.#type))?.starValue ?? 0)) this.onExchange();
    else this.ask(MsgId.C2S_2221, { strValue: this.#type }, () => {}, this.#ui.btnRise);
  }
  onExchange(): void {
    // Also reached from the button to rise when the points fall short.
    LayerManager.instance.showOrHideDlg(DialogName.XingXiuPopDlgUI, { type: 1 });
  }
  onHelp(): void {
    PopManager.showRule(LanguageConst.xingxiuShengXing_desc);
  }
}

/** What four pieces of a quality give, and how many of them are as good. */
function suitText(type: number, level: number | undefined, qualities: readonly number[]): string {
  // The key joins type and quality as tens and units: type 3 with quality 4 looks up 34. This
  // holds as long as a quality stays below 10. The level is undefined if the type has no suits at
  // all.
  const suit = level === undefined ? null : ConfigManager.getXingXiuSuitByTypeLv(10 * type + level)[0];
  if (!suit) return '';
  // Better pieces count as well: for suit 3, the qualities 3, 4, 5 and 0 give 3 of 4.
  const count = qualities.filter((quality) => quality >= suit.lv).length;
  const isFull = count === qualities.length;
  const { xingxiuSuitTxt, xingxiuSuitWjh_txt } = LanguageConst;
  const color = greenIf(isFull);
  const title = format(xingxiuSuitTxt, QUALITY_COLOR[suit.lv], suit.suitname, color, count, qualities.length);
  const gives = MagicManager.getCompareMagicAttr(suit.magic, suit.magicPars);
  const lines = gives.map(({ name, value }) => `${name}:${value}`).join('<br/>');
  // A suit that is not full still lists what it would give, in grey and with a note after the
  // title.
  return `${title}${isFull ? '' : xingxiuSuitWjh_txt}<br/><color=${isFull ? '#00ff00' : '#B6B3AC'}>${lines}</color>`;
}
