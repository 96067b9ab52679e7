import { MapManager } from '../play/MapManager';
import type { Act } from '../tools/shots';

/** Its name in the registry ends with a blank. */
const piece: Act = (stage) => stage.open('XuanBingPopDlg ', MapManager.getInstance().getShowXuanBingData());
export default piece;
