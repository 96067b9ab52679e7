/*
 * Lets the player found a guild: he names it, picks the joining rules and sees whether he has the
 * item and the recharge it takes. Refresh fills the level choices and the needs, and the needs are
 * counted again whenever items change. Pressing create sends the trimmed name with both rules, and
 * success asks for the info of the new guild.
 */
import { greenIf } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { Button, EditBox, Label, Toggle } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { DropDown } from '../ui/DropDown';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { GuildManager } from './GuildManager';

/** Yuan that a founder has recharged. */
const RECHARGED = 30;

/** Levels from which players may join. */
export const joinLevels = () => GuildManager.getGuildConst('joinLevel').split(',');

export class GuildCreateDlg extends BaseDialog {
  readonly #ui = this.refs({
    inputName: EditBox,
    txtName: Label,
    txtGold: Label,
    boxLv: DropDown,
    checkbox: Toggle,
    btnCreate: Button,
  });

  override onLoad(): void {
    super.onLoad();
    // The name's length limit is a guild constant, turned into a number before the box gets it.
    this.#ui.inputName.maxLength = Number(GuildManager.getGuildConst('rollFreeCount'));
    this.hear(EventType.ITEM_CHANGE, this.#showNeeds);
  }

  override refresh(): void {
    this.#ui.boxLv.options = joinLevels();
    this.#showNeeds();
  }

  /**
   * Run on every item change, so that a purchase made through onBuy shows in the count while the
   * window stays open.
   */
  #showNeeds(): void {
    const { txtName, txtGold } = this.#ui;
    const item = GuildManager.getGuildConst('createItem');
    const count = ItemManager.getAllItemCountById(item);
    txtName.string = `${ItemManager.getItemName(item)}(${count}/1)`;
    txtName.color = greenIf(count >= 1);
    txtGold.node.active = SysOpenManager.isOpenRecharge();
    // The stored sum is divided by 100 before it is compared: 3000 gives 30 and meets the need,
    // 2999 gives 29.99 and does not.
    txtGold.color = greenIf(GlobalData.playerData.rechargeRmb / 100 >= RECHARGED);
  }

  onNamed(): void {
    const { inputName } = this.#ui;
    if (!inputName.string) inputName.placeholder = '请输入帮会名称';
  }

  onBuy(): void {
    LayerManager.instance.showDlg(DialogName.ShopBuyDlg, { shopId: 'S2_224001', count: 1 });
  }

  onCreate(): void {
    const { inputName, boxLv, checkbox, btnCreate } = this.#ui;
    const strValue = inputName.string.trim();
    // A name of spaces alone counts as none. The box is emptied first because onNamed looks at the
    // untrimmed text and would otherwise leave the hint unset.
    if (!strValue) {
      inputName.string = '';
      this.onNamed();
      return;
    }
    // A ticked box goes out as 0 and an empty one as 1, the same coding that GuildApplyListDlg
    // uses for auto. The level is looked up by the selected index, as its text.
    const wish = {
      strValue,
      intValue: checkbox.isChecked ? 0 : 1,
      intValue2: Number(boxLv.options[boxLv.selected]),
    };
    NetClient.ask(MsgId.C2S_551, wish, () => GuildManager.sendMsgGetGuildInfo(), btnCreate);
  }
}
