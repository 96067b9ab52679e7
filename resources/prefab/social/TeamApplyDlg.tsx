/*
 * Opens the shared team answer window for requests to join, run by TeamApplyDlg.
 */
import { TeamApplyDlg } from '#src/social/TeamApplyDlg';
import { TeamAnswers } from '../../pieces/team';

export default () => <TeamAnswers title="入队申请" dialog={TeamApplyDlg} />;
