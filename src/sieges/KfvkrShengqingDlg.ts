/*
 * Lists guilds that ask to join a league and lets the player accept or turn down each one. The
 * dialog asks for nothing itself: refresh takes the applications from its argument and hands them
 * to the list. Each row sends its own answer and swaps its buttons for the verdict once the reply
 * is there. The verdict lives in the row's label and not in the data, so a row that is filled
 * again shows its buttons anew.
 */
import { ShortcutBtnType } from '../data/const/messages';
import { Button, Label } from '../engine';
import { MsgId } from '../net/proto/MsgId';
import type { Str3Msg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { serverName } from './Leagues';

const [AGREE, REFUSE] = [0, 1];

export class ApplicationRow extends ListItem<Str3Msg> {
  readonly #ui = this.refs({
    txtServer: Label,
    txtName: Label,
    txtStatus: Label,
    btnAgree: Button,
    btnRefuse: Button,
  });

  override updateByDataSource(): void {
    const { strValue2: server, strValue3: guild } = this.dataSource!;
    // "all_s4" is shown as "s4".
    this.#ui.txtServer.string = serverName(server);
    this.#ui.txtName.string = guild;
    this.#show('');
  }

  /** Empty while nobody has decided. */
  #show(verdict: string): void {
    // Verdict and buttons exclude each other: an empty verdict hides the label and shows both
    // buttons, any other text does the reverse.
    const { txtStatus, btnAgree, btnRefuse } = this.#ui;
    txtStatus.string = verdict;
    txtStatus.node.active = verdict !== '';
    btnAgree.node.active = btnRefuse.node.active = verdict === '';
  }

  onAgree(): void {
    this.#answer(AGREE, '已同意');
  }
  onRefuse(): void {
    this.#answer(REFUSE, '已拒绝');
  }
  #answer(intValue: number, verdict: string): void {
    const guild = this.dataSource!;
    // The row may hold another guild by the time the reply comes. Comparing with the entry that
    // was answered keeps the verdict off the wrong guild.
    const answered = () => this.dataSource === guild && this.#show(verdict);
    const { btnAgree, btnRefuse } = this.#ui;
    this.ask(MsgId.C2S_1558, { intValue, strValue: guild.strValue }, answered, btnAgree, btnRefuse);
  }
}

/** Guilds that want to join the league. */
export class KfvkrShengqingDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.LianMeng);
  }
  override refresh({ msg }: { readonly msg: readonly Str3Msg[] }): void {
    this.#ui.list.setData(msg);
  }
}
