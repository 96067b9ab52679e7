/*
 * Lets the player tick the kinds of item that are taken apart automatically. The saved choice is
 * asked from the server, the kinds are shown by group, and ticks gather in `#chosen` until they
 * are confirmed. Confirming saves the choice and then asks to take apart the matching items
 * already there.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { Button, isValid, Label, Toggle } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { chooseKinds, kindsOf } from './autoDecompose';
import { grouped } from './composing';
import { heapsOfKinds } from './decomposing';

type Kind = RowOf<'AutoDecomposeData'>;

export class KindRow extends ListItem<Kind> {
  readonly #ui = this.refs({ toggle: Toggle, 'toggle/txt': Label });

  override updateByDataSource(): void {
    this.#ui['toggle/txt'].string = this.dataSource!.autoTypeName;
  }
  show(isOn: boolean): void {
    this.#ui.toggle.setChecked(isOn, false);
  }
}

/** Which things are taken apart by themselves. */
export class AutoDecomposeSettingsDlg extends BaseDialog {
  readonly #ui = this.refs({ leftList: List, list: List, ackBtn: Button });
  #chosen: number[] = [];

  override onLoad(): void {
    super.onLoad();
    const { leftList, list, ackBtn } = this.#ui;
    leftList.selectedCallBack = (_node, _index, _last, { kinds }) => list.setData(kinds);
    // Ticks are read from `#chosen` at each rendering, so they survive a change of group.
    list.renderCallback = (node, _index, { autoType }: Kind) =>
      node.getComponent(KindRow)!.show(this.#chosen.includes(autoType));
    // Until it is known what is chosen, nothing can be confirmed.
    ackBtn.interactable = false;
  }

  override refresh(): void {
    const { leftList, ackBtn } = this.#ui;
    // What the player has chosen since stays.
    if (ackBtn.interactable) return;
    this.ask(MsgId.C2S_692, null, ({ strValue }) => {
      // Has to be set before the lists are filled, because their rows read it while rendering.
      this.#chosen = kindsOf(strValue);
      const kinds = ConfigManager.getAllData(DataFileName.AutoDecomposeData) ?? [];
      const groups = grouped(kinds, 'mianType');
      leftList.setData(groups.map(([, kinds]) => ({ title: kinds[0]!.mianTypeName, kinds })));
      // Selecting the first group fills the right-hand list through `selectedCallBack`.
      leftList.selectedId = 0;
      ackBtn.interactable = true;
    });
  }

  onKind(toggle: Toggle): void {
    const { autoType } = toggle.node.findAbove(KindRow)!.dataSource!;
    // Filtering first keeps a kind from standing twice, and it makes a new array, so a list that
    // `onConfirm` has already sent does not change under it.
    this.#chosen = this.#chosen.filter((kind) => kind !== autoType);
    if (toggle.isChecked) this.#chosen.push(autoType);
  }

  onConfirm(): void {
    const chosen = this.#chosen;
    const done = () => {
      chooseKinds(chosen);
      // The answer may come after the dialog was closed; the items are taken apart all the same.
      if (isValid(this)) this.onClickCloseBtn();
      const list = heapsOfKinds(chosen);
      if (!list.length) return;
      NetClient.ask(MsgId.C2S_694, { list }, () => EventCenter.instance.emit(EventType.DECOMPOSE_ITEMS));
    };
    NetClient.ask(MsgId.C2S_693, { strValue: chosen.join(',') }, done, this.#ui.ackBtn);
  }
}
