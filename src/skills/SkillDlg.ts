import { DialogName } from '../data/DialogName';
import { PlatformManager } from '../platform/PlatformManager';
import { HubDialog, type HubPage } from '../ui/HubDialog';

/** The skills of the player's job; for fingers also the pages on which the quick bar is arranged. */
export class SkillDlg extends HubDialog {
  protected override isOpen({ view }: HubPage): boolean {
    return view === DialogName.SkillView || PlatformManager.isMobileGame;
  }
  protected override choose(asked: number | null): number {
    const page = asked === null ? null : this.pages[asked];
    return super.choose(page && this.isOpen(page) ? asked : null);
  }
}
