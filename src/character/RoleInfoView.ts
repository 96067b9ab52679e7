/*
 * Shows a character's equipment, figure and attributes, either the player's own or another's. The
 * player given to refresh is kept in #player, and null means one's own character; that value goes
 * to the shared drawing functions and the button handlers alike. Events redraw just the part they
 * touch, and only while the view is visible, while refresh draws everything.
 */
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node } from '../engine';
import { fillWorn, type WornPlaces } from '../items/wornCells';
import { EventType } from '../kit/EventType';
import type { ViewPlayer } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { type AttributeLine, attributeLines } from './attributeRows';
import { figureParts, openPangu, openSpecial, showFigure, showGift, showName, showWorn } from './figure';

/** Only one edition has it. */
const DIVINE_GARMENT: WornPlaces = { container: ItemIndex.shenzhuang, cells: { 10: 19 } };
/** The gift of eight riches opens with this level. */
const GIFT_LEVEL = 70;

export class AttributeRow extends ListItem<AttributeLine> {
  readonly #ui = this.refs({ txtName: Label, txtValue: Label });

  override updateByDataSource(): void {
    const { name, value } = this.dataSource!;
    this.#ui.txtName.string = name;
    this.#ui.txtValue.string = value;
  }
}

/** A character: what it wears, how it looks, what it can do. */
export class RoleInfoView extends BaseView {
  readonly #ui = this.refs({ ...figureParts, ScrollView: List, bfxbBtn: Node });
  #player: ViewPlayer | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, (_changes, wornChanged) => {
      // A hidden view skips the work; refresh draws it whole when it is called again.
      if (!this.node.activeInTree) return;
      this.#showWorn();
      // Most item changes leave the worn things as they are, so the figure is rebuilt only when
      // the event says otherwise.
      if (wornChanged) showFigure(this.#ui, this.#player);
    });
    this.hear(EventType.ATTR_CHANGE, () => {
      if (this.node.activeInTree) this.#showValues();
    });
  }

  override refresh(player: ViewPlayer | null): void {
    this.#player = player;
    // The gift button belongs to one's own character and is hidden when looking at another player.
    this.#ui.bfxbBtn.active = !player;
    this.#showWorn();
    this.#showValues();
    showFigure(this.#ui, player);
    showGift(this.#ui, player);
  }

  #showWorn(): void {
    const { equipBox } = this.#ui;
    showWorn(this.node, this.#ui, this.#player);
    // Elsewhere the extra cell is neither switched on nor filled.
    if (!PlatformManager.isKavoRenGame()) return;
    equipBox.getChild('cell19')!.active = true;
    fillWorn(this.node, equipBox, DIVINE_GARMENT, this.#player);
  }

  #showValues(): void {
    showName(this.#ui, this.#player);
    // Another player's vocation decides which attributes are listed. One's own job is used for
    // oneself, and also when the message carries no playerMsg.
    const job = this.#player?.playerMsg?.vocation ?? GlobalData.playerData.job;
    this.#ui.ScrollView.setData(attributeLines(job, this.#player?.attr ?? null));
  }

  onPangu(): void {
    openPangu(this.#player);
  }
  onSpecial(): void {
    openSpecial(this.#player);
  }
  onGift(): void {
    // Level 69 gets the message, level 70 opens the dialog.
    if (GlobalData.playerData.level < GIFT_LEVEL) MsgManager.showErrorText(`${GIFT_LEVEL}级解锁该功能`);
    else LayerManager.instance.showOrHideDlg(DialogName.BaFuXuanBingDlg);
  }
}
