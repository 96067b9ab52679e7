/*
 * Lists the fate stars that can be bought for items, with their price and what they give. The
 * dialog picks the offers of the current server day and counts what the player holds; each row
 * works out its own price, colour and attributes. Buying changes nothing here by itself: the
 * dialog listens for item changes and redraws on them.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { TipsComp } from '../ui/tips/TipsComp';
import { ItemCellMingGe } from './ItemCellMingGe';
import { LieMingManager as fates } from './LieMingManager';
import { devoured, ENOUGH, SHORT } from './opening';

type Offer = RowOf<'LieMingDuiHuanData'>;

export class FateOfferRow extends ListItem<Offer> {
  readonly #ui = this.refs({
    cell: ItemCellMingGe,
    txtName: RichText,
    attr: [Label],
    txtExp: RichText,
    essence: TipsComp,
    txtPrice: Label,
    btnBuy: Button,
  });

  override onLoad(): void {
    super.onLoad();
    this.#ui.essence.setData(LanguageConst.mingge_jinghua);
  }

  override updateByDataSource(): void {
    const { id, cost } = this.dataSource!;
    const { cell, txtName, attr, txtExp, txtPrice, btnBuy } = this.#ui;
    // A cost is a pair of item and count; an offer without one is treated as costing 0.
    const [item = '', count = 0] = cost ?? [];
    const isEnough = ItemManager.checkItemEnough(item, Number(count));
    cell.init({ id });
    txtName.string = ItemManager.getItemRichName(id);
    txtPrice.string = count;
    txtPrice.color = isEnough ? ENOUGH : SHORT;
    btnBuy.interactable = isEnough;
    // Attributes are those of the star at level 1.
    const step = fates.step(id, 1);
    const gives = MagicManager.getCompareMagicAttr(step?.magic, step?.magicPars);
    // The row has a fixed set of labels: with two attributes the first two are filled, and the
    // rest are hidden and emptied, since the row may have shown another offer before.
    attr.forEach((label, i) => {
      label.node.active = !!gives[i];
      label.string = gives[i] ? `${gives[i].name}:${gives[i].value}` : '';
    });
    // Only something without attributes tells what devouring it yields.
    txtExp.string = gives.length ? '' : devoured(step);
  }

  onBuy(): void {
    this.ask(MsgId.C2S_1837, { strValue: this.dataSource!.id, intValue: 1 }, () => {}, this.#ui.btnBuy);
  }
}

/** Chosen stars for the essence that hunters find. */
export class LieMingDuiHuanDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List, txtEssence: Label });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.refresh);
  }

  override refresh(): void {
    const { list, txtEssence } = this.#ui;
    const day = SvrTimeUtils.getOpenServerDay();
    // An offer without a day counts as day 0 and is there from the start; on day 3 those of days 1
    // and 3 are listed, that of day 4 is not. Filtering makes a new array, so sorting it leaves
    // the configured order alone.
    const offers = ConfigManager.getGameLieMIngDuiHuanData()
      .filter(({ openday }) => (openday ?? 0) <= day)
      .sort((a, b) => a.sortIndex - b.sortIndex);
    list.setData(offers);
    // The amount shown is of the item that the first listed offer costs, so it depends on the
    // sorting above.
    txtEssence.string = ItemManager.getAllItemCountById(offers[0]?.cost?.[0] ?? '');
  }
}
