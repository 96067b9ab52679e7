/*
 * Hooks the social windows and `SocialManager` into the rest of the game. Importing the module is
 * enough to fill the `social` room and to add the mail rule, while the managers are merely
 * exported, for whoever drives them.
 */
import type { Managers } from '../boot/managers';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { redDots } from '../ui/reddots/rules';
import type { AddFriendDlg } from './AddFriendDlg';
import type { FriendDlg } from './FriendDlg';
import type { PlayerMenuTips } from './PlayerMenuTips';
import { SocialManager } from './SocialManager';
import type { TeamDlg } from './TeamDlg';
import type { TeamInvitationDlg } from './TeamInvitationDlg';

declare module '../ui/WindowParams' {
  interface Windows {
    PlayerMenuTips: PlayerMenuTips;
    FriendDlg: FriendDlg;
    AddFriendDlg: AddFriendDlg;
    TeamDlg: TeamDlg;
    TeamInvitationDlg: TeamInvitationDlg;
  }
}

fillRoom('social', {
  updateFriendName: SocialManager.updateFriendName,
  updateFriendGuildName: SocialManager.updateFriendGuildName,
  updateTeamPlayerName: SocialManager.updateTeamPlayerName,
  updateTeamPlayerGuildName: SocialManager.updateTeamPlayerGuildName,
});

redDots({
  mail: { system: 'so_mail', events: [EventType.MAIL_UPDATEVIEW], isOn: SocialManager.hasNewMail },
});

export const managers = {
  SocialManager: {
    // The arrows call with `SocialManager` as receiver; `askAll`, like the functions above, is
    // handed over bare and gets none from here.
    start: () => SocialManager.init(),
    again: SocialManager.askAll,
    stop: () => SocialManager.destroy(),
  },
} satisfies Managers;
