/*
 * Lists the guilds that have signed up for the siege between servers and lets the player's guild
 * join them. refresh asks 1565 for the list and the state of the button. Signing up asks 1555 and
 * then refreshes, so the new row comes from the server and is not added by hand.
 */
import { Button, Label } from '../engine';
import { MsgId } from '../net/proto/MsgId';
import type { Str3Msg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { serverName } from './Leagues';

export class SignedUpRow extends ListItem<Str3Msg> {
  readonly #ui = this.refs({ txtServer: Label, txtName: Label, txtAllies: Label });

  override updateByDataSource(): void {
    const { strValue: server, strValue2: guild, strValue3: allies } = this.dataSource!;
    this.#ui.txtServer.string = serverName(server);
    this.#ui.txtName.string = guild;
    this.#ui.txtAllies.string = allies || '无';
  }
}

/** The guilds that take part in the siege for which servers meet. */
export class KfvkrBaoMingDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List, btnSignUp: Button, 'btnSignUp/txt': Label });

  override refresh(): void {
    this.ask(MsgId.C2S_1565, null, ({ list, count }) => {
      this.#ui.list.setData(list);
      // Here count is no number of guilds but tells whether the player's own is among them: 1
      // disables the button.
      this.#show(count === 1);
    });
  }

  #show(isSignedUp: boolean): void {
    this.#ui.btnSignUp.interactable = !isSignedUp;
    this.#ui['btnSignUp/txt'].string = isSignedUp ? '已报名' : '报名参加';
  }

  onSignUp(): void {
    this.ask(MsgId.C2S_1555, null, () => this.refresh(), this.#ui.btnSignUp);
  }
}
