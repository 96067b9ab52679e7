/*
 * Lets a guild take a cart to escort. The cart, the prizes and the description are set once on
 * loading, while the count and the button wait for the reply to 2511, which refresh asks for.
 * Taking a cart sends back the npc id that came with the opening.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ESCORT, EscortState } from '../data/const/escort';
import { ActionType, DIR } from '../data/const/ThingConst';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, RichText } from '../engine';
import { format } from '../kit/format';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { UIDressComp } from '../world/dress/UIDressComp';
import { showPrizes } from './greatEvents';

const CART_LOOK = 5740;
const BUTTON = {
  [EscortState.ready]: '接取镖车',
  [EscortState.underway]: '押送中',
  [EscortState.over]: '已结束',
};

/** Of the people who hand carts over to guilds. */
export class BangHuiYaBiaoDlg extends BaseDialog {
  override mapChange2Close = true;
  readonly #ui = this.refs({
    cart: UIDressComp,
    cell: [ItemCell],
    txtCount: RichText,
    txtDesc: RichText,
    btnTake: Button,
    'btnTake/Label': Label,
  });
  #npcId = '';

  override onLoad(): void {
    super.onLoad();
    const { cart, cell, txtCount, txtDesc, btnTake, 'btnTake/Label': word } = this.#ui;
    cart.changeRes(CART_LOOK);
    cart.play(ActionType.Stand, DIR.DIR_RIGHT);
    showPrizes(cell, ESCORT);
    txtDesc.string = ConfigManager.getData(DataFileName.ActivityData, ESCORT)?.desc ?? '';
    // With 3 in all and 1 used, the text gets 2 of 3 and the green colour; with none left the
    // colour is white. A state that BUTTON does not know leaves the button disabled and without a
    // word.
    this.hearReply(MsgId.S2C_2511, ({ intValue: state, intValue2: all, intValue3: used }) => {
      const left = all - used;
      txtCount.string = format(LanguageConst.yabiao_txt1, left > 0 ? '#00ff00' : '#ffffff', left, all);
      word.string = BUTTON[state as keyof typeof BUTTON] ?? '';
      btnTake.interactable = state === EscortState.ready;
    });
  }

  override refresh(params: { readonly par2: string }): void {
    // Kept because onTake has to name the npc to the server.
    this.#npcId = params.par2;
    NetClient.sendMsg(MsgId.C2S_2511);
  }

  onTake(): void {
    const taken = () => {
      MsgManager.showSuccess('接取镖车成功');
      LayerManager.instance.closeDlg(this.dlgName);
    };
    // Success is told and the window closed when the answer comes, not on the click.
    this.ask(MsgId.C2S_2513, { strValue: this.#npcId }, taken, this.#ui.btnTake);
  }
}
