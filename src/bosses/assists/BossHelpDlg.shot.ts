/*
 * Puts three invitations into the player's data before opening BossHelpDlg, because the window
 * takes its rows from there.
 */
import { GlobalData } from '../../data/player/GlobalData';
import type { Act } from '../../tools/shots';

const show: Act = ({ open }) => {
  GlobalData.playerData.inviteAssistList = [
    { id: '1', mapId: '6101', name: 's1.听雨' },
    { id: '2', mapId: '6102', name: 's1.苏小蛮' },
    { id: '3', mapId: '6103', name: 's1.燕归来' },
  ];
  return open('BossHelpDlg');
};
export default show;
