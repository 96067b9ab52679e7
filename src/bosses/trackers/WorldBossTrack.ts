/*
 * Shows the standing of a shared boss fight in a tracker panel and sells courage for it. `refresh`
 * only sends a request; the figures are drawn by the listener from `onLoad`, each time S2C_1840
 * arrives with code 0. A purchase goes through a question first, and its own answer then updates
 * the level at once, without another full set of figures.
 */
import { POP_CHECK_CONST } from '../../data/const/messages';
import { DialogName } from '../../data/DialogName';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Button, Label } from '../../engine';
import { format } from '../../kit/format';
import { formatNum2 } from '../../kit/numbers';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { MsgManager } from '../../ui/messages/MsgManager';
import { ranked } from './FighterRow';
import { Tracker } from './Tracker';

/** Everybody against one boss: who has hurt it most, and courage for money. */
export class WorldBossTrack extends Tracker {
  readonly #ui = this.refs({
    list: List,
    txtRank: Label,
    txtDamage: Label,
    btnInspire: Button,
    txtInspire: Label,
  });

  override onLoad(): void {
    super.onLoad();
    this.#showCourage(0);
    this.hear(MsgId.S2C_1840, (code, reply) => {
      // A reply with another code leaves the last figures and the running clock as they are.
      if (code !== 0) return;
      this.#ui.list.setData(ranked(reply?.list));
      this.#ui.txtRank.string = reply?.count ?? 0;
      this.#ui.txtDamage.string = formatNum2(reply?.status ?? 0);
      // Without a time above zero the base class stops the clock and shows 00:00:00.
      this.countDown(reply?.time);
      this.#showCourage(reply?.guwucount ?? 0);
    });
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_1840);
  }

  #showCourage(level: number): void {
    this.#ui.txtInspire.string = level > 0 ? `${level}层` : '';
  }

  onInspire(): void {
    const question = format(LanguageConst.worldboss_guwu, '50%', '10%');
    this.question(question, () => this.#inspire(), { check: POP_CHECK_CONST.WORLDBOSS_GUWU });
  }
  #inspire(): void {
    const bought = ({ intValue }: { readonly intValue: number }) => {
      this.#showCourage(intValue);
      MsgManager.showError('e_wordboss8');
    };
    this.ask(MsgId.C2S_1838, null, bought, this.#ui.btnInspire);
  }

  onRewards(): void {
    LayerManager.instance.showOrHideDlg(DialogName.WorldBossRewardDlg);
  }
}
