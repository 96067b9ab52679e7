/*
 * Lists the guild's red packets, takes a share of one and sends new ones. renew asks with C2S_575,
 * whose answer brings the packets and today's totals; S2C_579 brings a new list and also ends the
 * wait of the send button. A pressed cell calls open on the view, which grabs a share first if
 * need be and then shows the details. The limits are read from the guild constants at each use and
 * checked twice, when typing ends and before sending.
 */
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, defer, EditBox, Label, Node, RichText } from '../engine';
import { format } from '../kit/format';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Int3Str3Msg } from '../net/proto/messages';
import { rest } from '../net/rest';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { paint } from '../ui/markup/HtmlUtils';
import { PopManager } from '../ui/pop/PopManager';
import { GuildManager } from './GuildManager';

/**
 * The state of a packet from which the player has taken: its cell shows bg2, and open skips the
 * request.
 */
const GRABBED = 1;

/** Constants with the limits of what is typed: the portions of a packet, and the diamonds in it. */
const LIMITS = {
  count: ['redBagMinCount', 'redBagMaxCount'],
  total: ['redBagGoldMin', 'redBagGoldMax'],
} as const;
export type PacketField = keyof typeof LIMITS;

/**
 * The constants are text and are turned into numbers here, so that the callers can compare them
 * with what was typed.
 */
function limitsOf(field: PacketField): readonly [number, number] {
  const [least, most] = LIMITS[field];
  return [Number(GuildManager.getGuildConst(least)), Number(GuildManager.getGuildConst(most))];
}

export class PacketCell extends ListItem<Int3Str3Msg> {
  readonly #ui = this.refs({ bg1: Node, bg2: Node, txtName: Label, txtCount: Label });

  override updateByDataSource(): void {
    const { intValue: state, intValue2: count, strValue3: sender } = this.dataSource!;
    const ui = this.#ui;
    ui.bg1.active = state !== GRABBED;
    ui.bg2.active = state === GRABBED;
    ui.txtName.string = GameUtils.getRealName(sender);
    ui.txtCount.string = count;
  }

  onPress(): void {
    this.node.findAbove(GuildRedPackageView)!.open(this.dataSource!, this.getComponent(Button)!);
  }
}

/** Diamonds that members hand out, in portions for whoever comes first. */
export class GuildRedPackageView extends BaseDialog {
  readonly #ui = this.refs({
    listRed: List,
    inputTotal: EditBox,
    inputCount: EditBox,
    btnSend: Button,
    txtLog: RichText,
  });
  /** Ends the wait for the answer to the packet that was sent last. */
  #sent: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hearReply(MsgId.S2C_575, (reply) => {
      this.#show(reply.redPacketList);
      this.#showToday(reply.todayReciveCount, reply.todayReciveGold);
    });
    this.hear(MsgId.S2C_579, (code, reply) => {
      if (code !== 0) return;
      // A packet that was accepted gets no reply of its own; the new list is the sign of it.
      this.#sent?.();
      this.#show(reply?.list ?? []);
    });
  }

  override refresh(): void {
    // Both boxes start at the least allowed value, so sending without typing passes the check.
    this.#ui.inputCount.string = limitsOf('count')[0];
    this.#ui.inputTotal.string = limitsOf('total')[0];
    this.renew();
  }
  override renew(): void {
    NetClient.sendMsg(MsgId.C2S_575);
  }

  #show(packets: readonly Int3Str3Msg[]): void {
    // Sorts a copy, as the list belongs to the reply. The values are text and are compared as
    // numbers, the larger first.
    this.#ui.listRed.setData(packets.toSorted((a, b) => Number(b.strValue2) - Number(a.strValue2)));
  }

  #showToday(packets: number, diamonds: number): void {
    const text = format(LanguageConst.hangHui_redbag_record, packets, diamonds);
    this.#ui.txtLog.string = paint('#d3bfa0', text);
  }

  /** A packet from which the player has not taken yet is grabbed first. */
  open({ strValue: strId, strValue3: sender, intValue: state }: Int3Str3Msg, button: Button): void {
    const show = () => {
      const strName = GameUtils.getRealName(sender);
      LayerManager.instance.showDlg(DialogName.GuildRedGetDlg, { strId, strName });
    };
    if (state === GRABBED) {
      show();
      return;
    }
    const grabbed = ({
      intValue3: packets,
      intValue4: diamonds,
    }: {
      intValue3: number;
      intValue4: number;
    }) => {
      // The answer to the grab carries today's new totals, so the line is right without fetching
      // the list again.
      this.#showToday(packets, diamonds);
      show();
    };
    this.ask(MsgId.C2S_580, { strValue: strId }, grabbed, button);
  }

  onEntered(box: EditBox, field: PacketField): void {
    const [least, most] = limitsOf(field);
    const entered = Number(box.string);
    // With limits of 1 and 50, an entry of 80 becomes 50 and one of 0 becomes 1.
    const allowed = Math.min(Math.max(entered, least), most);
    if (allowed === entered) return;
    box.string = allowed;
    // The press that has ended the typing was meant for another number.
    const { btnSend } = this.#ui;
    // A button that rests already is waiting for a sent packet, and the deferred step below would
    // end that wait too early.
    if (btnSend.resting) return;
    btnSend.resting = true;
    // Rests only until the deferred call, long enough to swallow the press under way; the next one
    // sends the corrected number.
    defer(() => {
      btnSend.resting = false;
    });
  }

  onSendClick(): void {
    const { inputCount, inputTotal, btnSend } = this.#ui;
    const [intValue, intValue2] = [Number(inputCount.string), Number(inputTotal.string)];
    // Text that is no number becomes NaN, which fails both comparisons, so it is not sent.
    const fits = (value: number, [least, most]: readonly [number, number]) => value >= least && value <= most;
    if (!fits(intValue, limitsOf('count')) || !fits(intValue2, limitsOf('total'))) return;
    const wake = rest(btnSend);
    // Kept for the S2C_579 listener, which wakes the button on success; the request below wakes it
    // on a refusal.
    this.#sent = wake;
    // Only a refusal answers.
    NetClient.ask(MsgId.C2S_576, { intValue, intValue2 }, wake, wake);
  }

  onOpenHelp(): void {
    PopManager.showRule(LanguageConst.hanghui_redbox);
  }
}
