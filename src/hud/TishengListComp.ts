/*
 * Shows TishengManager's prompts in order of their index, with at most one tip below them.
 * Enabling draws both; after that, changed prompts redraw the list and watched attributes redraw
 * the tip. Rows and tip both lead on through CmdUtils.doCmd.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node } from '../engine';
import { SOUL_RING, type Tisheng, TishengManager } from '../guide/TishengManager';
import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

interface Prompt extends Tisheng {
  readonly id: string;
}

const IN_SIGHT = 5;
const ENOUGH_DONATIONS = 50_000;

/** Offered below the list: the first that counts for the player. */
const tips = [
  {
    window: DialogName.ShouChongDlg,
    text: '首充领好礼',
    counts: () => GlobalData.playerData.rechargeRmb === 0 && SysOpenManager.isOpenRecharge(),
  },
  {
    window: DialogName.QingyuemenjuanxianDlg,
    text: '皇城捐献',
    // The tip goes once the count reaches the limit: 49,999 still shows it, 50,000 does not.
    counts: () =>
      GlobalData.playerData.getNetNumber(NET_ATT.attr_qingyuemenjuanxian_count) < ENOUGH_DONATIONS,
  },
];

/** What can be improved now; a press leads there. */
export class TishengListComp extends BaseView {
  listData: readonly Prompt[] = [];
  readonly cost = 45;
  readonly #ui = this.refs({ listCom: List, tips: Node, txtTip: Label });
  #window = '';

  override onLoad(): void {
    super.onLoad();
    // A hidden list skips the redraw, because onEnable catches up when it is shown.
    this.hear(EventType.TISHENG_LIST_CHANGE, () => this.node.activeInTree && this.#showList());
    this.watch([NET_ATT.attr_ZRMB, NET_ATT.attr_qingyuemenjuanxian_count], this.#showTip);
  }
  onEnable(): void {
    this.#showList();
    this.#showTip();
  }

  #showList(): void {
    // The map's key comes last, so it wins over an id the prompt may carry.
    const all = [...TishengManager.instance.tishengMap].map(([id, prompt]) => ({ ...prompt, id }));
    this.listData = all.sort((a, b) => a.index - b.index);
    const { listCom } = this.#ui;
    // Three prompts make it 135 high; eight make it 225, the height of five, and the rest must be
    // scrolled to.
    listCom.node.height = this.cost * Math.min(all.length, IN_SIGHT);
    listCom.setData(this.listData);
  }

  #showTip(): void {
    const tip = tips.find(({ counts }) => counts());
    // Kept for openTips, so that the press opens the window of the tip on show.
    this.#window = tip?.window ?? '';
    this.#ui.tips.active = !!tip;
    this.#ui.txtTip.string = tip?.text ?? '';
  }

  openTips(): void {
    CmdUtils.doCmd(['open', this.#window]);
  }
}

export class TishengRow extends ListItem<Prompt> {
  readonly #ui = this.refs({ Label, flag: Node });

  override updateByDataSource(): void {
    const { id, title } = this.dataSource!;
    this.#ui.Label.string = title;
    this.#ui.flag.active = id === SOUL_RING;
  }

  onGo(): void {
    CmdUtils.doCmd(this.dataSource!.cmd);
    // The command runs first, then the whole list is hidden, not just this row.
    this.node.findAbove(TishengListComp)!.node.active = false;
  }
}
