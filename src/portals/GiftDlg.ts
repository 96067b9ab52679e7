import { GlobalData } from '../data/player/GlobalData';
import { GiftView } from './GiftView';
import { PageDlg } from './PageDlg';
import { openPage, pageOf } from './pages';

/** A window around a gift: it closes once that was claimed. */
export class GiftDlg extends PageDlg {
  override onLoad(): void {
    super.onLoad();
    this.node.findBelow(GiftView)[0]!.onDone = () => this.onClickCloseBtn();
  }
}

/** For players of the 360 portal's own program. */
export class DawanjiaDlg extends GiftDlg {
  override refresh(): void {
    super.refresh();
    if (GlobalData.playerData.wan360Status !== 1) return;
    if (pageOf('thanks')) openPage('thanks');
    this.onClickCloseBtn();
  }
}

/** Tells who plays in the page of his portal's own program, and leads there. */
export class PlatPopDlg extends GiftDlg {
  override refresh(): void {
    super.refresh();
    if (!pageOf('program')) this.onClickCloseBtn();
  }

  override preClose(): void {
    if (pageOf('program')) openPage('program');
  }
}
