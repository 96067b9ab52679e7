/*
 * Shows the player's invitation code in a popup; the named text holds the code and the button
 * calls onCopy.
 */
import { on } from '#engine';
import { ViewInvitationCodeDlg } from '#src/settings/ViewInvitationCodeDlg';
import { MainButton, Popup, Txt } from '#theme';

export default () => (
  <Popup title="我的邀请码">
    <ViewInvitationCodeDlg />
    <Txt name="invitationCode" as="headline" top={98} />
    <MainButton text="复制" bottom={26} click={on(ViewInvitationCodeDlg, 'onCopy')} />
  </Popup>
);
