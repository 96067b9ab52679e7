/*
 * Opens either tab of the window after 20 seconds on map 6091.
 */
import { type Act, onMap } from '../tools/shots';

const inBattle =
  (tab: number): Act =>
  async (stage) => {
    await onMap('6091', 'event;hd_dqz,30')(stage);
    await stage.wait(20);
    await stage.open('DuoqizhanRewardDlg', tab);
  };
export default inBattle(0);
export const targets = inBattle(1);
