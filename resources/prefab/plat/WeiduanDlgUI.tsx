/*
 * Wraps the ownClient gift page in a window run by GiftDlg.
 */
import { GiftDlg } from '#src/portals/GiftDlg';
import { GiftPage, PageWindow } from '../../pieces/portals';

export default () => (
  <PageWindow title="微端礼包" dialog={GiftDlg}>
    <GiftPage gift="ownClient" title="微端礼包" />
  </PageWindow>
);
