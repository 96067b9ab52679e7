import { HubDialog, type HubPage } from '../../ui/HubDialog';
import { SysOpenManager } from '../../ui/opening/SysOpenManager';

/** The peach garden and what lies beyond it. Its tabs stay while an event that they tell of is over. */
export class HaidaoDlg extends HubDialog {
  protected override isOpen({ system }: HubPage): boolean {
    return !system || SysOpenManager.instance.isSubOpenById(system);
  }
}
