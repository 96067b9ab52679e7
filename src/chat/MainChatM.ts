import { DialogName } from '../data/DialogName';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';

/** The newest lines, on the main interface for fingers. A touch opens the chat. */
export class MainChatM extends BaseView {
  onOpen(): void {
    if (!LayerManager.instance.isOpened(DialogName.ChatDlg))
      LayerManager.instance.showDlg(DialogName.ChatDlg);
  }
}
