/*
 * Lists what a sale brought, currencies before items, and closes itself when its timer runs out.
 * The toggle adds or removes the check that RecyleDlg asks for before it opens this dialog, so
 * ticking it keeps later sales from showing the window.
 */
import { FAKE_ITEM } from '../data/const/items';
import { POP_CHECK_CONST } from '../data/const/messages';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Toggle } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { TimeDisplay } from '../kit/TimeDisplay';
import type { RecycleResp } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { PopManager } from '../ui/pop/PopManager';
import { TimerComp } from '../ui/TimerComp';

const STAYS = 5000;
/** From this level on players may do without it. */
const EXPERIENCED = 200;

/** What a sale brought; it goes by itself. */
export class RecyleSuccessDlg extends BaseDialog<RecycleResp> {
  readonly #ui = this.refs({ item: [Label], cell: [ItemCell], toggle: Toggle, time: TimerComp });

  override refresh({ index, index2, index3, items }: RecycleResp): void {
    const { item: lines, cell: cells, toggle, time } = this.#ui;
    const money = [
      [FAKE_ITEM.MONEY, index3],
      [FAKE_ITEM.MONEY_BIND, index],
      [FAKE_ITEM.JINGHUA, index2],
    ] as const;
    // Amounts of zero are dropped and the rest moves up: with index3 0, index 120, index2 40 and
    // one item, the first line shows the 120 and the third the item.
    const gains = [
      ...money.filter(([, count]) => count > 0),
      ...items.map(({ strValue, intValue }) => [strValue, intValue] as const),
    ];
    // Goes over the lines and not the gains, so that lines left from a longer sale are emptied and
    // hidden.
    lines.forEach((line, i) => {
      const [id, count] = gains[i] ?? [];
      line.node.parent!.active = id !== undefined;
      line.string = id ? `${ItemManager.getItemName(id)}x${count}` : '';
      // The text beside the cell already tells the count.
      if (id) cells[i]!.init({ id, count: 1 });
    });
    toggle.node.active = GlobalData.playerData.level >= EXPERIENCED;
    toggle.setChecked(PopManager.hasCheckType(POP_CHECK_CONST.RECYLE_SHOW_POP), false);
    time.init('', '', TimeDisplay.Display_9, null, () => this.onClickCloseBtn());
    time.startTimer(STAYS);
  }

  onToggle({ isChecked }: Toggle): void {
    if (isChecked) PopManager.addPopCheck(POP_CHECK_CONST.RECYLE_SHOW_POP);
    else PopManager.delPopCheck(POP_CHECK_CONST.RECYLE_SHOW_POP);
  }
}
