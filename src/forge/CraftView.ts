/*
 * Shows the places of one craft and lets the player choose one and press for its next step. draw
 * paints the places and hands the chosen one to drawChosen, which fills in attributes and costs.
 * onRise starts a try through Craft.raise, and the answer comes back as the PLACE_GROWN event, not
 * as a return value. Its result waits in #reveal until BREATH has passed since the press, and
 * until then changes of bag and purse do not redraw. Subclasses can extend drawChosen, attempt and
 * celebrate.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { COLOR_CONST } from '../data/const/colours';
import { itemIcon } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst, textOf } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText, Sprite, stopTweens, tween } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { type StepRow, stepsOf } from '../ui/AttributeStep';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { ItemConsume } from '../ui/ItemConsume';
import { List } from '../ui/List';
import { MoneyConsume } from '../ui/MoneyConsume';
import { PopManager } from '../ui/pop/PopManager';
import { UIEffectComp } from '../ui/UIEffectComp';
import { type Craft, kindsOf, type Level } from './Craft';
import { type CraftName, crafts } from './crafts';
import { PlaceCell } from './PlaceCell';

const ATTEMPT = 600801;
const [SUCCESS, FAILURE] = [500014, 500015];
/** Milliseconds for which a try is felt before its result shows; the next press brings it at once. */
const BREATH = 150;

/** From the middle of the furnace: where materials come from, and how high the thing hovers. */
const FROM = [-120, -250] as const;
const THING = 26;

/** The opener may name a place: `tab2` of a link, `selectIndex` of a window. */
interface Opened {
  readonly tab2?: string | number;
  readonly selectIndex?: number;
}

/** A page of the forge, laid out by `ForgePage`: places, what the next step brings, what it costs, one button. */
export class CraftView extends BaseView {
  craft: CraftName = 'strengthening';
  /** The key of its rules in `LanguageConst`: "_1" is their title, "_2" the text. */
  rules = '';
  /** What belongs into the places. */
  hints: readonly string[] = LanguageConst.placenames;

  protected readonly page = this.refs({
    place: [PlaceCell],
    anvil: Node,
    thing: ItemCell,
    txtThing: Label,
    txtLevel: Label,
    attributes: List,
    idle: Node,
    step: Node,
    cost: [ItemConsume],
    price: MoneyConsume,
    txtStatus: RichText,
    btnRise: Button,
    imgMax: Node,
    empty: Node,
    effect: UIEffectComp,
    flying: Sprite,
  });
  #chosen = 0;
  #pressedAt = 0;
  /** Shows the result of the last try. */
  #reveal: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    UIEffectComp.prepare(this.node, ATTEMPT, SUCCESS, FAILURE);
    this.hear(EventType.PLACE_GROWN, ({ craft, place, before, level }) => {
      if (craft !== this.tools) return;
      // A result still held back is shown first, or the assignment below would lose it.
      this.#reveal?.();
      this.#reveal = () => {
        // Cleared before drawing, so the result is shown once. The timer is dropped too, in case a
        // press or a choice got here first.
        this.#reveal = null;
        this.unschedule(this.#showResult);
        this.draw();
        if (place !== this.#chosen) return;
        this.page.effect.play(level > before ? SUCCESS : FAILURE);
        if (level > before) this.celebrate(level);
      };
      // Pressed at 1000 and answered at 1060, 90 ms of the breath remain, scheduled as 0.09
      // seconds. Answered at 1200, the rest is -50 and the result shows at once.
      const rest = this.#pressedAt + BREATH - SvrTimeUtils.clientTime;
      if (rest > 0) this.scheduleOnce(this.#showResult, rest / 1000);
      else this.#reveal();
    });
    this.hear(EventType.ITEM_CHANGE, this.#follow);
    this.watch([NET_ATT.attr_money, NET_ATT.attr_bind_money, NET_ATT.net_level], this.#follow);
  }

  protected get tools(): Craft {
    return crafts[this.craft];
  }
  /** The place that the player has chosen. */
  protected get chosen(): number {
    return this.#chosen;
  }

  override refresh(opened: Opened | null): void {
    // Dropped without playing: it belongs to the last opening, and #choose draws the present
    // levels anyway.
    this.#reveal = null;
    this.#choose(Number(opened?.tab2 ?? opened?.selectIndex ?? 0));
  }

  override renew(): void {
    this.#choose(this.#chosen);
  }

  onPlace(_event: unknown, index: number): void {
    // The index counts cells, not places: with the places 0 and 3 able to grow, cell 1 stands for
    // place 3.
    this.#choose(this.tools.places[index]);
  }

  /**
   * One fixed function, because unschedule has to get the same one that scheduleOnce got. It looks
   * up #reveal when it runs, so a late timer finds nothing to do.
   */
  readonly #showResult = () => this.#reveal?.();

  /** Bag and purse change all the time while the player fights. */
  #follow(): void {
    if (this.node.activeInTree && !this.#reveal) this.draw();
  }

  #choose(place = 0): void {
    // Before the place changes, as the result compares its place with the chosen one. An effect
    // that it starts is stopped again below.
    this.#reveal?.();
    this.#chosen = place;
    this.page.effect.stopPlay();
    this.draw();
  }

  protected draw(): void {
    const { tools, page } = this;
    const { places } = tools;
    // The chosen place can drop out, for example when its piece is taken off in a craft of worn
    // things.
    if (!places.includes(this.#chosen)) this.#chosen = places[0] ?? 0;
    page.place.forEach((cell, i) => {
      const place = places[i];
      cell.node.active = place !== undefined;
      if (place === undefined) return;
      const level = tools.levelOf(place);
      cell.show({
        hint: this.hints[place] ?? '',
        item: tools.itemAt(place),
        mark: level ? `+${level}` : '',
        badge: tools.next(place) ? '' : '满',
        isReady: tools.isReady(place),
        isChosen: place === this.#chosen,
      });
    });
    const isEmpty = !places.length;
    page.empty.active = isEmpty;
    page.anvil.active = !isEmpty;
    page.step.active = !isEmpty;
    page.imgMax.active = page.idle.active = false;
    if (isEmpty) page.attributes.setData([]);
    else this.drawChosen(tools.now(this.#chosen), tools.next(this.#chosen));
  }

  protected drawChosen(now: Level | null, next: Level | null): void {
    const { tools, page } = this;
    const level = tools.levelOf(this.#chosen);
    const item = tools.itemAt(this.#chosen);
    page.thing.node.active = !!item;
    page.thing.init(item);
    const hint = this.hints[this.#chosen] ?? '';
    page.txtThing.string = item ? ItemManager.getItemName(item.id) : hint;
    page.txtThing.color = item ? ItemManager.getItemColor(item.id) : COLOR_CONST.DEFAULT2;
    page.txtLevel.string = `+${level}`;
    page.idle.active = !level;
    // At level 0 the current row only serves for its cost, so the attributes start from nothing.
    page.attributes.setData(this.#stepsOf(level ? now : null, next));
    page.imgMax.active = !next;
    page.step.active = !!next;
    // Costs belong to the level that is left, so they come from now, and without a next level
    // there is nothing to pay.
    if (!now || !next) return;
    this.drawCosts(now);
    page.btnRise.meaning = kindsOf(now);
  }

  /** What is rare stands last. */
  #stepsOf(now: Level | null, next: Level | null): StepRow[] {
    const steps = stepsOf(now?.gives ?? [null, null], next?.gives ?? null);
    // Text of the form name+value. From X+3 to X+5 the row gets 3 and 5; with nothing rare before,
    // it starts at 0; at the highest level the second value is blank.
    const [name, value = ''] = (next?.rare || now?.rare || '').split('+');
    if (!name) return steps;
    const [, before = '0'] = (now?.rare ?? '').split('+');
    return [...steps, [name, before, next ? value : '', COLOR_CONST.PURPLE]];
  }

  protected drawCosts({ items, money = 0, needLevel = 0 }: Level): void {
    const { cost, price, txtStatus } = this.page;
    cost.forEach((line, i) => {
      const [id, count] = items[i] ?? [];
      line.node.active = id !== undefined;
      if (id) line.init(id, count!, { showAdd: true });
    });
    price.node.active = money > 0;
    if (money) price.init(money);
    const isGrown = GlobalData.playerData.level >= needLevel;
    txtStatus.string = isGrown ? '' : `主角达到<color=#ff0000>${needLevel}</color>级可继续升级`;
  }

  /** The chosen place has got a new level. */
  protected celebrate(_level: number): void {}

  /** What is spent flies into the fire. */
  #throwIn(): void {
    const { flying } = this.page;
    const [material] = this.tools.now(this.#chosen)?.items ?? [];
    if (!material) return;
    this.loadRemoteImg(itemIcon(material[0]), flying);
    // On a quick second press the end of the first flight would otherwise hide the sprite in the
    // middle of the new one.
    stopTweens({ target: flying.node });
    flying.node.active = true;
    flying.node.setPosition(...FROM);
    tween(flying.node)
      .to(BREATH / 1000, { x: 0, y: THING }, 'sineIn')
      .call(() => {
        flying.node.active = false;
      })
      .start();
  }

  onRise(): void {
    const { btnRise, effect } = this.page;
    // Read before #reveal, which draws and may change it. If the cost now names other things, this
    // press only shows them and the player has to press again.
    const { meaning } = btnRise;
    this.#reveal?.();
    // The last try may have led to where other things are spent.
    if (btnRise.meaning !== meaning || !this.tools.canTry(this.#chosen)) return;
    // Set before attempt, as the wait for the result is measured from here.
    this.#pressedAt = SvrTimeUtils.clientTime;
    effect.play(ATTEMPT);
    this.#throwIn();
    this.attempt();
  }
  protected attempt(): void {
    this.tools.raise(this.#chosen);
  }

  onHelp(): void {
    PopManager.showRule(textOf(`${this.rules}_2`), textOf(`${this.rules}_1`) || undefined);
  }
}
