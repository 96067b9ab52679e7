/*
 * Offers a configured item in exchange for diamonds, with the number of exchanges done and
 * allowed, and sends the request for one more. refresh draws everything from configuration and
 * player data, and runs again on either event heard in onLoad. The callback of the request draws
 * nothing; redrawing is left to those events.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { greenIf } from '../data/const/colours';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { MsgManager } from '../ui/messages/MsgManager';
import { showThing } from './showThing';

/** Diamonds for things, so many times a week. */
export class LingFuDuiHuanView extends BaseView {
  readonly #ui = this.refs({ ItemCell, txt_tips: Label, txt_num: RichText, btn: Button });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.refresh);
    this.hear(EventType.ZUANSHI_DUIHUAN, this.refresh);
  }

  override refresh(): void {
    const { ItemCell: cell, txt_tips, txt_num } = this.#ui;
    // Item and price share one text: '1001,5' gives id '1001' and count '5'. A missing parameter
    // leaves the id empty.
    const [id = '', count] = String(ConfigManager.getGlobalPars('linfuduihuanItem') ?? '').split(',');
    showThing(cell, id);
    txt_tips.string = `${count}${ItemManager.getItemName(id)}=${ConfigManager.getGlobalInt('linfuduihuanGet')}钻石`;
    txt_tips.color = greenIf(ItemManager.checkItemEnough(id, Number(count)));
    const [done, most] = this.#counts;
    txt_num.string = format(LanguageConst.lingfuduihuan_desc, greenIf(done < most), done, most);
  }

  get #counts(): [done: number, most: number] {
    return [GlobalData.playerData.duiHuanCount, ConfigManager.getGlobalInt('duiHuanCount')];
  }

  onExchange(): void {
    const [done, most] = this.#counts;
    // At 3 of 3 the test 3 < 3 fails, and the player gets the message instead of a request.
    if (done < most) this.ask(MsgId.C2S_1503, null, () => {}, this.#ui.btn);
    else MsgManager.showErrorText('剩余兑换次数不足');
  }
}
