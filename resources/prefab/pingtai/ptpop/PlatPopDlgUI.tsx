/*
 * Wraps the boxTeaser gift page in a window run by PlatPopDlg.
 */
import { PlatPopDlg } from '#src/portals/GiftDlg';
import { GiftPage, PageWindow } from '../../../pieces/portals';

export default () => (
  <PageWindow title="大厅礼包" dialog={PlatPopDlg}>
    <GiftPage gift="boxTeaser" title="大厅礼包" />
  </PageWindow>
);
