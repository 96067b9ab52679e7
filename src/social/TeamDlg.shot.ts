/*
 * Makes sure that the player has a team, creating one and waiting if needed, before it opens
 * TeamDlg on tab 0.
 */
import { GlobalData } from '../data/player/GlobalData';
import type { Act } from '../tools/shots';
import { SocialManager } from './SocialManager';

/** A bot soon joins. */
const withTeam: Act = async ({ open, wait }) => {
  if (!GlobalData.playerData.hasTeam) {
    SocialManager.createTeam();
    await wait(5);
  }
  await open('TeamDlg', 0);
};
export default withTeam;
export const nearby = 1;
