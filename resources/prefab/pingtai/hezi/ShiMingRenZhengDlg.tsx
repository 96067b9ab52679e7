/*
 * Wraps the realName gift page in a window run by GiftDlg.
 */
import { GiftDlg } from '#src/portals/GiftDlg';
import { GiftPage, PageWindow } from '../../../pieces/portals';

export default () => (
  <PageWindow title="实名认证" dialog={GiftDlg}>
    <GiftPage gift="realName" title="实名认证" />
  </PageWindow>
);
