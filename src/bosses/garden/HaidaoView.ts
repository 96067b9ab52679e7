/*
 * Shows the kinds of prey in the peach garden, one row of HaidaoData each, with figures, loot and
 * what is left today. Opening fills the list and selects a kind; the selection callback then draws
 * the row and asks the server for the counts. The place of a row is also its kind, so the order of
 * the table must match counts and SIZES.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, Node, RichText } from '../../engine';
import { format } from '../../kit/format';
import { MyLog } from '../../kit/MyLog';
import { MsgId } from '../../net/proto/MsgId';
import { MapManager } from '../../play/MapManager';
import { BaseView } from '../../ui/BaseView';
import { fillCells, itemsOf } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';
import { List } from '../../ui/List';
import { UIDressComp } from '../../world/dress/UIDressComp';

const GARDEN = '6011';
const { haidao_1, haidao_2, haidao_3 } = LanguageConst;
/** Of chests, leaders and overlords; each with its place in the answer. */
const counts = [
  [haidao_1, 'intValue'],
  [haidao_2, 'intValue2'],
  [haidao_3, 'intValue3'],
] as const;

/** How large the first one is: a chest, a leader among others, an overlord. */
const SIZES = [2, 0.55, 0.9];

/** What can be taken in the peach garden, and how much of it today. */
export class HaidaoView extends BaseView {
  readonly #ui = this.refs({
    list: List,
    model: [UIDressComp],
    plate: [Label],
    rock: [Node],
    txtDesc: RichText,
    txtCount: RichText,
    cell: [ItemCell],
  });

  override onLoad(): void {
    super.onLoad();
    this.#ui.list.selectedCallBack = (_node, index, _last, row) => this.#show(row, index);
  }

  override refresh(params: { readonly subtab?: number | string } | null): void {
    const { list } = this.#ui;
    const rows = ConfigManager.getAllData(DataFileName.HaidaoData) ?? [];
    const kind = Number(params?.subtab ?? 0);
    // Read before the list is filled anew, so that the fallback below means the earlier choice.
    const last = list.selectedId;
    list.setData(rows.map((row) => ({ ...row, title: row.name })));
    if (kind >= rows.length) MyLog.error('the peach garden has nothing of this kind:', kind);
    // A kind without a row falls back to the earlier choice, or to the first row when nothing was
    // chosen (-1 becomes 0).
    list.selectedId = rows[kind] ? kind : Math.max(last, 0);
  }

  #show({ monsterIds, desc, loot }: RowOf<'HaidaoData'>, kind: number): void {
    const { list, model, plate, rock, txtDesc, txtCount, cell } = this.#ui;
    model.forEach((figure, i) => {
      // One chest stands for all.
      const prey = i && !kind ? null : ConfigManager.getMonsterData(monsterIds?.[i] ?? '');
      figure.changeRes(prey?.resId ?? 0);
      plate[i]!.string = prey && kind > 0 ? prey.name : '';
      // The first figure has no rock, so rocks lag by one: figure 1 goes with rock[0]. A rock
      // without prey is hidden.
      if (i) rock[i - 1]!.active = !!prey;
    });
    model[0]!.node.scale = SIZES[kind] ?? 1;
    txtDesc.string = desc;
    // Emptied at once, so that the count of the former kind does not stand beside the new one
    // while the answer is on its way.
    txtCount.string = '';
    fillCells(cell, itemsOf(loot));
    // One answer carries the counts of all three kinds. The field is picked by the selection at
    // the time of the answer, so a late reply still fills in the number for the kind then on show.
    this.ask(MsgId.C2S_2150, null, (reply) => {
      const [text, left] = counts[list.selectedId] ?? counts[0];
      txtCount.string = format(text, reply[left]);
    });
  }

  onGo(): void {
    MapManager.getInstance().enterMap(GARDEN);
  }
}
