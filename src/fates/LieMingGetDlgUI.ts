/*
 * Shows the hunt for fate stars: lanterns to draw on, cells with what was found, and buttons to
 * light, devour, pick up and hunt automatically. The Hunt object holds the state and talks to the
 * server, while the dialog passes clicks to it and redraws everything when it tells of a change. A
 * new find is announced before that redraw, so its cell can stay empty until the picture has flown
 * there from its lantern. Closing the dialog ends the hunt.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { greenIf, LIEMING_COLOR } from '../data/const/colours';
import { ITEM_ID } from '../data/const/items';
import { POP_CHECK_CONST } from '../data/const/messages';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText, Sprite, tween } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { BaseDialog } from '../ui/BaseDialog';
import { BaseView } from '../ui/BaseView';
import { DropDown } from '../ui/DropDown';
import { paint } from '../ui/markup/HtmlUtils';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { UIEffectComp } from '../ui/UIEffectComp';
import { UiUtils } from '../ui/UiUtils';
import { Hunt, isStar } from './Hunt';
import { act, ItemCellMingGe } from './ItemCellMingGe';
import { devourAfterAsking } from './LieMingLevelView';
import { ENOUGH, SHORT } from './opening';

/** From blue to pink. */
const LOWEST = 2;
/**
 * The setting holds the quality itself, not the position in the list.
 */
const { LMTunShiQuality } = UserConfigConst;
const BURNING = 500347;
/** Seconds. */
const FLIGHT = 0.2;

/** One of five lanterns: lit, it can be drawn on. */
export class LanternTier extends BaseView {
  readonly #ui = this.refs({ lantern: Sprite, effect: UIEffectComp, txtPrice: Label });
  /**
   * Null until first shown, so that it differs from both lit and dark and the first call sets the
   * picture.
   */
  #isLit: boolean | null = null;

  show(tier: number, { isLit, price }: Hunt['tiers'][number], stones: number): void {
    const { lantern, effect, txtPrice } = this.#ui;
    txtPrice.string = price;
    txtPrice.color = stones >= price ? ENOUGH : SHORT;
    // Price and colour above are renewed on every call, since the stones change often; picture and
    // effect only when the state flips, or the burning would be started anew with each redraw.
    if (isLit === this.#isLit) return;
    this.#isLit = isLit;
    lantern.frame = `fates/lantern-${tier + 1}${isLit ? '' : '-off'}`;
    if (isLit) effect.play(BURNING, 0, -1);
    else effect.stopPlay();
  }
}

/** Hunting for fate stars. */
export class LieMingGetDlgUI extends BaseDialog {
  readonly #ui = this.refs({
    tier: [LanternTier],
    cell: [ItemCellMingGe],
    txtStones: Label,
    txtCount: Label,
    quality: DropDown,
    btnLight: Button,
    txtLight: RichText,
    txtAuto: Label,
    btnDevour: Button,
    btnPick: Button,
    flights: Node,
  });
  /**
   * Both callbacks are arrows that look up their method when called, so they keep the dialog as
   * `this`.
   */
  readonly hunt = new Hunt(
    () => this.#draw(),
    (tier, slot) => this.#fly(tier, slot),
  );
  /** Cells to which something is on its way. */
  readonly #awaited = new Set<number>();

  override onLoad(): void {
    super.onLoad();
    const { cell, quality } = this.#ui;
    cell.forEach((one, slot) => {
      UiUtils.onAddEvent(one.node, (event) => {
        // The find is looked up at the click, as cells change hands. Its id then stays with the
        // menu, and hunt.devour compares it with what lies there once the player has chosen.
        const id = this.hunt.finds.get(slot)?.id;
        if (!id || !isStar(id)) return;
        const devour = () => devourAfterAsking(id, 1, () => this.hunt.devour(slot, id));
        one.offer([act('吞  噬', devour), act('拾  取', () => this.hunt.sendAllGet(slot))], event);
      });
    });
    quality.colours = LIEMING_COLOR;
    quality.options = LIEMING_COLOR.map((_, i) => `${LanguageConst.lieming_word[i + LOWEST]}及以下`);
    // Position and quality differ by LOWEST: a saved 4 selects entry 2, and choosing entry 0 saves
    // 2. Without a saved value the first entry is chosen.
    quality.selected = SetManager.getConfigVal(LMTunShiQuality, LOWEST) - LOWEST;
    quality.onSelect = (i) => {
      SetManager.setConfig(LMTunShiQuality, i + LOWEST);
      SetManager.save();
    };
    // An event without details may mean anything, so it redraws; otherwise only a change of the
    // stones matters here.
    this.hear(EventType.ITEM_CHANGE, (changes) => {
      if (!changes || ITEM_ID.HDSS_ID in changes) this.#draw();
    });
    // Gold decides the colour of the price for lighting.
    this.watch([NET_ATT.attr_gold, NET_ATT.attr_bind_gold], this.#draw);
  }

  /**
   * Draws at once what is known already; the answer to load draws again through the hunt's
   * callback.
   */
  override refresh(): void {
    this.hunt.load();
    this.#draw();
  }

  /**
   * From here on the hunt no longer calls back, so late answers can't draw on a closed dialog.
   */
  override preClose(): void {
    this.hunt.end();
  }

  #draw(): void {
    const hunt = this.hunt;
    const { tier, txtStones, txtCount, txtAuto, btnLight, txtLight } = this.#ui;
    const { stones, price, tiers } = hunt;
    for (const [i, state] of tiers.entries()) tier[i]?.show(i, state, stones);
    for (const slot of this.#ui.cell.keys()) this.#drawCell(slot);
    txtStones.string = stones;
    txtCount.string = hunt.count;
    txtAuto.string = hunt.isAutomatic ? '停止猎命' : '一键猎命';
    // Before the first answer there are no tiers, and the button stays hidden. Afterwards it shows
    // only while both the fourth and the fifth tier are dark.
    btnLight.node.active = tiers.length > 0 && !tiers[3]?.isLit && !tiers[4]?.isLit;
    txtLight.string = `${paint(greenIf(GlobalData.playerData.allGold >= price), price)}点亮`;
  }

  #drawCell(slot: number): void {
    // A find on its way is already in hunt.finds, but its cell is drawn empty until the flight is
    // over.
    const find = this.#awaited.has(slot) ? null : this.hunt.finds.get(slot);
    this.#ui.cell[slot]!.init({ id: find?.id ?? '' });
  }

  /** From its lantern into its cell. */
  #fly(tier: number, slot: number): void {
    const { flights, cell } = this.#ui;
    // Without a lantern or a cell there is no flight, and as the slot isn't awaited the redraw
    // that follows shows the find directly.
    if (!cell[slot] || !this.#ui.tier[tier]) return;
    const node = new Node('star');
    node.setSize(44, 44);
    node.parent = flights;
    // Lantern and cell have other parents than the flying node, so both places go through world
    // coordinates into those of the flights layer.
    const { x, y } = flights.toLocal(this.#ui.tier[tier]!.node.toWorld({ x: 0, y: 0 }));
    node.setPosition(x, y);
    // Its own view, so that the picture is given back with it.
    const icon = ItemManager.getItemIcon(this.hunt.finds.get(slot)!.id);
    node.addComponent(BaseView).loadRemoteImg(icon, node.addComponent(Sprite));
    const goal = flights.toLocal(cell[slot]!.node.toWorld({ x: 0, y: 0 }));
    // Must happen before this method returns: the redraw comes right after it and would otherwise
    // show the star at its goal too early.
    this.#awaited.add(slot);
    tween(node, this)
      .to(FLIGHT, { x: goal.x, y: goal.y }, 'sineIn')
      .call(() => {
        node.destroy();
        this.#awaited.delete(slot);
        // Reads the find anew, so a star that was devoured or picked up during the flight leaves
        // the cell empty.
        this.#drawCell(slot);
      })
      .start();
  }

  onTier(_event: unknown, tier: number): void {
    this.hunt.try2SendChouJiang(tier);
  }
  onAuto(): void {
    if (this.hunt.isAutomatic) this.hunt.stop();
    else this.hunt.startAutoLH();
  }
  onLight(): void {
    // Checked here to spare the player the question; hunt.light checks again after the
    // confirmation, since a draw may have lit the tier while the question stood open.
    if (this.hunt.tiers[3]?.isLit) {
      MsgManager.showErrorText('此档位已激活');
      return;
    }
    const options = {
      btnNum: 2,
      okStr: '确定',
      cancelStr: '取消',
      check: POP_CHECK_CONST.DIAMOND_OPEN_LH,
    };
    const light = () => this.hunt.light(this.#ui.btnLight);
    PopManager.showPop(format('是否花费%s钻石点亮', this.hunt.price), light, null, options);
  }
  onDevour(): void {
    // Turns the chosen entry back into a quality: entry 1 devours up to quality 3.
    this.hunt.sendAllTunShi(this.#ui.quality.selected + LOWEST, this.#ui.btnDevour);
  }
  onPick(): void {
    this.hunt.sendAllGet(-1, this.#ui.btnPick);
  }
  onHelp(): void {
    PopManager.showRule(LanguageConst.lieming_choujiang, '猎命说明');
  }
}
