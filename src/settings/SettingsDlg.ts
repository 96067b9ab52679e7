import { DialogName } from '../data/DialogName';
import { PlatformManager } from '../platform/PlatformManager';
import { HubDialog, type HubPage, type PageParams } from '../ui/HubDialog';
import { SetManager } from './SetManager';

export class SettingsDlg extends HubDialog {
  /** Links name a page by a text; a plain number opens the first one. */
  override refresh(params: PageParams): void {
    super.refresh(typeof params === 'string' ? params : null);
  }

  override preClose(): void {
    SetManager.save();
    SetManager.saveGuajiSettings2Svr();
    SetManager.savePickupSettings2Svr();
  }

  protected override isOpen({ view }: HubPage): boolean {
    return view !== DialogName.QuickCodeView || !PlatformManager.isMobileGame;
  }
}
