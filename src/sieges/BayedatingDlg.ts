import { HubDialog, type HubPage } from '../ui/HubDialog';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

/** The siege of the imperial city, to which those are led who ask for something that is closed. */
const CITY = 1;

/** The hall of sieges and great events. Its tabs do not wait for their events to begin. */
export class BayedatingDlg extends HubDialog {
  protected override isOpen({ system }: HubPage): boolean {
    return SysOpenManager.instance.isOpenById(system!, true);
  }

  protected override choose(asked: number | null): number {
    const index = this.pages[asked ?? 0] ? (asked ?? 0) : 0;
    return this.isOpen(this.pages[index]!) ? index : CITY;
  }
}
