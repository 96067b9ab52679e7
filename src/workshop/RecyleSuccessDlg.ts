import { FAKE_ITEM } from '../data/const/items';
import { POP_CHECK_CONST } from '../data/const/messages';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Toggle } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { TimeDisplay } from '../kit/TimeDisplay';
import type { RecycleResp } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { PopManager } from '../ui/pop/PopManager';
import { TimerComp } from '../ui/TimerComp';

const STAYS = 5000;
/** From this level on players may do without it. */
const EXPERIENCED = 200;

/** What a sale brought; it goes by itself. */
export class RecyleSuccessDlg extends BaseDialog<RecycleResp> {
  readonly #ui = this.refs({ item: [Label], toggle: Toggle, time: TimerComp });

  override refresh({ index, index2, index3, items }: RecycleResp): void {
    const { item: lines, toggle, time } = this.#ui;
    const money = [
      [FAKE_ITEM.MONEY, index3],
      [FAKE_ITEM.MONEY_BIND, index],
      [FAKE_ITEM.JINGHUA, index2],
    ] as const;
    const gains = [
      ...money.filter(([, count]) => count > 0),
      ...items.map(({ strValue, intValue }) => [strValue, intValue] as const),
    ].map(([id, count]) => `${ItemManager.getItemName(id)}x${count}`);
    lines.forEach((line, i) => {
      line.node.active = i < gains.length;
      line.string = gains[i] ?? '';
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
