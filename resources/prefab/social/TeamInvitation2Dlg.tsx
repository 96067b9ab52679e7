/*
 * Opens the shared team answer window for invitations received, run by TeamInvitation2Dlg.
 */
import { TeamInvitation2Dlg } from '#src/social/TeamApplyDlg';
import { TeamAnswers } from '../../pieces/team';

export default () => <TeamAnswers title="组队邀请" dialog={TeamInvitation2Dlg} />;
