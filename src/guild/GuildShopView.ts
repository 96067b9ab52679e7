/*
 * Lists the guild's goods with their limits and prices, and opens the buying dialog for one of
 * them. The server's answer fills the map of bought counts, and #show joins it with the configured
 * offers into rows. A row works out limit and discount when it is painted and again when it is
 * pressed, so the dialog gets the values of that moment. Purchases and a change of the guild's
 * level run through #show as well.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { COLOR_CONST } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { PopManager } from '../ui/pop/PopManager';
import { GuildManager } from './GuildManager';

export type GuildOffer = RowOf<'FamilyShopCfg'>;
interface Good {
  readonly offer: GuildOffer;
  readonly bought: number;
}

/**
 * Passed on like a real limit, so the dialog needs no case of its own for goods without one.
 */
const UNLIMITED = 999;

/** How often it can still be bought, and what is said about it. */
export function limitOf({ everyCount, liftCount }: GuildOffer, bought: number) {
  // A daily limit goes before the lifetime one; null or 0 in both means no limit. With everyCount
  // 20 and 5 bought, 15 are left and the text ends in 15/20.
  const most = everyCount || liftCount;
  if (!most) return { left: UNLIMITED, text: '不限购' };
  // A count above the limit gives 0 and not a negative number, so callers may simply test it for
  // truth.
  const left = Math.max(most - bought, 0);
  if (left) return { left, text: `${everyCount ? '今日' : '终身'}限购：${left}/${most}` };
  return { left, text: everyCount ? '限购次数已达上限' : '终身次数达到上限' };
}

/** Tenths of the price that a guild of exactly that level pays. */
function tenthsOf({ discount }: GuildOffer, level: number): number {
  // Entries read "level:tenths", and only an equal level matches: with nothing but "3:9", a guild
  // of level 4 pays all 10 tenths.
  const found = discount?.map((entry) => entry.split(':')).find(([at]) => Number(at) === level);
  return Number(found?.[1] ?? 10);
}

export class GuildGoodRow extends ListItem<Good> {
  readonly #ui = this.refs({
    cell: ItemCell,
    txtName: Label,
    txtXg: Label,
    imgStatus: Node,
    'imgStatus/txt': Label,
    oldPrice: Node,
    txtOldPrice: Label,
    txtPrice: Label,
    mask: Node,
    txtStatus: Label,
  });

  override updateByDataSource(): void {
    const { offer, bought } = this.dataSource!;
    const { itemId: id, count, needLv, money } = offer;
    const ui = this.#ui;
    ui.cell.init({ id, count });
    ui.txtName.string = ItemManager.getItemName(id);
    ui.txtName.color = ItemManager.getItemColor(id);
    const { left, text } = limitOf(offer, bought);
    ui.txtXg.string = text;
    ui.txtXg.color = left ? COLOR_CONST.TITLE : COLOR_CONST.RED;
    const tenths = tenthsOf(offer, GuildManager.level);
    // At full price both the badge and the old price are hidden.
    ui.imgStatus.active = tenths < 10;
    ui.oldPrice.active = tenths < 10;
    ui['imgStatus/txt'].string = `${tenths}折`;
    ui.txtOldPrice.string = money;
    ui.txtPrice.string = (money * tenths) / 10;
    ui.mask.active = needLv > GuildManager.level;
    // A locked row hides its limit, as the lock has a text of its own.
    ui.txtXg.node.active = !ui.mask.active;
    ui.txtStatus.string = `帮会${needLv}级解锁`;
  }

  onBuy(): void {
    const { offer: data, bought } = this.dataSource!;
    const { level } = GuildManager;
    const { left: canbuycount } = limitOf(data, bought);
    // A press on a locked or sold-out row opens nothing.
    if (level < data.needLv || !canbuycount) return;
    // 40 at 9.5 tenths makes 38. A fraction stays in the price; the dialog rounds the total.
    const price = (data.money * tenthsOf(data, level)) / 10;
    LayerManager.instance.showDlg(DialogName.GuildShopBuyDlg, { data, price, canbuycount });
  }
}

/** Goods for what members have given to the guild. */
export class GuildShopView extends BaseView {
  readonly #ui = this.refs({ listComp: List, txtGxd: Label });
  readonly #bought = new Map<string, number>();

  override onLoad(): void {
    // Each #show wraps the offers anew, so the key is the offer itself and not its wrapper.
    this.#ui.listComp.keyOf = ({ offer }: Good) => offer;
    this.watch([NET_ATT.attr_family_gongxian], this.#showMoney);
    this.hear(EventType.FAMILY_LV_CHANGE, this.#show);
    this.hear(EventType.GUILD_SHOPBUY_SUC, ({ strValue: id, intValue: count }) => {
      // The count replaces the stored one and is not added to it.
      this.#bought.set(id, count);
      this.#show();
    });
    this.hearReply(MsgId.S2C_586, ({ list }) => {
      // What is not named can be bought again: it is another day.
      this.#bought.clear();
      for (const { strValue: id, intValue: count } of list) this.#bought.set(id, count);
      this.#show();
    });
  }

  override refresh(): void {
    // What is known already is painted at once; the answer to C2S_586 paints the list again.
    this.#show();
    this.#showMoney();
    NetClient.sendMsg(MsgId.C2S_586);
  }

  #show(): void {
    const offers = ConfigManager.getAllData(DataFileName.FamilyShopCfg) ?? [];
    // One level ahead is listed too, though locked: at level 2, goods for level 3 appear and those
    // for level 4 do not.
    const seen = offers.filter(({ needLv }) => needLv <= GuildManager.level + 1);
    // An offer without an entry in the map counts as not bought yet.
    this.#ui.listComp.setData(
      seen.map((offer): Good => ({ offer, bought: this.#bought.get(offer.itemId) ?? 0 })),
    );
  }

  #showMoney(): void {
    this.#ui.txtGxd.string = GlobalData.playerData.getNetNumber(NET_ATT.attr_family_gongxian);
  }

  onOpenHelp(): void {
    PopManager.showRule(LanguageConst.familyShop_desc);
  }
}
