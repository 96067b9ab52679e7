import { HubDialog, type HubPage } from '../../ui/HubDialog';
import { SysOpenManager } from '../../ui/opening/SysOpenManager';
import { hasWindow } from '../../ui/windows';

/** The peach garden and what lies beyond it. Its tabs stay while an event that they tell of is over. */
export class HaidaoDlg extends HubDialog {
  override mapChange2Close = true;

  protected override isOpen({ view, system }: HubPage): boolean {
    return hasWindow(view) && (!system || SysOpenManager.instance.isSubOpenById(system));
  }
}
