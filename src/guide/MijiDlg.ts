import { HubDialog } from '../ui/HubDialog';

/** Help and plans for the day. What is still closed does not open by being asked for. */
export class MijiDlg extends HubDialog {
  protected override choose(asked: number | null): number {
    const wanted = asked ?? this.shown;
    const page = this.pages[wanted];
    return page && this.isOpen(page) ? wanted : super.choose(null);
  }
}
