/*
 * Shows the bosses of a tower floor by floor, with details of the selected one, and lets the
 * player enter. `refresh` asks for the list and selects a floor; each selection, by press or by
 * arrow, reaches `#show` through the list's callback, so the list holds the only record of the
 * current floor. The count of free throws is drawn apart from that, on refresh and whenever the
 * watched value changes.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { DialogName } from '../../data/DialogName';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Button, Label, Node } from '../../engine';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { BaseView } from '../../ui/BaseView';
import { fillCells } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { PopManager } from '../../ui/pop/PopManager';
import { UIDressComp } from '../../world/dress/UIDressComp';
import { askList } from '../lists/askList';
import { LairRow } from '../lists/LairRow';
import { type Lair, lairsOf } from '../lists/lairs';
import { lootOf } from '../loot';
import { Climb, showFreeThrows, throwsToday } from './climb';

export class FloorRow extends LairRow {
  /**
   * Private to this class, so it stands beside the `#ui` of `LairRow` and does not replace it.
   */
  readonly #ui = this.refs({ txtFloor: Label });

  override updateByDataSource(): void {
    // The base row draws name, state and countdown; leaving this out would also leave an old
    // countdown running.
    super.updateByDataSource();
    this.#ui.txtFloor.string = `第${this.dataSource!.floor}层`;
  }
}

/** Who guards the floors of the tower of gems, and the way in. */
export class BaoShiBaoTaView extends BaseView {
  readonly #ui = this.refs({
    list: List,
    model: UIDressComp,
    txtName: Label,
    txtStage: Label,
    btnLeft: Node,
    btnRight: Node,
    cell: [ItemCell],
    txtFree: Label,
    btnGo: Button,
  });

  override onLoad(): void {
    super.onLoad();
    // Has to be set before `refresh` selects a floor, or the first details would not be drawn.
    this.#ui.list.selectedCallBack = (_node, index, _last, lair) => this.#show(lair, index);
    this.watch(throwsToday, this.#showFree);
  }

  override refresh(): void {
    this.#showFree();
    askList(this, MsgId.C2S_2191, null, (entries) => {
      const { list } = this.#ui;
      list.setData(lairsOf(entries));
      // Keeps the player's floor when the list is loaded again; a negative index, for no
      // selection, becomes 0.
      list.selectedId = Math.max(list.selectedId, 0);
    });
  }
  #showFree(): void {
    showFreeThrows(this.#ui.txtFree);
  }

  #show({ id, name, floor }: Lair, index: number): void {
    const { list, model, txtName, txtStage, btnLeft, btnRight, cell } = this.#ui;
    btnLeft.active = index > 0;
    btnRight.active = index === 0 || index < list.dataList.length - 1;
    txtName.string = name;
    txtStage.string = `第${floor}层`;
    const monster = ConfigManager.getData(DataFileName.MonsterData, id);
    if (!monster) return;
    model.changeRes(monster.resId);
    // Loot comes from the monster's own row, as the server's entries carry only id, state and
    // time.
    fillCells(cell, lootOf(monster.rewards));
  }

  onLeft(): void {
    this.#turn(-1);
  }
  onRight(): void {
    this.#turn(1);
  }
  /** The list follows with its neighbours in view. */
  #turn(way: number): void {
    const { list } = this.#ui;
    const next = list.selectedId + way;
    // Stops at both ends without wrapping round; an empty list has no valid index, so nothing
    // happens there either.
    if (next < 0 || next >= list.dataList.length) return;
    // Selecting is enough to redraw the details, since the callback leads to `#show`.
    list.selectedId = next;
    // Going right from index 4 selects 5 and scrolls to 3, which leaves two earlier floors in
    // view.
    list.scrollTo(next - 2);
  }

  onRules(): void {
    PopManager.showRule(LanguageConst.baoshita_info);
  }
  onGo(): void {
    // Passed on as a callback, so the window is not closed by the press itself and stays if the
    // entry does not come about.
    const entered = () => {
      Climb.stay();
      LayerManager.instance.closeDlg(DialogName.BaoShiTaDlg);
    };
    NetClient.ask(MsgId.C2S_2192, null, entered, this.#ui.btnGo);
  }
}
