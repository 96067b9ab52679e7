/*
 * Enters the map first, because the window asks for the bosses of the current map.
 */
import { type Act, onMap } from '../../tools/shots';

const show: Act = async (stage) => {
  await onMap('6231')(stage);
  return stage.open('BaguaBossInfoDlg');
};
export default show;
