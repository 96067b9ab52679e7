/*
 * Wraps the shared code page in a standalone window run by PageDlg.
 */
import { PageDlg } from '#src/portals/PageDlg';
import { CodePage, PageWindow } from '../../../pieces/portals';

export default () => (
  <PageWindow title="微信礼包" dialog={PageDlg}>
    <CodePage />
  </PageWindow>
);
