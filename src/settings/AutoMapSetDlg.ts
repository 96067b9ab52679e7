/*
 * Lists the possible maps with a toggle each and has a button that clears the whole choice. The
 * choice lives in hangupMaps, not in the dialog: rows read it when they are drawn and write it
 * when toggled, so after clearing the list must be redrawn for the ticks to go.
 */
import { Label, Toggle } from '../engine';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { chooseMaps, chosenMaps, type HangupMap, hangupMaps, privilege, whyNoMap } from './hangupMaps';

/** Chooses the maps on which the character fights while its player is away. */
export class AutoMapSetDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List, txtDesc: Label });

  override onLoad(): void {
    super.onLoad();
    const { list, txtDesc } = this.#ui;
    txtDesc.string = `1.部分地图无法进行AI挂机,将不在此页面显示。2.${privilege()}可解锁第2地图,当前挂机地图没怪时将自动前往第2地图。`;
    list.setData(hangupMaps());
  }

  onClick(): void {
    if (!chosenMaps().length) MsgManager.showErrorText('尚未选择挂机地图');
    else chooseMaps([]);
    this.#ui.list.updateAll();
  }
}

export class HangupMapRow extends ListItem<HangupMap> {
  readonly #ui = this.refs({ txt_name: Label, txt_cdt: Label, Toggle });

  override updateByDataSource(): void {
    const { id, name, condition } = this.dataSource!;
    const { txt_name, txt_cdt, Toggle: toggle } = this.#ui;
    txt_name.string = name;
    txt_cdt.string = condition;
    toggle.setChecked(chosenMaps().includes(id), false);
  }

  onToggleEvent(toggle: Toggle): void {
    const { id } = this.dataSource!;
    // Taking the map out first keeps it from being listed twice, and a new one goes to the end:
    // with A chosen, ticking B gives A, B, and unticking A then leaves B.
    const others = chosenMaps().filter((other) => other !== id);
    // Only switching on can be refused; a map can be given up at any time.
    const refusal = toggle.isChecked && whyNoMap();
    if (refusal) {
      // The toggle has already changed when this runs, so a refusal has to turn it back.
      toggle.setChecked(false, false);
      MsgManager.showErrorText(refusal);
    } else chooseMaps(toggle.isChecked ? [...others, id] : others);
  }
}
