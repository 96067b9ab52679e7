/*
 * Wraps the wan360 gift page in a window run by DawanjiaDlg.
 */
import { DawanjiaDlg } from '#src/portals/GiftDlg';
import { GiftPage, PageWindow } from '../../pieces/portals';

export default () => (
  <PageWindow title="大玩家" dialog={DawanjiaDlg}>
    <GiftPage gift="wan360" title="大玩家" />
  </PageWindow>
);
