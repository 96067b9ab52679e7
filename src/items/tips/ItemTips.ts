/*
 * Shows a plain item: its cell, name and colours, a countdown if it has an end, and a text of
 * coloured lines. `describe` builds that text from the item's row, the player's level and use
 * count, and the item's own state, leaving out lines that do not apply. The buttons are set last.
 */
import { greenIf, QUALITY_COLOR } from '../../data/const/colours';
import { plainId } from '../../data/itemRows';
import { needsOf } from '../../data/needs';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, RichText, Sprite } from '../../engine';
import { format } from '../../kit/format';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { ItemCell } from '../../ui/ItemCell';
import { paint } from '../../ui/markup/HtmlUtils';
import { TimerComp } from '../../ui/TimerComp';
import { ItemManager } from '../ItemManager';
import { type Described, flags } from './describe';
import { PanelWithButtons } from './PanelWithButtons';

/** Things that store experience. */
const VESSELS = [37, 55];

/** What a plain item is and does. */
export class ItemTips extends PanelWithButtons {
  readonly #ui = this.refs({
    glow: Sprite,
    cell: ItemCell,
    txtName: Label,
    timer: TimerComp,
    txtDesc: RichText,
  });

  override updateByDataSource(): void {
    const item = this.dataSource!;
    const id = plainId(item.id);
    const { glow, cell, txtName, timer, txtDesc } = this.#ui;
    cell.init({ ...item, count: 1 }, { showCount: false, isAuto: false });
    txtName.string = ItemManager.getItemName(id);
    txtName.color = ItemManager.getItemColor(id);
    glow.color = QUALITY_COLOR[ItemManager.getCfgById(id)?.quality ?? 0]!;
    // No `lastTime` gives 0, which stands for no end: the countdown is hidden and cleared.
    const end = Number(item.lastTime || 0);
    timer.node.active = end > 0;
    if (end > 0) {
      timer.init('剩余时间：{0}', '', TimeDisplay.Display_4);
      // The timer takes the time left, not the end: an end of 100000 at server time 40000 starts
      // it at 60000.
      timer.startTimer(end - SvrTimeUtils.svrCurTime);
    } else timer.clear();
    txtDesc.string = describe(item, id);
    this.showButtons();
  }
}

function describe(item: Described, id: string): string {
  const row = ItemManager.getItemConfigById(id);
  if (!row) return flags(item);
  const { txt_tips_usenum1, com_tips4 } = LanguageConst;
  const used = ItemManager.getInstance().itemUseCountMap.get(id) ?? 0;
  const [[, need, isMet]] = needsOf(row, GlobalData.playerData);
  // A needed level of 1 without a `needZSLv` is not worth a line; a needed level of 2 is.
  const isAsking = Number(row.needLv) > 1 || Number(row.needZSLv) > 0;
  const stored = Number(item.currentExp || 0);
  // An item known only by its id has no `realId`, and so no stored experience to show.
  const isVessel = !!item.realId && !!row.needExp && VESSELS.includes(row.typeMain);
  // Conditions that fail leave an empty or false entry, which the filter removes before joining.
  // The regular expression cuts a break from the end of the `com_tips4` line, which would
  // otherwise add to the one from the join.
  return [
    Number(row.foreverTimes) > 0 && paint('#00ff00', format(txt_tips_usenum1, used, row.foreverTimes)),
    isVessel &&
      format(com_tips4, greenIf(stored >= row.needExp!), stored, row.needExp).replace(/<br\/>$/, ''),
    isAsking && paint(isMet ? '#dfcaa4' : '#ff0000', `使用条件：${need}`),
    row.desc && paint('#dfcaa4', row.desc),
    row.desc2 && paint('#dfcaa4', row.desc2),
    row.getWay && paint('#00b0ff', row.getWay),
    flags(item),
  ]
    .filter(Boolean)
    .join('<br/>');
}
