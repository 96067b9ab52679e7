/*
 * Opens the dialog with two gains and stops the tweens that refresh() started, so that both boxes
 * stand still.
 */
import { stopTweens } from '../../engine';
import type { Act } from '../../tools/shots';

/** Before it rises and is gone. */
const show: Act = async ({ open, rest }) => {
  const dialog = await open('JqzdRewardDlg');
  dialog.refresh({ money: 400, itemCount: 2 });
  for (const target of dialog.node.children) stopTweens({ target });
  await rest();
};
export default show;
