/*
 * Opens the window for a picture, with the row that MapManager suggests now.
 */
import { DialogName } from '../data/DialogName';
import { MapManager } from '../play/MapManager';
import type { Act } from '../tools/shots';

const piece: Act = (stage) =>
  stage.open(DialogName.XuanBingPopDlg, MapManager.getInstance().getShowXuanBingData());
export default piece;
