/*
 * Shows what is left in a red packet and who has taken how much. refresh stores the packet's id
 * and its sender before #ask fetches the state, because S2C_579 runs #ask again later with nothing
 * but these two fields.
 */
import { GameUtils } from '../data/GameUtils';
import { Label } from '../engine';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';

interface Line {
  readonly name: string;
  readonly text: string;
}

export class GrabberRow extends ListItem<Line> {
  readonly #ui = this.refs({ txtName: Label, txt: Label });

  override updateByDataSource(): void {
    this.#ui.txtName.string = this.dataSource!.name;
    this.#ui.txt.string = this.dataSource!.text;
  }
}

/** Who has taken how much of a red packet. */
export class GuildRedGetDlg extends BaseDialog {
  readonly #ui = this.refs({ txtGold: Label, listLog: List });
  #packet = '';
  #sender = '';

  override onLoad(): void {
    super.onLoad();
    // Somebody else has taken of it, too.
    this.hear(MsgId.S2C_579, this.#ask);
  }

  override refresh(params: { readonly strId: string; readonly strName: string } | null): void {
    this.#packet = params?.strId ?? '';
    this.#sender = params?.strName ?? '';
    this.#ask();
  }

  #ask(): void {
    const [packet, name] = [this.#packet, this.#sender];
    this.ask(MsgId.C2S_578, { strValue: packet }, ({ remainGold, receivedList }) => {
      // The window may have been given another packet while this answer was on its way; a late
      // answer is dropped.
      if (this.#packet !== packet) return;
      this.#ui.txtGold.string = `${remainGold}钻石`;
      const lines = receivedList.map(({ strValue, intValue }): Line => {
        return { name: GameUtils.getRealName(strValue), text: `抢到了${intValue}钻石` };
      });
      // The sender's line is added on top of the takers. That name is shown as it was passed in,
      // while the takers' names are converted above.
      this.#ui.listLog.setData([{ name, text: '给大家发了一个红包' }, ...lines]);
    });
  }
}
