/*
 * Wraps the ranks gift list in a PageDlg window with an explicit height of 690.
 */
import { PageDlg } from '#src/portals/PageDlg';
import { GiftsPage, PageWindow } from '../../../pieces/portals';

export default () => (
  <PageWindow title="平台VIP" height={690} dialog={PageDlg}>
    <GiftsPage list="ranks" title="平台VIP" picture="plat45yx_bg" />
  </PageWindow>
);
